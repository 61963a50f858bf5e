using GameConfig.Equipment;

namespace Vexa.Game.Lobby;

/// <summary>What the player has chosen at the forge: the piece that becomes better, and what goes into it.</summary>
public sealed class ForgeChoice
{
    private readonly List<(int UID, EquipmentItemType Type)> materials = [];

    /// <summary>The piece that becomes better; 0 for none.</summary>
    public int BaseUID { get; private set; }

    /// <summary>What it takes.</summary>
    public Synthesis? Rule { get; private set; }

    /// <summary>The material that can stand for other pieces; 0 for none.</summary>
    public int MatID { get; private set; }

    /// <summary>Shows one place of the body only, as long as nothing is chosen.</summary>
    public BackpackType? Filter { get; set; }

    public IReadOnlyList<(int UID, EquipmentItemType Type)> Materials => materials;

    public ForgeStage Stage => Rule is null ? ForgeStage.Free : materials.Count < Rule.MatCount ? ForgeStage.FillMat : ForgeStage.Ready;

    private static EquipmentModule Bag => GameDataManager.Instance.EquipmentAndBagModule;

    public void Clear()
    {
        (BaseUID, Rule, MatID) = (0, null, 0);
        materials.Clear();
    }

    /// <summary>All that there is to choose from now, what fits first. The bag must have looked at what can be forged.</summary>
    public List<ForgeEntry> GetEntries()
    {
        var pieces = EquipmentHelper.SortEquipmentItem(EquipmentHelper.GetEquipmentItemArray(withoutWear: false), true, SortType.Synthesisable)
            .Select(uid => Entry(uid, EquipmentItemType.Equipment));
        var units = Bag.OneMatInfoDic.Keys.Select(unit => Entry(unit, EquipmentItemType.OneMat));
        if ((Rule is null ? Filter : PlaceOf(BaseUID, EquipmentItemType.Equipment)) is not { } place)
            return [.. pieces, .. units];
        return [.. units.Concat(pieces).Where(entry => PlaceOf(entry.UID, entry.Type) == place).OrderBy(IsOutOfQuestion).ThenBy(LossOf)];
    }

    /// <summary>Chooses something or puts it back; answers with what the player should be told, if anything.</summary>
    public MessageTip? Tap(int uid, EquipmentItemType type)
    {
        if (type == EquipmentItemType.Equipment && uid == BaseUID)
            Clear();
        else if (materials.Remove((uid, type)))
            return null;
        else if (Entry(uid, type).Stage == SynItemState.Locked)
            return MessageTip.SynLimit;
        else if (Stage == ForgeStage.Free)
            return TakeBase(uid);
        else if (Stage == ForgeStage.Ready)
            return MessageTip.SynMax;
        else
            materials.Add((uid, type));
        return null;
    }

    /// <summary>Forges what was chosen.</summary>
    public ErrorCode Forge()
    {
        var units = materials.Count(static material => material.Type == EquipmentItemType.OneMat);
        return Bag.SyntheticEquipment(BaseUID, GetPieces(), units > 0 ? MatID : 0, units);
    }

    /// <summary>The pieces that would be used up.</summary>
    public int[] GetPieces() => [.. from material in materials where material.Type == EquipmentItemType.Equipment select material.UID];

    private static BackpackType PlaceOf(int uid, EquipmentItemType type) => type == EquipmentItemType.Equipment
        ? EquipmentHelper.GetBackpackTypeByUID(uid)
        : EquipmentHelper.GetMatBackpack(Bag.OneMatInfoDic[uid].ID);

    /// <summary>What can't be chosen now comes last: material before there is a piece, then whatever doesn't go into it.</summary>
    private bool IsOutOfQuestion(ForgeEntry entry) => Rule is null ? entry.Type == EquipmentItemType.OneMat : entry.UID != BaseUID && !Fits(entry.UID, entry.Type);

    /// <summary>What a hero wears, also one who rests, and what has levels looks like the rest, so it is offered last.</summary>
    private (bool IsWorn, bool IsMissed, int Level) LossOf(ForgeEntry entry) => Rule is null || entry.Type == EquipmentItemType.OneMat || entry.UID == BaseUID
        ? default : (EquipmentHelper.EquipmentItemIsWear(entry.UID), GameDataManager.Instance.HeroModule.IsWeaponAtRest(entry.UID), Bag.EquipmentInfoDic[entry.UID].Level);

    private MessageTip? TakeBase(int uid)
    {
        var quality = Bag.EquipmentInfoDic[uid].Quality;
        if (EquipmentHelper.GetSynthesisCfg(quality, isBase: true) is not { } rule)
            return MessageTip.SynLimit;
        (BaseUID, Rule) = (uid, rule);
        MatID = rule.Similar ? 0 : EquipmentHelper.GetSynthesisMatID(PlaceOf(uid, EquipmentItemType.Equipment), rule.MatQuality);
        return null;
    }

    private bool Fits(int uid, EquipmentItemType type) => type == EquipmentItemType.Equipment
        ? EquipmentHelper.SimilarEquipment(BaseUID, uid, Rule!)
        : MatID > 0 && Bag.OneMatInfoDic[uid].ID == MatID;

    private ForgeEntry Entry(int uid, EquipmentItemType type)
    {
        var isPiece = type == EquipmentItemType.Equipment;
        var stage = (isPiece && uid == BaseUID) || materials.Contains((uid, type)) ? SynItemState.Selected
            : Rule is not null ? Fits(uid, type) ? SynItemState.Normal : SynItemState.Locked
            : !isPiece ? SynItemState.Locked
            : Bag.SynableDic.GetValueOrDefault(uid) ? SynItemState.SynTip : SynItemState.Normal;
        return new ForgeEntry(uid, type, stage);
    }
}
