/*
 * Shows the battle loading screen with its progress at 0.4.
 */
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class LandscapeBattleLoadingViewSample : Sample<LandscapeBattleLoadingView>
{
    protected override void Fill(LandscapeBattleLoadingView window) => window.OnTaskLoading(0.4f);
}
