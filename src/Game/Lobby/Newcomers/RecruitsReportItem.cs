/*
 * Shows one day of the newcomer's report. InitData picks the controls from the day's ClaimState,
 * and both the plain and the advert button end in Claim, which passes the rewards to the reward
 * window. The countdown runs on a one-second timer.
 */
using ClaimState = Vexa.Game.Player.RecruitsReportModule.ClaimState;

namespace Vexa.Game.Lobby;

/// <summary>A newcomer's day: its gift, and the same once more for an advert.</summary>
public sealed partial class RecruitsReportItem : UIWindowWidget
{
    /// <summary>
    /// Set by InitData and read only at the click, so a cell filled anew claims for its present
    /// day.
    /// </summary>
    private int id;

    private static RecruitsReportModule Report => GameDataManager.Instance.RecruitsReportModule;

    public void InitData(int day)
    {
        id = day;
        // Days count from 0 in the table, so ID 0 is shown as day 1.
        m_text_day.SetLocalTextFormat("第{0}天", TextSheet.UI, day + 1);
        this.ShowRewards(m_tf_itemContent, SettlePropInfo.Of(RecruitsReportModule.GetRewardsById(day)));
        var state = Report.GetStateById(day);
        m_btn_claim.Node.Active = m_tf_bg.Active = state == ClaimState.Claim;
        m_btn_adclaim.Node.Active = state == ClaimState.ADClaim;
        m_text_time.Node.Active = state == ClaimState.Time;
        m_go_lock.Active = state == ClaimState.Lock;
        m_tf_claimed.Active = state == ClaimState.Claimed;
        UpdateTime();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_claim.Clicked.Add(() =>
        {
            // Asked again at the click, as the state may have changed since the cell was painted.
            if (Report.GetStateById(id) == ClaimState.Claim)
                Claim();
        });
        m_btn_adclaim.Get<AdsButton>()!.AddRewardAction(Claim);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        AddUITimer(1, UpdateTime, isLoop: true);
    }

    private void Claim() => LandscapePropRewardView.ShowIf(Report.ClaimRewards(id));

    private void UpdateTime() => m_text_time.Text = GameUITool.FormatTime((int)ServerTimeMgr.Instance.GetDayLeftTime().TotalSeconds, isFull: true);
}
