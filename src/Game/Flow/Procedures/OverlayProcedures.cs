/*
 * Ties procedures that pause the fight to the window that each one opens. Pausing, opening and the
 * wait for an answer come from OverlayProcedure, so a class here adds code only where its window
 * must be given an id.
 */
using Vexa.Game.Battle.Screens;

namespace Vexa.Game.Flow;

[Procedure(GameProcedureDefine.Pause)]
public sealed class ProcedurePause : OverlayProcedure<LandscapePauseView>;

[Procedure(GameProcedureDefine.LevelUp)]
public sealed class ProcedureLeveUp : OverlayProcedure<LandscapeSelectSkillView>
{
    /// <summary>
    /// The contract is taken once the window has opened, not when the procedure is entered.
    /// </summary>
    protected override void OnOpened(LandscapeSelectSkillView window) => window.SetId(PlaceWindows.TakeContract());
}

[Procedure(GameProcedureDefine.HeroDie)]
public sealed class ProcedureHeroDie : OverlayProcedure<LandscapeHeroDieView>;

[Procedure(GameProcedureDefine.SkillView)]
public sealed class ProcedureSkillView : OverlayProcedure<LandscapeMagicCardGroupView>
{
    /// <summary>
    /// Selected is read in the opening callback, so it must be set by then.
    /// </summary>
    protected override void OnOpened(LandscapeMagicCardGroupView window) =>
        window.SetId(GameDataManager.Instance.MagicCardModule.Selected, isActivation: true);
}

[Procedure(GameProcedureDefine.HeroEquip)]
public sealed class ProcedureHeroEqup : OverlayProcedure<LandscapeEquipmentView>;

/// <summary>The player is shown round.</summary>
[Procedure(GameProcedureDefine.TutorialMask)]
public sealed class ProcedureTutorialMask : OverlayProcedure<LandscapeTutorialMaskView>;

[Procedure(GameProcedureDefine.Task)]
public sealed class ProcedureTask : OverlayProcedure<TaskInfoView>;
