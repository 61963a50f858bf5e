/*
 * Fits the shared companion logic to artifacts: it hands CompanionModule the star and level
 * tables, the events and the badge to work with. The public methods only forward to the inherited
 * ones, so the rules for paying, unlocking and wearing are changed there.
 */
using static Common.CommonEnum;

namespace Vexa.Game.Player;

/// <summary>The player's artifacts; he carries up to six.</summary>
[Module(19)]
public sealed class ArtifactModule : CompanionModule<ArtifactData, ArtifactCfg, ArtifactLevelCfg>
{
    /// <summary>
    /// CanHelp counts empty places from this: with four worn two are free, so one unlocked artifact
    /// still waiting leaves room to buy a new one.
    /// </summary>
    public override int Places => 6;

    public override int AttributePlace => 6;

    protected override IReadOnlyList<ArtifactCfg> StarRows => Rows.TbArtifact.DataList;

    protected override IReadOnlyList<ArtifactLevelCfg> LevelRows => Rows.TbArtifactLevel.DataList;

    protected override (EventId Star, EventId Level, EventId Worn) News =>
        (LobbyEventDefine.ArtifactStarUp, LobbyEventDefine.ArtifactLevelUp, LobbyEventDefine.ArtifactEquipChange);

    protected override RedPathType Badge => RedPathType.ArtifactPage;

    public ArtifactCfg? GetArtifactCfgByStar(int id, int star) => StarRow(id, star);

    public ArtifactLevelCfg? GetArtifactLevelCfg(int id, int level) => LevelRow(id, level);

    public bool ArtifactIsUnlock(int id) => IsUnlock(id);

    public CommonRet RequestArtifactOn(bool isOn, int id, int place) => Wear(isOn, id, place);
}
