/*
 * Sells three packages on three tabs; on the second the player picks one piece out of several.
 * Choosing a tab goes through ToggleValueChange, which stores it, paints goods and buttons, and
 * plays the matching film. A tap on a piece writes its place to Packages.PickIndex and takes the
 * same way again, so that goods, selection and film stay in step.
 */
using Vexa.Engine.UI;
using static Vexa.Game.Player.ShopModuleFirstCharge;

namespace Vexa.Game.Lobby;

/// <summary>Three packages for beginners, and films of what is in them.</summary>
public sealed partial class FirstChargePackageView : DialogView
{
    private const int HeroFilm = 3001008;

    /// <summary>
    /// In the order of the tabs, as tab is the index. ProductID_3 is left out because it has its
    /// own button, shown on the pick tab alone.
    /// </summary>
    private static readonly int[] Products = [ProductID_1, ProductID_2, ProductID_4];

    private int tab;

    private static ShopModuleFirstCharge Packages => GameDataManager.Instance.ShopModule.FirstChargePart;

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        this.OnTab(m_go_Tabs, ToggleValueChange);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (place, product) in Products.Index())
        {
            var price = $"{PayMgr.GetPriceByShopID(product):C}";
            foreach (var words in m_go_Tabs.Children[place].GetAll<Engine.Text.Label>())
                words.SetLocalTextFormat("{0} 礼包", TextSheet.UI, price);
        }
        PaintWith(Paint, GameDataManager.Instance.ShopModule, GameDataManager.Instance.HeroModule);
        ToggleValueChange(0);
    }

    private void ToggleValueChange(int chosen)
    {
        tab = chosen;
        Paint();
        // The third tab has no single piece to show and plays the fixed film instead.
        Play(tab switch { 0 => Pyjamas.PropID, 1 => PickItems[Packages.PickIndex].PropID, _ => HeroFilm });
    }

    private void Paint()
    {
        var isPick = tab == 1;
        m_tf_ItemGroup_pick.Active = m_btn_buy_all.Node.Active = isPick;
        if (isPick)
            ShowRow<EquipmentItemWidget, (int Place, PropQualityInfo Item)>(m_tf_ItemGroup_pick, PickItems.Index(), ShowPick);
        var goods = SettlePropInfo.Of(TableManager.Instance.Config.TbShopSkus[Products[tab]].Props);
        // This piece is put in front of the goods from the shop table: the first tab adds Pyjamas,
        // the second the picked item, the third nothing.
        PropQualityInfo? piece = tab switch { 0 => Pyjamas, 1 => PickItems[Packages.PickIndex], _ => null };
        this.ShowRewards(m_rect_goods, piece is null ? goods : goods.Prepend(new SettlePropInfo(piece.PropID, 1, piece.Quality)));
        ShowButton(m_btn_buy, Products[tab]);
        ShowButton(m_btn_buy_all, ProductID_3);
    }

    private void ShowPick(EquipmentItemWidget cell, (int Place, PropQualityInfo Item) pick)
    {
        cell.ShowEquipmentData(pick.Item.PropID, 1, pick.Item.Quality);
        cell.SetSynState(pick.Place == Packages.PickIndex ? SynItemState.Selected : SynItemState.Normal);
        // ShowPick runs at each paint of the pick tab, so what the cell held before is cleared
        // ahead of the new handler.
        cell.ClearEvent();
        cell.Init((_, _, _) =>
        {
            // Has to be written before the tab is chosen again, because both the paint and the
            // film read it.
            Packages.PickIndex = pick.Place;
            ToggleValueChange(tab);
            ShowPropMgr.Instance.ShowProp(ShowPropType.EquipmentShow, pick.Item.PropID, pick.Item.Quality, 1);
        });
    }

    private static void ShowButton(Button button, int product)
    {
        var shop = button.Get<ProductButton>()!;
        shop.SetProductId(product);
        button.Interactable = Packages.IsPackageOpen(product);
        if (!button.Interactable)
            shop.prizeText.OrNone()?.SetLocalText("已购买", TextSheet.UI);
    }

    private void Play(int film)
    {
        // When Play returns false the whole view closes, not just the film.
        if (!m_go_video.Get<MoviePlayer>()!.Play(film, looping: true))
            Close();
    }
}
