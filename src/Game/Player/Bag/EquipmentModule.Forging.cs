namespace Vexa.Game.Player;

public sealed partial class EquipmentModule
{
    private const int ShownMaterials = 5;

    /// <summary>Every unit of forging material, for a screen on which each is chosen by itself.</summary>
    public Dictionary<int, OneMatInfo> OneMatInfoDic { get; } = [];

    /// <summary>Which pieces could be forged when <see cref="RefreshSynInfoDic"/> looked.</summary>
    public Dictionary<int, bool> SynableDic { get; } = [];

    /// <summary>Some of the pieces that went into the last forging in one go, as they were.</summary>
    public List<EquipmentStructInfo> SynMatList { get; } = [];

    /// <summary>The best quality that the last forging reached.</summary>
    public PropQuality SynHighestQuality { get; private set; }

    /// <summary>Makes a piece one quality better out of others, and out of material that stands for some of them.</summary>
    public ErrorCode SyntheticEquipment(int baseUID, int[] UIDs, int matID, int matCount)
    {
        if (!UIDs.Append(baseUID).All(EquipmentInfoDic.ContainsKey))
            return ErrorCode.Equipment_InfoDic_Has_Not_UID;
        if (matCount > 0 && !CostEquipmentProp(matID, matCount))
            return ErrorCode.Equipment_Synthetic_Material_Limit;
        var used = Array.ConvertAll(UIDs, uid => new TAStructDefine.ItemInfo(EquipmentInfoDic[uid].ID, 1, (int)EquipmentInfoDic[uid].Quality));
        UseUp([(baseUID, UIDs)]);
        var piece = Improve(baseUID, 1);
        Tell("合成", piece, used); // not shown
        GameDataManager.Instance.AddDataField(DataFieldName.EquipmentSynthetic, 1);
        SynHighestQuality = piece.Quality;
        var type = EquipmentHelper.GetBackpackTypeByID(piece.ID);
        GameDataManager.Instance.LimitedTimeGiftModule.Check(piece.Quality, type);
        TellUse(type);
        return ErrorCode.Success;
    }

    /// <summary>Forges all equal pieces up to purple, without material.</summary>
    public ErrorCode SyntheticEquipmentOneClick()
    {
        var byQuality = Enumerable.Range(0, (int)PropQuality.Purple + 1).Select(static _ => new List<EquipmentStructInfo>()).ToArray();
        foreach (var piece in EquipmentInfoDic.Values.Where(static piece => piece.Quality < PropQuality.Purple))
            byQuality[(int)piece.Quality].Add(piece);

        // What comes out of one quality goes into the next, and what has levels keeps them.
        var (forged, used) = (new List<(int Base, int[] Materials)>(), new List<int>());
        for (var quality = 0; quality < (int)PropQuality.Purple; quality++)
        {
            var (list, taken) = (byQuality[quality].OrderByDescending(static piece => piece.Level).ToList(), new HashSet<int>());
            for (var i = 0; i < list.Count; i++)
            {
                if (taken.Contains(i) || EquipmentHelper.GetSynSimilarMatIndex(i, list) is not { } materials)
                    continue;
                taken.UnionWith(materials);
                forged.Add((list[i].UID, [.. materials.Select(at => list[at].UID)]));
                byQuality[quality + 1].Add(list[i] with { Quality = list[i].Quality + 1 });
            }
        }

        SynMatList.Clear();
        SynMatList.AddRange(forged.SelectMany(static step => step.Materials.Prepend(step.Base)).Reverse().Take(ShownMaterials).Select(uid => EquipmentInfoDic[uid]));
        UseUp(forged);
        SynHighestQuality = PropQuality.Green;
        foreach (var steps in forged.Select(static step => step.Base).Where(EquipmentInfoDic.ContainsKey).Reverse().GroupBy(static uid => uid))
        {
            var piece = Improve(steps.Key, steps.Count());
            AddCacheEquipment(piece.UID, ChangeReason.Add);
            if (piece.Quality > SynHighestQuality)
                SynHighestQuality = piece.Quality;
        }
        GameDataManager.Instance.AddDataField(DataFieldName.EquipmentSynthetic, forged.Count);
        TellUse(BackpackType.Weapons);
        return ErrorCode.Success;
    }

    /// <summary>Raises a piece by some levels, or changes nothing.</summary>
    public ErrorCode UpgradeEquipment(int UID, int addLevel)
    {
        if (!EquipmentInfoDic.TryGetValue(UID, out var piece))
            return ErrorCode.Equipment_InfoDic_Has_Not_UID;
        var (type, target) = (EquipmentHelper.GetBackpackTypeByID(piece.ID), piece.Level + addLevel);
        if (EquipmentHelper.MeetLevel(piece.Quality, target) is not ErrorCode.Success and var limit)
            return limit;
        var cost = EquipmentHelper.GetUpgradeMaterial(type, piece.Level, target);
        if (Gold < cost.GoldCoin)
            return ErrorCode.Equipment_Upgrade_GoldCoin_Limit;
        if (!EquipmentHelper.EnoughProp(cost.PropDic))
            return ErrorCode.Equipment_Upgrade_Material_Limit;

        GameDataManager.Instance.PlayerModule.GoldCoin.Cost(cost.GoldCoin, ChangeReason.Cost);
        foreach (var (id, count) in cost.PropDic)
            CostEquipmentProp(id, count);
        piece = EquipmentInfoDic[UID] = piece with { Level = target };
        SetDirty();
        Tell("升级", piece, TAHelper.GetItemInfoArray(cost.PropDic)); // not shown
        var counters = GameDataManager.Instance.DataFieldModule;
        counters.AddDataField(DataFieldName.UpgradeEquipment, 1);
        counters.SetDataFieldOnlyIncrease(DataFieldName.HighestEquipmentLevel, target);
        if (EquipmentHelper.EquipmentItemIsWear(UID))
            CountWorn(piece);
        TellChange(UID, type);
        return ErrorCode.Success;
    }

    /// <summary>Whether a piece can be raised by one level now.</summary>
    public bool IsCanUpgradeEquipment(int UID) => EquipmentInfoDic.TryGetValue(UID, out var piece) && CanRise(piece);

    /// <summary>Takes a piece back to its first level, for all that its levels have cost.</summary>
    public ErrorCode DegradedEquipment(int UID)
    {
        if (!EquipmentInfoDic.TryGetValue(UID, out var piece))
            return ErrorCode.Equipment_InfoDic_Has_Not_UID;
        if (piece.Level < 2)
            return ErrorCode.Equipment_Degraded_Level_Limit;
        Refund([UID], ChangeReason.Degraded);
        AddCacheEquipment(UID, ChangeReason.Degraded);
        TellChange(UID, EquipmentHelper.GetBackpackTypeByID(piece.ID));
        return ErrorCode.Success;
    }

    /// <summary>Turns a piece into forging material, and gives back what its levels have cost.</summary>
    public ErrorCode DisassembleEquipment(int UID)
    {
        if (!EquipmentInfoDic.TryGetValue(UID, out var piece))
            return ErrorCode.Equipment_InfoDic_Has_Not_UID;
        if (EquipmentHelper.GetSynthesisCfg(piece.Quality, false) is not { Decompose: true } rule)
            return ErrorCode.Equipment_Disassemble_Quality_Limit;
        Refund([UID], ChangeReason.Disassemble);
        ConsumeEquipment(UID);
        var type = EquipmentHelper.GetBackpackTypeByID(piece.ID);
        if (rule.DecMatCount > 0 && EquipmentHelper.GetSynthesisMatID(type, rule.DecQuality) is > 0 and var material)
            AddEquipmentProp(material, rule.DecMatCount, PropQuality.White, 1, ChangeReason.Disassemble);
        TellUse(type);
        return ErrorCode.Success;
    }

    /// <summary>Looks anew at what can be forged.</summary>
    public void RefreshSynInfoDic()
    {
        ClearSynInfoDic();
        foreach (var id in EquipmentHelper.GetIDArrayByBackpackType(BackpackType.Material).Where(EquipmentHelper.IsForgingMaterial))
        {
            // Below all numbers of pieces, so that a list can hold both.
            for (var left = EquipmentPropDic[id]; left > 0; left--)
                OneMatInfoDic.Add(-1 - OneMatInfoDic.Count, new OneMatInfo(-1 - OneMatInfoDic.Count, id));
        }
        foreach (var (uid, can) in EquipmentHelper.GetSynthesisables())
            SynableDic.Add(uid, can);
    }

    public void ClearSynInfoDic()
    {
        OneMatInfoDic.Clear();
        SynableDic.Clear();
    }

    /// <summary>Lets a piece take the place at which one of its materials was worn, unless it is a weapon for another hero.</summary>
    private void WearSynMatEquip(int matUID, int UID)
    {
        if (!FitsHero(EquipmentInfoDic[UID].ID))
            return;
        foreach (var (type, worn) in WearEquipmentDic)
        {
            if (worn != matUID)
                continue;
            WearEquipmentDic[type] = UID;
            GameEventMgr.Instance.Send(ModuleEvent.EquipmentOnItemChange, EquipmentChange.WearChange, UID, type, true);
            return;
        }
    }

    private void UseUp(IReadOnlyCollection<(int Base, int[] Materials)> forged)
    {
        Refund([.. forged.SelectMany(static step => step.Materials)], ChangeReason.Add);
        foreach (var (piece, materials) in forged)
        {
            foreach (var uid in materials)
            {
                WearSynMatEquip(uid, piece);
                GameDataManager.Instance.HeroModule.ReplaceWeapon(uid, piece);
                ConsumeEquipment(uid);
            }
        }
    }

    private EquipmentStructInfo Improve(int UID, int steps)
    {
        var piece = EquipmentInfoDic[UID];
        piece = EquipmentInfoDic[UID] = piece with { Quality = piece.Quality + steps };
        SetDirty();
        CountQuality(piece.Quality);
        if (EquipmentHelper.EquipmentItemIsWear(UID))
            CountWorn(piece);
        return piece;
    }

    /// <summary>Gives back what levels have cost, for all pieces together: much in the lobby looks up at each gain.</summary>
    private void Refund(int[] UIDs, ChangeReason reason)
    {
        var (gold, drawings) = (0.0, new Dictionary<int, int>());
        foreach (var piece in UIDs.Select(uid => EquipmentInfoDic[uid]).Where(static piece => piece.Level > 1))
        {
            var cost = EquipmentHelper.GetUpgradeMaterial(EquipmentHelper.GetBackpackTypeByID(piece.ID), 1, piece.Level);
            gold += cost.GoldCoin;
            foreach (var (id, count) in cost.PropDic)
                drawings[id] = drawings.GetValueOrDefault(id) + count;
            EquipmentInfoDic[piece.UID] = piece with { Level = 1 };
            Tell($"{reason}", EquipmentInfoDic[piece.UID], returned: [.. TAHelper.GetItemInfoArray(cost.PropDic), new TAStructDefine.ItemInfo((int)PropDefine.GoldCoin, (int)cost.GoldCoin)]);
        }
        if (drawings.Count == 0)
            return;
        SetDirty();
        GameDataManager.Instance.PlayerModule.GoldCoin.Add(gold, reason);
        foreach (var (id, count) in drawings)
            AddEquipmentProp(id, count, PropQuality.White, 1, reason);
    }
}
