using GameConfig;
using GameConfig.Enum;
using GameConfig.External;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Game.Lobby;

namespace Vexa.Game.UI;

/// <summary>Tells what the player has too little of, and leads to the places that have more.</summary>
public sealed partial class InsufficientNavigationView : UIWindow
{
    private static readonly Dictionary<NavigateType, string> navigateDicName = new()
    {
        [NavigateType.SpecialGrowth] = "特惠基金",
        [NavigateType.LimitPurchasePackage] = "终身限购礼包",
        [NavigateType.ChapterPackage] = "章节礼包",
        [NavigateType.Patrol] = "游猎",
        [NavigateType.ShopDailyShop] = "每日商店",
        [NavigateType.HeroShop] = "英雄礼包",
        [NavigateType.ShopDiamonds] = "钻石商店",
        [NavigateType.ShopGoldCoin] = "金币商店",
    };

    public override string UIPath => "Lobby/View/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    public override UIAnimation DefaultUIAnimation => UIAnimation.Open;

    public void Show(InsufficientNavigation cfg)
    {
        var texts = LocalizationMgr.Instance;
        var name = texts.GetText(TableManager.Instance.Config.TbExternalPropItem[cfg.ID].Name);
        m_text_desc.SetLocalTextFormat("{0},你可以通过以下途径获取该道具", TextSheet.UI, texts.GetTextFormat("{0}不足", TextSheet.MessageTip, name));
        WidgetOn<ItemEquipWidget>(m_go_Item.Children[0]).ShowItemData(cfg.ID, 0, PropQuality.White);
        foreach (var former in m_go_template.Parent!.Children.ToArray())
        {
            if (former.Active)
                former.Destroy();
        }
        foreach (var way in cfg.NavigateType.Where(navigateDicName.ContainsKey))
        {
            var button = m_go_template.Copy(m_go_template.Parent);
            button.Find("btn/text")!.Get<Label>()!.SetLocalText(navigateDicName[way], TextSheet.UI);
            button.Find("btn")!.Get<Button>()!.Clicked.Add(() => OnNavigateClick(way));
            button.Active = true;
        }
    }

    public void OnNavigateClick(NavigateType navigateType)
    {
        UIManager.Instance.ComeBackWidow<LandscapeMainLobbyView>();
        EventMgr.Send(GuideModule.NavigateEvent, navigateType);
    }

    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(() => Show(false));
}
