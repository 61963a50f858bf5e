/*
 * Previews the prizes of all limited card pools, one of each; a prize listed in two pools appears
 * twice.
 */
using GameConfig;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class ItemPreViewSample : Sample<ItemPreView>
{
    protected override void Fill(ItemPreView window) => window.Show("限时宝箱",
        [.. TableManager.Instance.Config.TbActivityLimitedCardPool.DataList.SelectMany(static pool => pool.PropWeight).Select(static item => new SettlePropInfo(item.PropID, 1, item.Quality))]);
}
