/*
 * Fills the skill training window from the current battle's stored skills, so the battle's
 * services must be set up first.
 */
using Vexa.Game.Battle;
using Vexa.Game.Battle.Screens;

namespace Vexa.Samples;

internal sealed class LandscapeSkillTrainViewSample : Sample<LandscapeSkillTrainView>
{
    protected override void Fill(LandscapeSkillTrainView window)
    {
        var skills = GameBattleManager.Instance.SceService.SkillGroupService.Store;
        window.Display(skills, 3, 2, skills);
    }
}
