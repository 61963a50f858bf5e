using GameConfig.Struct;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class LandscapePropRewardViewSample : Sample<LandscapePropRewardView>
{
    protected override void Fill(LandscapePropRewardView window)
    {
        // Other previews have left gains behind, and may have asked for another kind.
        GameDataManager.Instance.EquipmentAndBagModule.curReason = ChangeReason.Normal;
        GameDataManager.Instance.EquipmentAndBagModule.ClearCacheInfo();
        GameDataManager.Instance.AddProp([new PropInfo { PropID = 1001001, Count = 60 }, new PropInfo { PropID = 2001001, Count = 2 }, new PropInfo { PropID = 1001002, Count = 5000 }]);
    }
}
