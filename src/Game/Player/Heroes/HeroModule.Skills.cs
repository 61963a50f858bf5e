namespace Vexa.Game.Player;

public sealed partial class HeroModule
{
    public const int MaxSkillLevel = 5;
    private const int SkillSlots = 5;

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>What a hero can do by himself at a level, as far as all its kinds are asked for.</summary>
    public static List<int> GetHeroSkills(int heroId, int level, HeroSkillType types)
    {
        var found = new List<int>();
        foreach (var id in Rows.TbHeroInfo[heroId].SkillGroup)
        {
            var skill = Rows.TbHeroSkill[id];
            if ((skill.SkillType & ~types) != 0)
                continue;
            if (Array.FindLast(skill.Skill, stage => stage.UnlockLevel <= level + 1 && stage.ID.Length > 0) is { } stage)
                found.AddRange(stage.ID);
        }
        return found;
    }

    public static List<HeroSkillCfg> GetSkillList(HeroSkillType type) => [.. Rows.TbHeroSkill.DataList.Where(skill => skill.SkillType == type)];

    public List<int> GetCurrentHeroSkills(HeroSkillType types)
    {
        var hero = GetCurrentHeroInfo();
        return GetHeroSkills(hero.ID, hero.HeroLevel, types);
    }

    /// <summary>What the battle casts for each skill that the current hero takes along.</summary>
    public List<int> GetHeroAllActiveSkills() => [.. LearnedSkills().Select(static skill => skill.Row.InSkills[0])];

    /// <summary>What the levels of these skills add.</summary>
    public List<int> GetHeroAllActiveExtSkills() => [.. LearnedSkills().SelectMany(static skill => EffectsOf(skill.Row, skill.Level))];

    /// <summary>What a level of a skill adds; before it is learned, its first.</summary>
    public static int[] EffectsOf(HeroActiveSkillCfg skill, int level) => level switch
    {
        <= 1 => skill.HitEffectsLv1,
        2 => skill.HitEffectsLv2,
        3 => skill.HitEffectsLv3,
        4 => skill.HitEffectsLv4,
        _ => skill.HitEffectsLv5,
    };

    /// <summary>Learns a skill, or makes it better by a level.</summary>
    public bool ActiveSkillUpLv(int heroId, int skillId)
    {
        if (GetHeroInfo(heroId) is not { } hero)
            return Refuse("请先解锁英雄");
        if (GetFreeSkillPoints(hero) < 1)
            return Refuse("技能点不足");
        var row = Rows.TbHeroActiveSkill[skillId];
        if (hero.activeSkillDic.Keys.Select(Rows.TbHeroActiveSkill.Get).FirstOrDefault(other => other.ID != skillId && other.Group == row.Group) is { } rival)
            return Refuse("你已经激活了一个同类型技能:【{0}】", rival.Name);
        if (row.ParentSkill > 0 && !hero.activeSkillDic.ContainsKey(row.ParentSkill))
            return Refuse("请先解锁【{0}】", Rows.TbHeroActiveSkill[row.ParentSkill].Name);
        if (hero.activeSkillDic.TryGetValue(skillId, out var level) ? level >= MaxSkillLevel : hero.activeSkillDic.Count >= SkillSlots)
            return Refuse(level > 0 ? "已经满级无法再升级" : "槽位已满");
        hero.activeSkillDic[skillId] = level + 1;
        SetDirty();
        if (level == 0 && row.Pos.Length > 0)
            ActiveSkillEquip(true, heroId, skillId, -1);
        GameEventMgr.Instance.Send(LobbyEventDefine.ActiveSkillLvUpChange);
        return true;
    }

    /// <summary>Skill points that a hero may still spend. Each hero has them all for himself, also one who hasn't joined yet.</summary>
    public static int GetFreeSkillPoints(OneHeroData? hero) =>
        Rows.TbPlayerUpgrade.DataList.Last(static row => row.ID <= GameDataManager.Instance.PlayerModule.Level.Value).SkillPoint - (hero?.activeSkillDic.Values.Sum() ?? 0);

    public static bool HasSkillPoint(OneHeroData hero) => GetFreeSkillPoints(hero) > 0;

    /// <summary>Puts a skill into a slot (-1 for the first free one), or takes it out.</summary>
    public bool ActiveSkillEquip(bool equip, int heroId, int skillId, int slot)
    {
        if (GetHeroInfo(heroId) is not { } hero)
            return Refuse("请先解锁英雄");
        if (!hero.activeSkillDic.ContainsKey(skillId))
            return Refuse("技能未激活");
        var slots = hero.equipActiveSkills;
        var present = slots.Where(pair => pair.Value == skillId).Select(static pair => pair.Key).FirstOrDefault();
        if (equip == (present > 0))
            return Refuse(equip ? "技能已经处于装备中" : "技能未装备");
        if (equip && slot == -1)
            slot = Enumerable.Range(1, SkillSlots).FirstOrDefault(free => slots.GetValueOrDefault(free) == 0);
        if (equip && slot == 0)
            return Refuse("槽位已满");
        slots[equip ? slot : present] = equip ? skillId : 0;
        SetDirty();
        GameEventMgr.Instance.Send(LobbyEventDefine.ActiveSkillEquipChange);
        return true;
    }

    /// <summary>Lets a hero forget everything but his first skill.</summary>
    public bool ResetHeroActiveSkill(int heroId)
    {
        if (GetHeroInfo(heroId) is not { } hero)
            return Refuse("英雄解锁后可操作");
        hero.activeSkillDic.Clear();
        hero.equipActiveSkills.Clear();
        TeachFirstSkill(hero);
        SetDirty();
        GameEventMgr.Instance.Send(LobbyEventDefine.ActiveSkillEquipChange);
        return true;
    }

    private static bool Refuse(string why, string? name = null)
    {
        GameDataManager.ShowMessageTip(name is null ? why : LocalizationMgr.Instance.GetTextFormat(why, TextSheet.Common, LocalizationMgr.Instance.GetText(name)));
        return false;
    }

    private static void TeachFirstSkill(OneHeroData hero)
    {
        if (Rows.TbHeroActiveSkill.DataList.FirstOrDefault(skill => skill is { Active: true, Pos.Length: > 0 } && skill.HeroId == hero.ID) is not { } first)
            return;
        hero.activeSkillDic[first.ID] = 1;
        hero.equipActiveSkills[1] = first.ID;
    }

    /// <summary>What the current hero takes into battle is a weapon that the skill asks for.</summary>
    private static bool WorksWithWeapon(HeroActiveSkillCfg skill) => skill.NeedWeaponType.Length == 0
        || (Rows.InWeapon.GetOrDefault(GameDataManager.Instance.EquipmentAndBagModule.GetInSideWeaponsID()) is { } weapon && skill.NeedWeaponType.Contains(weapon.WeaponType));

    /// <summary>Of what needs a slot, only what sits in one comes along.</summary>
    private IEnumerable<(HeroActiveSkillCfg Row, int Level)> LearnedSkills()
    {
        var hero = GetCurrentHeroInfo();
        return from learned in hero.activeSkillDic
            let row = Rows.TbHeroActiveSkill[learned.Key]
            where row is { Active: true, InSkills.Length: > 0 } && WorksWithWeapon(row) && (row.Pos.Length == 0 || hero.equipActiveSkills.ContainsValue(row.ID))
            select (row, learned.Value);
    }
}
