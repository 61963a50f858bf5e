/*
 * Fills the level upgrade window for hero 1001 at whatever level is stored.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeHeroUpgradeLevelViewSample : Sample<LandscapeHeroUpgradeLevelView>
{
    protected override void Fill(LandscapeHeroUpgradeLevelView window) => window.Display(1001);
}
