/*
 * Fills the skill description window by passing Display the skill 100103 and a zero.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeHeroSkillDescViewSample : Sample<LandscapeHeroSkillDescView>
{
    private const int SharpEdge = 100103;

    protected override void Fill(LandscapeHeroSkillDescView window) => window.Display(SharpEdge, 0);
}
