/*
 * Fills the star upgrade window for hero 1001 with the stars already stored.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeHeroUpgradeStarViewSample : Sample<LandscapeHeroUpgradeStarView>
{
    protected override void Fill(LandscapeHeroUpgradeStarView window) => window.Display(1001);
}
