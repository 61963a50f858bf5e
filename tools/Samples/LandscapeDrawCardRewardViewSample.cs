/*
 * Makes a real draw from the magic pool before refreshing the window.
 */
using GameConfig.Enum;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeDrawCardRewardViewSample : Sample<LandscapeDrawCardRewardView>
{
    protected override void Fill(LandscapeDrawCardRewardView window)
    {
        var draws = GameDataManager.Instance.ShopModule.DrawCardPart;
        var pool = ShopModuleDrawCard.GetPoolIDByType(DrawCardPoolType.MagicPool);
        // The draw is made by key, so the player first gets one key of this pool.
        GameDataManager.Instance.AddProp(ShopModuleDrawCard.GetPoolConstant(DrawCardPoolType.MagicPool)!.KeyID, 1);
        draws.DrawCardByKey(pool, 1);
        window.Refresh();
    }
}
