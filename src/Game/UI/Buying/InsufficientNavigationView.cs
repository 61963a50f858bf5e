/*
 * Lists, for an item that has run short, the places where more can be had, one button each. Show
 * fills the window from a config row, and WaysTo keeps those of its ways that navigateDicName
 * knows and whose function is unlocked. A tap goes back to the lobby and sends NavigateEvent with
 * the chosen place, so opening that place is left to whoever listens.
 */
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Tells what the player has too little of, and leads to the places that have more.</summary>
public sealed partial class InsufficientNavigationView : UIWindow
{
    /// <summary>The places by name, and the doors before them.</summary>
    private static readonly Dictionary<NavigateType, (string Name, FunctionType Door)> navigateDicName = new()
    {
        [NavigateType.SpecialGrowth] = ("特惠基金", FunctionType.GrowthFundEntry),
        [NavigateType.LimitPurchasePackage] = ("终身限购礼包", FunctionType.Shop),
        [NavigateType.ChapterPackage] = ("章节礼包", FunctionType.Shop),
        [NavigateType.Patrol] = ("游猎", FunctionType.Patrol),
        [NavigateType.ShopDailyShop] = ("每日商店", FunctionType.Shop),
        [NavigateType.HeroShop] = ("英雄礼包", FunctionType.Shop),
        [NavigateType.ShopDiamonds] = ("钻石商店", FunctionType.Shop),
        [NavigateType.ShopGoldCoin] = ("金币商店", FunctionType.Shop),
    };

    public override string UIPath => "Lobby/View/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    public override UIAnimation DefaultUIAnimation => UIAnimation.Open;

    /// <summary>All ways begin in the lobby; none leads out of a fight.</summary>
    public static bool IsAtHome => UIManager.Instance.GetWindow<LandscapeMainLobbyView>() is not null;

    /// <summary>Where an item can be had now; nobody is led to a closed door.</summary>
    public static NavigateType[] WaysTo(InsufficientNavigation cfg) =>
        [.. cfg.NavigateType.Where(static way => navigateDicName.TryGetValue(way, out var place) && FunctionUnlockMgr.Instance.IsAction(place.Door))];

    public void Show(InsufficientNavigation cfg)
    {
        var texts = LocalizationMgr.Instance;
        var name = texts.GetText(TableManager.Instance.Config.TbExternalPropItem[cfg.ID].Name);
        // The inner text says that the named item is short; the finished phrase then fills the gap
        // in the outer sentence.
        m_text_desc.SetLocalTextFormat("{0},你可以通过以下途径获取该道具", TextSheet.UI, texts.GetTextFormat("{0}不足", TextSheet.MessageTip, name));
        WidgetOn<ItemEquipWidget>(m_go_Item.Children[0]).ShowItemData(cfg.ID, 0, PropQuality.White);
        // Runs over a copy of the list, because destroying a child can change the list itself.
        foreach (var former in m_go_template.Parent!.Children.ToArray())
        {
            // Buttons from an earlier Show are active and go; the template has to stay inactive,
            // or it would be destroyed with them and nothing be left to copy.
            if (former.Active)
                former.Destroy();
        }
        foreach (var way in WaysTo(cfg))
        {
            var button = m_go_template.Copy(m_go_template.Parent);
            // The lookup cannot miss, as WaysTo drops ways that the dictionary lacks.
            button.Find("btn/text")!.Get<Label>()!.SetLocalText(navigateDicName[way].Name, TextSheet.UI);
            button.Find("btn")!.Get<Button>()!.Clicked.Add(() => OnNavigateClick(way));
            button.Active = true;
        }
    }

    public void OnNavigateClick(NavigateType navigateType)
    {
        // The lobby has to come first, since the ways start there; only then is the event sent.
        UIManager.Instance.ComeBackWidow<LandscapeMainLobbyView>();
        EventMgr.Send(GuideModule.NavigateEvent, navigateType);
    }

    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(() => Show(false));
}
