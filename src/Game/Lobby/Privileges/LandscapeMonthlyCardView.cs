/*
 * Shows the three privilege cards through PrivilegeCardWidget and, beside them, the gift for
 * owning both monthly cards and the daily gift for an advert. The lists of rewards are fixed and
 * drawn once; Paint draws what can change and is tied to the card module, so claims and purchases
 * don't repaint by themselves.
 */
using MonthlyCardState = Vexa.Game.Player.MonthlyCardModule.MonthlyCardState;
using MonthlyCardType = Vexa.Game.Player.MonthlyCardModule.MonthlyCardType;

namespace Vexa.Game.Lobby;

/// <summary>The three cards side by side, and two gifts: one for everybody every day, one for whoever has both monthly cards.</summary>
public partial class LandscapeMonthlyCardView : UIWindow
{
    /// <summary>
    /// Settled when the window becomes visible and then left alone: after a claim the gift stays in
    /// view with its claimed mark, and it is gone the next time the window appears.
    /// </summary>
    private bool showsBoth;

    public override string UIPath => "Lobby/View/";

    public override MaskType GetModalType() => MaskType.NoneType;

    private static MonthlyCardModule Cards => GameDataManager.Instance.MonthlyCardModule;

    /// <summary>
    /// Every state except UnBuy counts as owning the card, so one in the Renew state counts too.
    /// </summary>
    private static bool HasBoth => Cards.GetMonthlyCardState(MonthlyCardType.Norm) != MonthlyCardState.UnBuy
        && Cards.GetMonthlyCardState(MonthlyCardType.Height) != MonthlyCardState.UnBuy;

    protected override void OnRegisterEvent()
    {
        m_btn_back.Clicked.Add(Close);
        m_btn_TwoCardClaim.Clicked.Add(static () => LandscapePropRewardView.ShowIf(Cards.GetTwoReward()));
        m_btn_DailyClaim.Get<AdsButton>()!.AddRewardAction(static () => LandscapePropRewardView.ShowIf(Cards.GetDailyReward()));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        this.ShowRewards(m_tf_TwoCardItemRoot, MonthlyCardModule.TwoCardRewards);
        this.ShowRewards(m_tf_DailyItemRoot, MonthlyCardModule.DailyRewards);
        PaintWith(Paint, Cards);
    }

    protected override void OnVisible()
    {
        base.OnVisible();
        showsBoth = !Cards.IsTwoRewardClaimed;
        // Needed here as well, because Paint reads showsBoth, which has only now been set.
        Paint();
    }

    private void Paint()
    {
        WidgetOn<PrivilegeCardWidget>(m_go_card).Show(MonthlyCardType.Norm);
        WidgetOn<PrivilegeCardWidget>(m_go_card_1).Show(MonthlyCardType.Height);
        WidgetOn<PrivilegeCardWidget>(m_go_card_2).Show(MonthlyCardType.Pro);
        m_go_card_Both.Active = showsBoth;
        m_btn_TwoCardClaim.Node.Active = !Cards.IsTwoRewardClaimed;
        m_tf_TwoCardClaimed.Active = Cards.IsTwoRewardClaimed;
        // Without both cards the button stays visible but can't be pressed, so the player sees
        // what he would get.
        m_btn_TwoCardClaim.SetButtonInteractable(HasBoth);
        m_btn_DailyClaim.Node.Active = Cards.CanGetDailyReward();
        // The opposite of the line before: either the button or the claimed mark is seen.
        m_tf_DailyClaimed.Active = !Cards.CanGetDailyReward();
    }
}
