/*
 * Sets up its own limited card draw, draws with gems and only then refreshes the window.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeDrawCardRewardSimpleViewSample : Sample<LandscapeDrawCardRewardSimpleView>
{
    protected override void Fill(LandscapeDrawCardRewardSimpleView window)
    {
        var draws = new ActivityLimitCardDraw();
        draws.Init(1);
        draws.DrawWithGem();
        window.Refresh();
    }
}
