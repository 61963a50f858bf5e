/*
 * Fills the active skill description window by passing SetId the pair 1 and 1001.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeHeroActiveSkillDescViewSample : Sample<LandscapeHeroActiveSkillDescView>
{
    protected override void Fill(LandscapeHeroActiveSkillDescView window) => window.SetId(1, 1001);
}
