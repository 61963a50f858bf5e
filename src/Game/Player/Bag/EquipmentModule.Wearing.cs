namespace Vexa.Game.Player;

public sealed partial class EquipmentModule : IAttributeSource
{
    public int AttributePlace => 1;

    /// <summary>The weapon that the hero wears, if any.</summary>
    public int? WornWeapon =>
        WearEquipmentDic.TryGetValue(BackpackType.Weapons, out var uid) && EquipmentInfoDic.TryGetValue(uid, out var worn) ? worn.ID : null;

    private static double Gold => GameDataManager.Instance.PlayerModule.GoldCoin.Value;

    /// <summary>The weapon that the hero takes into battle: the one he wears, or his own.</summary>
    public int GetInSideWeaponsID() => WornWeapon
        ?? TableManager.Instance.Config.TbHeroInfo[GameDataManager.Instance.HeroModule.GetCurrentHeroInfo().ID].InBattleDefWeapon;

    /// <summary>The pieces worn, in the order in which they were put on.</summary>
    public List<EquipmentStructInfo> GetEquipmentInfo() => [.. WearEquipmentDic.Values.Select(uid => EquipmentInfoDic[uid])];

    /// <summary>Puts a piece on, and takes off what was worn there.</summary>
    public ErrorCode WearEquipment(int UID, BackpackType selectPos)
    {
        if (!EquipmentInfoDic.TryGetValue(UID, out var piece))
            return ErrorCode.Equipment_InfoDic_Has_Not_UID;
        if (selectPos == BackpackType.Weapons && !FitsHero(piece.ID))
            return ErrorCode.Job_Limit;
        var replaces = WearEquipmentDic.TryGetValue(selectPos, out var old);
        TakeOffEquipment(selectPos, true);
        WearEquipmentDic.Add(selectPos, UID);
        SetDirty();
        CountWorn(piece);
        GameEventMgr.Instance.Send(ModuleEvent.EquipmentOnItemChange, EquipmentChange.WearChange, UID, selectPos, false);
        if (replaces)
            GameEventMgr.Instance.Send(ModuleEvent.EquipmentOnRelace, UID, old);
        return ErrorCode.Success;
    }

    /// <summary>Empties a place; <paramref name="isReplace"/> when another piece follows.</summary>
    public ErrorCode TakeOffEquipment(BackpackType Type, bool isReplace)
    {
        if (!WearEquipmentDic.Remove(Type))
            return ErrorCode.Equipment_TakeOff_Has_Not_Pos;
        SetDirty();
        GameEventMgr.Instance.Send(ModuleEvent.EquipmentOnItemChange, EquipmentChange.WearChange, 0, Type, isReplace);
        return ErrorCode.Success;
    }

    public ErrorCode TakeOffEquipment(int UID, bool isReplace)
    {
        if (!EquipmentInfoDic.ContainsKey(UID))
            return ErrorCode.Equipment_InfoDic_Has_Not_UID;
        foreach (var (type, worn) in WearEquipmentDic)
        {
            if (worn == UID)
                return TakeOffEquipment(type, isReplace);
        }
        return ErrorCode.Equipment_TakeOff_Has_Not_Pos;
    }

    /// <summary>Exchanges the weapon for a second one that is worn in the place of the necklace.</summary>
    public ErrorCode SwapWeapons()
    {
        if (!WearEquipmentDic.TryGetValue(BackpackType.Weapons, out var first) || !WearEquipmentDic.TryGetValue(BackpackType.Necklace, out var second)
            || EquipmentHelper.GetBackpackTypeByID(EquipmentInfoDic[second].ID) != BackpackType.Weapons)
            return ErrorCode.Equipment_InfoDic_Has_Not_UID;
        (WearEquipmentDic[BackpackType.Weapons], WearEquipmentDic[BackpackType.Necklace]) = (second, first);
        SetDirty();
        GameEventMgr.Instance.Send(ModuleEvent.EquipmentOnItemChange, EquipmentChange.WearChange, 0, BackpackType.Weapons, false);
        return ErrorCode.Success;
    }

    /// <summary>The first piece that is better than what is worn at its place; -1 for none.</summary>
    public int GetUnWearEquip() => FirstOf(EquipmentInfoDic.Values.Where(static piece => EquipmentHelper.IsBetter(piece.ID, piece.Quality, piece.RandomPro, piece.Level)));

    /// <summary>The first worn piece that can be raised now; -1 for none.</summary>
    public int GetUnUpgradeEquip() => FirstOf(GetEquipmentInfo().Where(CanRise));

    /// <summary>The first piece at rest whose place has a better one, by quality or S grade, that stands at a lower level; -1 for none. The weapons of other heroes wait for them.</summary>
    public int GetUnRevertEquip() => FirstOf(EquipmentInfoDic.Values.Where(piece =>
        !WearEquipmentDic.ContainsValue(piece.UID) && FitsHero(piece.ID)
        && WearEquipmentDic.TryGetValue(EquipmentHelper.GetBackpackTypeByID(piece.ID), out var uid)
        && EquipmentInfoDic[uid] is var worn && worn.Level < piece.Level
        && (worn.Quality > piece.Quality || (worn.Quality == piece.Quality && EquipmentHelper.IsSuper(worn.ID) && !EquipmentHelper.IsSuper(piece.ID)))));

    public ModuleAttributeInfo GetAttributeInfo()
    {
        var info = AttributesOf(data);
        info.EntryArr = [.. info.EntryArr, .. GemInfoDic.Values.Where(static gem => GameDataManager.Instance.EquipmentGemModule.GemIsEquip(gem.UID)).Select(static gem => gem.ID)];
        return info;
    }

    /// <summary>What the worn pieces of a bag give, without gems.</summary>
    internal static ModuleAttributeInfo AttributesOf(BagData bag)
    {
        var (health, damage, entries) = (0f, 0f, new List<int>());
        foreach (var piece in bag.WearEquipmentDic.Values.Select(uid => bag.EquipmentInfoDic[uid]))
        {
            var own = EquipmentHelper.GetOneAttribute(piece.ID, piece.Level, piece.Quality);
            health += own.HP;
            damage += own.DAMAGE;
            entries.AddRange(EquipmentHelper.GetActiveEntry(piece.Quality, own.Entry));
        }
        return new ModuleAttributeInfo
        {
            AttrDic = new AttributeDic { { Attribute.EQUIPMENT_HP, health }, { Attribute.EQUIPMENT_DAMAGE, damage } },
            EntryArr = [.. entries],
        };
    }

    public override void UpdateValue()
    {
        var dots = RedotMgr.Instance;
        dots.SetRedNodeState(RedotMgr.RedPathType.EquipWear, GetUnWearEquip() > 0 ? 1 : 0);
        dots.SetRedNodeState(RedotMgr.RedPathType.EquipUp, GetUnUpgradeEquip() > 0 ? 1 : 0);
        dots.SetRedNodeState(RedotMgr.RedPathType.EquipMerge, EquipmentHelper.AnySynthesisable(false) ? 1 : 0);
        GameDataManager.Instance.EquipmentGemModule.UpdateValue();
    }

    private static int FirstOf(IEnumerable<EquipmentStructInfo> pieces) => pieces.Select(static piece => piece.UID).FirstOrDefault(-1);

    private static bool CanRise(EquipmentStructInfo piece) =>
        EquipmentHelper.GetUpgradeableLevel(EquipmentHelper.GetBackpackTypeByID(piece.ID), piece.Quality, piece.Level, Gold) > piece.Level;

    /// <summary>Only weapons are made for one hero.</summary>
    internal static bool FitsHero(int piece) =>
        TableManager.Instance.Config.InWeapon.GetOrDefault(piece) is not { Job: not Job.ALL and var job } || job == GameDataManager.Instance.HeroModule.GetCurrentJob();

    /// <summary>Remembers the best that was ever worn at each place.</summary>
    private static void CountWorn(EquipmentStructInfo piece)
    {
        if (TableManager.Instance.Config.TbExternalDataFieldBackPack.GetOrDefault(EquipmentHelper.GetBackpackTypeByID(piece.ID)) is not { } counter)
            return;
        var counters = GameDataManager.Instance.DataFieldModule;
        counters.SetDataFieldOnlyIncrease(counter.LevelName, piece.Level);
        counters.SetDataFieldOnlyIncrease(counter.QualityName, (int)piece.Quality + 1);
    }
}
