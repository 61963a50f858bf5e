using static Common.CommonEnum;

namespace Vexa.Game.Player;

/// <summary>The player's wings; he wears one pair.</summary>
[Module(24)]
public sealed class WingModule : CompanionModule<WingData, WingCfg, WingLevelCfg>
{
    /// <summary>The pair on his back; 0 for none.</summary>
    public int Current => Worn.GetValueOrDefault(1);

    /// <summary>The figure that a pair has on a back: the last star that names one.</summary>
    public static string? FigureOf(int wings) => Rows.TbWing.DataList.LastOrDefault(row => row.WingId == wings && row.Spine.Length > 0)?.Spine;

    public override int AttributePlace => 5;

    protected override IReadOnlyList<WingCfg> StarRows => Rows.TbWing.DataList;

    protected override IReadOnlyList<WingLevelCfg> LevelRows => Rows.TbWingLevel.DataList;

    protected override (EventId Star, EventId Level, EventId Worn) News =>
        (LobbyEventDefine.WingStarUp, LobbyEventDefine.WingLevelUp, LobbyEventDefine.WingEquipChange);

    protected override RedPathType Badge => RedPathType.EquipWing;

    public WingCfg? GetWingCfgByStar(int id, int star) => StarRow(id, star);

    public WingLevelCfg? GetWingLevelCfg(int id, int level) => LevelRow(id, level);

    public bool ArtifactIsUnlock(int id) => IsUnlock(id);

    public CommonRet RequestEquipWing(bool isOn, int id, int place) => Wear(isOn, id, place);
}
