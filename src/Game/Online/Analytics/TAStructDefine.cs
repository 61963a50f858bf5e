namespace Vexa.Game.Online;

/// <summary>Things of which a report lists several. Their texts are what a service would get.</summary>
public static class TAStructDefine
{
    public readonly record struct ItemInfo(int item_id, int item_count, int item_quality = 0)
    {
        public ItemInfo(PropInfo prop) : this(prop.PropID, prop.Count) { }

        public override string ToString() => $"item_id:{item_id},item_count:{item_count},item_quality:{item_quality}";
    }

    /// <summary>A place of the daily shop.</summary>
    public readonly record struct DailyShopInfo(
        int shop_pos, int shop_type, int shop_id, int shop_count, int shop_quality, int shop_discount, int cost_id, int cost_count)
    {
        public override string ToString() =>
            $"shop_pos:{shop_pos},shop_type:{shop_type},shop_id:{shop_id},shop_count:{shop_count},shop_quality:{shop_quality},shop_discount:{shop_discount},cost_id:{cost_id},cost_count:{cost_count},";
    }

    public readonly record struct EquipInfo(int equip_id, int equip_quality, int equip_lv, int equip_uid)
    {
        public EquipInfo(EquipmentStructInfo piece) : this(piece.ID, (int)piece.Quality, piece.Level, piece.UID) { }

        public override string ToString() => $"equip_id:{equip_id},equip_quality:{equip_quality},equip_lv:{equip_lv},equip_uid:{equip_uid}";
    }

    /// <summary>A skill that the hero had at the end of a battle.</summary>
    public readonly record struct SkillInfo(int skill_id, int skill_lv)
    {
        public override string ToString() => $"skill_id:{skill_id},skill_lv:{skill_lv}";
    }

    /// <summary>How often a skill was offered and taken.</summary>
    public readonly record struct PickSkill(int skill_id, int arise_num, int select_num)
    {
        public override string ToString() => $"skill_id:{skill_id},arise_num:{arise_num},select_num:{select_num}";
    }

    public readonly record struct HeroInfo(int Level, int Star, int ID)
    {
        public override string ToString() => $"id:{ID},level:{Level},star:{Star}";
    }
}
