using Vexa.Game.Battle.Screens;

namespace Vexa.Game.Flow;

[Procedure(GameProcedureDefine.Pause)]
public sealed class ProcedurePause : OverlayProcedure<LandscapePauseView>;

[Procedure(GameProcedureDefine.LevelUp)]
public sealed class ProcedureLeveUp : OverlayProcedure<LandscapeSelectSkillView>
{
    protected override void OnOpened(LandscapeSelectSkillView window) => window.SetId(PlaceWindows.TakeContract());
}

[Procedure(GameProcedureDefine.HeroDie)]
public sealed class ProcedureHeroDie : OverlayProcedure<LandscapeHeroDieView>;

/// <summary>Final: the window leaves the battle.</summary>
[Procedure(GameProcedureDefine.Failed)]
public sealed class ProcedureFailed : OverlayProcedure<LandscapeFailedNormalView>;

/// <summary>Final: the window leaves the battle.</summary>
[Procedure(GameProcedureDefine.Reward)]
public sealed class ProcedureReward : OverlayProcedure<LandscapeRewardNormalView>;

[Procedure(GameProcedureDefine.Task)]
public sealed class ProcedureTask : OverlayProcedure<TaskInfoView>;
