/*
 * Runs the shop window with its four tabs. OnCreate adds the badges, hands Paint to PaintWith
 * together with three modules, opens the first tab and starts a timer of one second. Paint fills
 * all the pages, whichever is open, and ShowTab only switches between them. Navigate turns to a
 * tab from outside. The numbers of Tab also index Sentences, the badges and the children of
 * m_go_Tabs, so their orders must agree.
 */
using System.Collections;
using GameConfig.Shop;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>The market: chests to draw from, packs, the day's goods, and the treasure of diamonds and gold.</summary>
public partial class LandscapeShopView : UIWindow
{
    /// <summary>The tabs, by their places.</summary>
    public enum Tab { Draws = 0, Packs = 1, Daily = 2, Treasure = 3 }

    private static readonly string[] Sentences = ["每个宝箱都有保底。", "各章与各位英雄的礼包。", "刷新倒计时", "每种礼包第一次购买都加倍！"];

    private Tab tab;

    public override string UIPath => "Lobby/View/";

    public override MaskType GetModalType() => MaskType.NoneType;

    private static ShopModule Shop => GameDataManager.Instance.ShopModule;

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>Turns to the tab where something is sold.</summary>
    public void Navigate(NavigateType target)
    {
        // A target not listed here gives null and leaves the open tab as it is.
        Tab? place = target switch
        {
            NavigateType.ShopDiamonds or NavigateType.ShopGoldCoin => Tab.Treasure,
            NavigateType.ShopDailyShop => Tab.Daily,
            NavigateType.CombatSupplies or NavigateType.ShopGem or NavigateType.ActivityLimitCardDraw => Tab.Draws,
            NavigateType.ChapterPackage or NavigateType.HeroShop or NavigateType.LimitPurchasePackage => Tab.Packs,
            _ => null,
        };
        if (place is { } chosen)
            m_go_Tabs.ChooseTab((int)chosen);
        // Two targets can share a tab: ShopDiamonds takes the treasure page as it opens, while
        // ShopGoldCoin also moves it to its far end.
        if (target is NavigateType.HeroShop or NavigateType.ShopGoldCoin)
            StartStepRoutine(ScrollToEnd((target == NavigateType.HeroShop ? m_go_Packs : m_go_Treasure).Get<ScrollView>()!));
    }

    protected override void OnRegisterEvent()
    {
        m_btn_back.Clicked.Add(Close);
        // The pages start out in line with the field tab, whose default value 0 is Draws.
        m_go_Draws.Active = true;
        m_go_Packs.Active = m_go_Daily.Active = m_go_Treasure.Active = false;
        this.OnTab(m_go_Tabs, place => ShowTab((Tab)place));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        CreateRed();
        PaintWith(Paint, Shop, GameDataManager.Instance.EquipmentAndBagModule, GameDataManager.Instance.PlayerModule);
        ShowTab(Tab.Draws);
        AddUITimer(1, ShowTime, isLoop: true);
        GameDataManager.Instance.GuideModule.TryTriggerEvnet(GuideModule.NavigateShopEventID);
    }

    protected override void OnVisible()
    {
        base.OnVisible();
        PlaySound("Lobby/ad_store_open");
    }

    /// <summary>Some things stand behind others in their tab. They have their places a frame after it was opened.</summary>
    private static IEnumerator ScrollToEnd(ScrollView page)
    {
        yield return Wait.EndOfFrame;
        page.HorizontalPosition = 1;
    }

    private void CreateRed()
    {
        // None holds the place of the packs tab, which gets no badge, so that the later ones still
        // meet the right child.
        RedotMgr.RedPathType[] badges = [RedotMgr.RedPathType.ShopPageBox, RedotMgr.RedPathType.None, RedotMgr.RedPathType.ShopPageDaliy, RedotMgr.RedPathType.ShopPageGem];
        for (var i = 0; i < badges.Length; i++)
        {
            if (badges[i] != RedotMgr.RedPathType.None)
                RedotMgr.Instance.CreatRedPoint(this, m_go_Tabs.Children[i], badges[i]);
        }
    }

    private void ShowTab(Tab chosen)
    {
        // Has to be set before ShowTime below, which looks at it to decide whether there is
        // anything to do.
        tab = chosen;
        (m_go_Draws.Active, m_go_Packs.Active, m_go_Daily.Active, m_go_Treasure.Active) =
            (chosen == Tab.Draws, chosen == Tab.Packs, chosen == Tab.Daily, chosen == Tab.Treasure);
        m_text_Sentence.SetLocalText(Sentences[(int)chosen], TextSheet.UI);
        m_text_RefreshTime.Node.Active = chosen == Tab.Daily;
        ShowTime();
    }

    /// <summary>A new day brings new goods.</summary>
    private void ShowTime()
    {
        // The timer ticks on whichever tab is open, but a new day is looked for on the daily one
        // only. ShowTab calls this as well, so opening that tab catches up without waiting for a
        // tick.
        if (tab != Tab.Daily)
            return;
        m_text_RefreshTime.Text = GameUITool.FormatTime((int)ServerTimeMgr.Instance.GetDayLeftTime().TotalSeconds, isFull: true);
        // As long as the stored refresh time counts as an earlier day, each tick paints again;
        // this ends once that time has moved on.
        if (ShopModule.IsNewDay(Shop.GetShopData().DailyShopLastRefreshTime))
            Paint();
    }

    private void Paint()
    {
        WidgetOn<ShopActiveCardDrawWidget>(m_go_Limited).Show(ActivityMgr.Instance.GetActive<ActivityLimitCardDraw>());
        // Only these three types get a card; pools of other types in the table are passed over.
        ShowRow<ShopPoolWidget, PoolOpen>(m_rect_Pools, Rows.TbShopPoolOpen.DataList.Where(static pool => pool.PoolType is DrawCardPoolType.GreenPool or DrawCardPoolType.PurplePool or DrawCardPoolType.GemPool), static (card, pool) => card.Show(pool.ID));
        WidgetOn<ShopLimitPurchasePackageWidget>(m_go_Hours).Refresh();
        // These are keys into the chapter pack table, not rows. With none to buy, the whole row is
        // hidden.
        var packs = Shop.PackPart.GetChapterPackBuyList();
        ShowRow<ShopChapterPackItemWidget, int>(m_rect_Packs, packs, static (card, chapter) => card.Show(Rows.TbShopChapterPack[chapter]));
        m_rect_Packs.Active = packs.Length > 0;
        ShowRow<LandscapeShopHeroItemWidget, HeroPack>(m_rect_HeroPacks, Rows.TbShopHeroPack.DataList, static (card, pack) => card.Display(pack));
        // Daily goods and gold are looked up by ID in their shop parts, while diamonds and hero
        // packs are shown straight from their table rows.
        ShowRow<ShopDailyItemWidget, int>(m_go_Daily, Shop.DailyPart.GetGoodsIDList(), static (card, id) => card.SetData(Shop.DailyPart.GetDailyInfoByID(id)));
        ShowRow<ShopDiamondsItemWidget, Diamonds>(m_rect_Diamonds, Rows.TbShopDiamonds.DataList, static (card, pack) => card.Show(pack));
        ShowRow<ShopGoldCoinItemWidget, GoldCoin>(m_rect_Gold, Rows.TbShopGoldCoin.DataList, static (card, offer) => card.SetData(Shop.GoldCoinPart.GetGoldCoinInfoByID(offer.ID)));
    }
}
