/*
 * Stores a recharge total of 19.99 and then marks the rewards module dirty; the window itself is
 * not called.
 */
using GameConfig.Enum;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeCumulativeRewardsViewSample : Sample<LandscapeCumulativeRewardsView>
{
    protected override void Fill(LandscapeCumulativeRewardsView window)
    {
        GameDataManager.Instance.DataFieldModule.SetDataField(DataFieldName.RechargeTotal, 19.99f);
        GameDataManager.Instance.CumulativeRewardsModule.SetDirty();
    }
}
