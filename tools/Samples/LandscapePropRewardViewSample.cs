using GameConfig.Enum;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class LandscapePropRewardViewSample : Sample<LandscapePropRewardView>
{
    protected override void Fill(LandscapePropRewardView window)
    {
        var player = GameDataManager.Instance;
        player.AddProp(1001001, 80);
        player.AddProp(1001002, 2400);
        player.AddProp(2001002, 2);
        player.AddProp(3001009, 1, PropQuality.Yellow);
    }
}
