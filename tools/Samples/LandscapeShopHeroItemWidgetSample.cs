/*
 * Fills the hero shop card with entry 2 of the TbShopHeroPack table, which must exist.
 */
using GameConfig;
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeShopHeroItemWidgetSample : Sample<LandscapeShopHeroItemWidget>
{
    protected override void Fill(LandscapeShopHeroItemWidget card) => card.Display(TableManager.Instance.Config.TbShopHeroPack[2]);
}
