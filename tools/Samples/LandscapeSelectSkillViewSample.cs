/*
 * Fills the skill choice window through SetId, with isContract turned off.
 */
using Vexa.Game.Battle.Screens;

namespace Vexa.Samples;

internal sealed class LandscapeSelectSkillViewSample : Sample<LandscapeSelectSkillView>
{
    protected override void Fill(LandscapeSelectSkillView window) => window.SetId(isContract: false);
}
