/*
 * Fills the star upgrade success window for hero 1001, whose stored stars are set to 3 before
 * Display.
 */
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeHeroUpgradeStarSucViewSample : Sample<LandscapeHeroUpgradeStarSucView>
{
    protected override void Fill(LandscapeHeroUpgradeStarSucView window)
    {
        GameDataManager.Instance.HeroModule.GetHeroInfo(1001)!.HeroStar = 3;
        window.Display(1001);
    }
}
