namespace Vexa.Game.Lobby;

/// <summary>Gold for some hours of patrol: first as a gift, then for an advert, then for diamonds.</summary>
public sealed partial class ShopGoldCoinItemWidget : UIWindowWidget
{
    private ShopGoldCoinItemInfo info;

    private static ShopModuleGoldCoin Shop => GameDataManager.Instance.ShopModule.GoldCoinPart;

    public void SetData(ShopGoldCoinItemInfo shown)
    {
        info = shown;
        m_go_Mark.Active = shown.ADGetLeftTimes > 0;
        m_img_Coin.Sprite = IconMgr.Instance.Shop.Get(shown.Icon);
        m_text_Title.Text = GameUITool.GetSimpleNumber(shown.Amount);
        m_text_Price.Text = $"{shown.Price}";
        m_go_Free.Active = shown.FreeGet;
        m_btn_ADClick.Node.Active = !shown.FreeGet && shown.ADGetLeftTimes > 0;
        m_btn_ADClick.Get<AdsButtonHelper>()!.ChangeStatus();
        m_go_Price.Active = !shown.FreeGet && shown.ADGetLeftTimes < 1;
    }

    protected override void OnRegisterEvent() => m_btn_Main.Clicked.Add(OnItemClick);

    protected override void OnCreate()
    {
        base.OnCreate();
        RedotMgr.Instance.CreatRedPoint(this, m_go_Mark, RedotMgr.RedPathType.DaiyCion);
    }

    private void OnItemClick()
    {
        // Taps that go on after the day's last gift put the gold away, and buy no more.
        if (info.ADGetLeftTimes < 2)
            m_btn_Main.Node.StartAfresh();
        if (!info.FreeGet && info.ADGetLeftTimes > 0)
            m_btn_ADClick.Click();
        else
            LandscapePropRewardView.ShowIf(info.FreeGet ? Shop.GetGoldCoinByAD(info.ID) : Shop.GetGoldCoins(info.ID, isFree: false));
    }
}
