using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LimitedTimeActivityViewSample : Sample<LimitedTimeActivityView>
{
    protected override void Fill(LimitedTimeActivityView window)
    {
        var draws = new ActivityLimitCardDraw();
        draws.Init(1);
        window.Show(draws);
    }
}
