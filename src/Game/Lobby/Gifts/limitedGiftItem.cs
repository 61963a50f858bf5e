using Vexa.Game.Flow;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

/// <summary>A gift with its clock: for an advert, or for money.</summary>
public sealed partial class limitedGiftItem : UIWindowWidget
{
    private const int ForMoney = 2;

    private LimitedTimeGiftViewItem _item;

    private static LimitedTimeGiftModule Gifts => GameDataManager.Instance.LimitedTimeGiftModule;

    public void Init(LimitedTimeGiftViewItem item)
    {
        _item = item;
        m_text_DescTitle.SetLocalText(item.Gift.Title, TextSheet.UI);
        this.ShowRewards(m_tf_Rewards, SettlePropInfo.Of(item.Gift.Reward));
        m_btn_buy.Node.Active = item.Gift.Type == ForMoney;
        m_btn_AdClaim.Node.Active = item.Gift.Type != ForMoney;
        m_btn_buy.Get<ProductButton>()!.SetProductId(item.Gift.ShopId);
        UpdateTime();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_AdClaim.Get<AdsButton>()!.AddRewardAction(() => LandscapePropRewardView.ShowIf(Gifts.ClaimReward(_item.TriggerId)));
        // The gift is the player's by now.
        m_btn_buy.Get<ProductButton>()!.SetRewardAction(static () => LandscapePropRewardView.ShowIf(true));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        AddUITimer(1, UpdateTime, isLoop: true);
    }

    private void UpdateTime() =>
        m_text_overTime.Text = GameUITool.FormatTime((int)(_item.EndTime - ServerTimeMgr.Instance.GetNowTime()).TotalSeconds, isFull: true, isDay: true);
}
