/*
 * Shows one good of the daily shop and hands it out when the card is tapped. SetData keeps the
 * item in info and paints the card from it, and a timer calls ShowWait each second to count down
 * to the next advert. OnItemClick reads the same info, so a tap acts on what was last shown.
 * OnCreate has to run before SetData, because it saves the tag picture that SetData may replace.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Lobby;

/// <summary>A place of the daily shop: the whole card is its button.</summary>
public sealed partial class ShopDailyItemWidget : UIWindowWidget
{
    private static readonly Colour Sold = Colour.Parse("#FFFFFF90");

    private DailyItemInfo info;
    private Sprite? plainTag;

    private static ShopModuleDaily Shop => GameDataManager.Instance.ShopModule.DailyPart;

    public void SetData(DailyItemInfo shown)
    {
        info = shown;
        m_go_Mark.Active = shown.ADGetLeftTimes > 0;
        var goods = shown.BuyItemInfo;
        var isAdvert = !shown.FreeGet && shown.ADGetLeftTimes > 0;
        // With no free gift, 2 adverts and 1 purchase left, the card offers the advert; with 0 and
        // 1 it shows the price; with 0 and 0 it is sold out.
        var isSold = shown is { BuyGetLeftTimes: < 1, ADGetLeftTimes: < 1 };
        m_text_Title.SetLocalText(EquipmentHelper.GetItemConfigByID(goods.PropID)?.Name);
        m_img_Icon.Sprite = IconMgr.Instance.Equip.Get(EquipmentHelper.GetIconID(goods.PropID, goods.Quality));
        m_img_Icon.Material = isSold ? ButtonExtension.GetGrayMat() : null;
        m_img_Icon.Colour = isSold ? Sold : Colour.White;
        m_img_Light.Node.Active = !isSold;
        m_img_Light.Colour = ItemLight.Of(goods.PropID, goods.Quality);
        m_text_Count.Text = goods.PropCount > 1 ? GameUITool.GetCountText(goods.PropCount) : "";
        m_go_GetTag.Active = isSold;
        m_go_FreeGet.Active = shown.FreeGet;
        m_btn_Ad.Node.Active = isAdvert;
        ShowWait();
        m_go_Price.Active = !isSold && !shown.FreeGet && !isAdvert;
        m_img_Coin.Sprite = IconMgr.Instance.Equip.Get(goods.CostID);
        m_text_Price.Text = GameUITool.GetSimpleNumber(goods.CostCount);
        m_img_MoreTag.Node.Active = shown.Discount > 0 && !isSold;
        // Without a TagSource the picture from the layout comes back, since the card may still
        // bear the tag of an earlier good.
        m_img_MoreTag.Sprite = shown.TagSource > 0 ? IconMgr.Instance.Shop.Get(shown.TagSource) : plainTag;
        m_text_More.Text = $"−{shown.Discount:0%}";
    }

    protected override void OnRegisterEvent() => m_btn_BuyBtn.Clicked.Add(OnItemClick);

    protected override void OnCreate()
    {
        base.OnCreate();
        plainTag = m_img_MoreTag.Sprite;
        RedotMgr.Instance.CreatRedPoint(this, m_go_Mark, RedotMgr.RedPathType.DailyDiamond);
        AddUITimer(1, ShowWait, isLoop: true);
    }

    /// <summary>The next advert counts may be a while away.</summary>
    private void ShowWait()
    {
        // Rounded up, so 0.2 seconds still count as 1 and the word for free appears only when the
        // time is reached.
        var left = (int)Math.Ceiling((info.NextADGetTime - Online.ServerTimeMgr.Instance.GetNowTime()).TotalSeconds);
        m_text_time.Text = left > 0 ? GameUITool.FormatTime(left) : LocalizationMgr.Instance.GetText("免费", TextSheet.UI);
        m_btn_Ad.Get<AdsButtonHelper>()!.ChangeStatus();
    }

    private void OnItemClick()
    {
        // At midnight the card gets another good while the player is still asked about this one.
        var (id, goods) = (info.ID, info.BuyItemInfo);
        // The order matches what SetData shows: gift, advert, price. A sold-out card meets none of
        // the three, and the tap does nothing.
        if (info.FreeGet)
            LandscapePropRewardView.ShowIf(Shop.GetDailyGoodsByAD(id));
        else if (info.ADGetLeftTimes > 0)
            m_btn_Ad.Click();
        else if (info.BuyGetLeftTimes > 0)
            ShowPropMgr.Instance.ShowProp(ShowPropType.Buy, goods, () => LandscapePropRewardView.ShowIf(Shop.GetDailyGoodsByCurrency(id, goods)));
    }
}
