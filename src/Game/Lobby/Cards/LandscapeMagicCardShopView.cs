/*
 * Shows the draw pool picked by tab: its guarantee, its progress, two draw buttons and a sample of
 * its best cards. The tabs change currDrawCardPoolId and call RefreshUI, which reads the pool
 * afresh and repaints everything. OnCreate also hands RefreshUI to PaintWith together with the
 * shop and bag modules. Opening and closing each report an event to the guide.
 */
namespace Vexa.Game.Lobby;

/// <summary>Draws magic cards, from all of them or from one kind.</summary>
public sealed partial class LandscapeMagicCardShopView : UIWindow
{
    private const int FirstPool = 5;

    private int currDrawCardPoolId = FirstPool;

    public override string UIPath => "Lobby/View/";

    public override MaskType GetModalType() => MaskType.NoneType;

    public override UIAnimation DefaultUIAnimation => UIAnimation.None;

    private static ShopModuleDrawCard Draws => GameDataManager.Instance.ShopModule.DrawCardPart;

    protected override void OnRegisterEvent()
    {
        m_btn_Back.Clicked.Add(Close);
        m_btn_About.Clicked.Add(() => ShowPropMgr.Instance.ShowProp(ShowPropType.PoolContent, Draws.GetPoolInfo()[currDrawCardPoolId].type));
        this.OnTab(m_go_Tabs, place =>
        {
            // Tab 0 stands for pool 5 and tab 1 for pool 6, so pool ids must follow the order of
            // the tabs.
            currDrawCardPoolId = FirstPool + place;
            RefreshUI();
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PaintWith(RefreshUI, GameDataManager.Instance.ShopModule, GameDataManager.Instance.EquipmentAndBagModule);
        GameDataManager.Instance.GuideModule.TryTriggerEvnet(GuideModule.NavigateLandscapeMagicCardShopViewEventID);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        GameDataManager.Instance.GuideModule.TryTriggerEvnet(GuideModule.NavigateLandscapeMagicCardShopViewCloseEventID);
    }

    private void RefreshUI()
    {
        var pool = Draws.GetPoolInfo()[currDrawCardPoolId];
        m_text_title.SetLocalText(ShopModuleDrawCard.GetPoolNameByType(pool.type), TextSheet.UI);
        // With a hit count of 3 and Times of 10, left is 4, the label reads 6/10 and the bar fills
        // to 0.6.
        var (left, all) = (ShopModuleDrawCard.GetHitCount(pool) + 1, ShopModuleDrawCard.GetPoolConstant(pool.type)!.MustHitCfg[0].Times);
        m_text_titleDesc_2.SetLocalTextFormat("{0}次内召唤必得{1}以上魔法卡", TextSheet.UI, left, EquipmentHelper.GetColorStr(PropQuality.Purple, super: false));
        m_text_titleDesc_4.SetLocalTextFormat("总召唤次数：{0}", TextSheet.UI, pool.AllDrawCardCount);
        m_text_progress.Text = $"{all - left}/{all}";
        m_img_Slider.FillAmount = 0;
        Tween.Of(m_img_Slider.Node).Fill(m_img_Slider, (float)(all - left) / all, 0.5);
        ShowRow<DrawCardBtnWidget, int>(m_go_Buttons, [0, 1], (button, rank) =>
        {
            button.Show(currDrawCardPoolId, rank);
            button.Question = LocalizationMgr.Instance.GetText(button.Times == 1 ? "使用1个召唤券？" : "使用10个召唤券？", TextSheet.UI);
        });
        // Groups of the highest quality come first, and Zip stops at the shorter side, so the
        // number of places limits how many are shown.
        var best = ShopModuleDrawCard.GetPoolContentInfos(pool.type).OrderByDescending(static group => group.quality).SelectMany(static group => group.Ids);
        foreach (var (place, item) in m_go_CardParent.Children.Zip(best))
        {
            // The pool lists item ids; the item's PropEffect holds the card id.
            var card = MagicCards.Row(MagicCards.Rows.TbExternalPropItem[item].PropEffect);
            var shown = WidgetOn<MagicCardItemWidget>(place);
            shown.ShowCard(card, 0);
            // Must follow ShowCard, which writes the full description into the same label.
            shown.ShowFewWords(card);
            shown.Sleep(false);
        }
    }
}
