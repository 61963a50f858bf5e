/*
 * Sets the start of activity 1 to the current server time, then shows a card draw.
 */
using Vexa.Game.Lobby;
using Vexa.Game.Online;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LimitedTimeActivityViewSample : Sample<LimitedTimeActivityView>
{
    protected override void Fill(LimitedTimeActivityView window)
    {
        // It began a moment ago.
        GameDataManager.Instance.GetModule<ActivityModule>().GetContent(1).startTime = ServerTimeMgr.Instance.GetNowTime();
        var draws = new ActivityLimitCardDraw();
        // Init prepares the draw before Show hands it to the window.
        draws.Init(1);
        window.Show(draws);
    }
}
