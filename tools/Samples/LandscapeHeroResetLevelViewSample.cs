/*
 * Fills the level reset window with hero 1001, whose stored level is set to 14 before Display is
 * called.
 */
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeHeroResetLevelViewSample : Sample<LandscapeHeroResetLevelView>
{
    private const int Finn = 1001;

    protected override void Fill(LandscapeHeroResetLevelView window)
    {
        GameDataManager.Instance.HeroModule.GetHeroInfo(Finn)!.HeroLevel = 14;
        window.Display(Finn);
    }
}
