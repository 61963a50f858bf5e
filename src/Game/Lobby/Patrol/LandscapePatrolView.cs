/*
 * Shows how long the patrol has lasted, what it has found so far and what an hour brings. Refresh
 * reads the patrol's data and paints everything; after that a one-second timer moves the clock and
 * the sack, and the finds are worked out again only when another interval is over. Receiving
 * collects the finds, repaints and opens the reward window.
 */
namespace Vexa.Game.Lobby;

/// <summary>The hero on his rounds, and the sack that fills meanwhile.</summary>
public partial class LandscapePatrolView : DialogView
{
    /// <summary>
    /// Scale of the sack at the start of a patrol; it grows to 1 at the longest time.
    /// </summary>
    private const float EmptySack = 0.6f;

    /// <summary>
    /// Refresh fills this, and Seconds, Intervals and ShowTime count from it, so it must be set
    /// before the timer first runs.
    /// </summary>
    private PatrolViewInfo info;
    /// <summary>
    /// The value of Intervals when the finds were last drawn.
    /// </summary>
    private int intervalsShown;

    private static ShopModuleRewardGet Patrol => GameDataManager.Instance.ShopModule.RewardGetPart;

    private int Seconds => (int)(ServerTimeMgr.Instance.GetNowTime() - info.StartTime).TotalSeconds;

    /// <summary>After each of these the sack is looked into again.</summary>
    private int Intervals => Seconds / (Math.Max(1, info.RefreshInterval) * 60);

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        m_btn_Fast.Clicked.Add(static () => UIManager.Instance.ShowWindow<PatrolFastView>());
        m_btn_Receive.Clicked.Add(OnReceive);
        // An unlock while the window is open can bring up the button for the fast patrol.
        AddUIEvent(LobbyEventDefine.FunctionUnlockEvent, _ => Refresh());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_go_Hero.Get<HeroStand>()!.ShowHero(GameDataManager.Instance.HeroModule.GetCurrentHeroInfo().ID, animation: "move");
        RedotMgr.Instance.CreatRedPoint(this, m_btn_Fast.Node, RedotMgr.RedPathType.PatrolClaimBtn);
        PaintWith(Refresh, GameDataManager.Instance.MonthlyCardModule);
        AddUITimer(1, OnSecond, isLoop: true);
    }

    private void Refresh()
    {
        info = Patrol.GetPatrolViewInfo();
        Patrol.UpdateRedState();
        m_btn_Fast.Node.Active = FunctionUnlockMgr.Instance.IsAction(FunctionUnlockMgr.FunctionType.FastPatrol);
        // PatrolMaxTime is in minutes, and the division drops a part of an hour: 480 gives 8, 510
        // gives 8 too.
        m_text_PatrolMaxTime_Desc.SetLocalTextFormat("最长游猎时间{0}小时", TextSheet.UI, info.PatrolMaxTime / 60);
        var hour = LocalizationMgr.Instance.GetText("时", TextSheet.UI);
        // With what the player's cards add.
        var finds = ShopModuleRewardGet.CalPatrolReward(minutes: 60, info.StartTime);
        m_text_GoldCoin_CountHour.Text = $"{GameUITool.GetSimpleNumber(finds.GetValueOrDefault((int)PropDefine.GoldCoin))}/{hour}";
        m_text_Exp_CountHour.Text = $"{GameUITool.GetSimpleNumber(finds.GetValueOrDefault((int)PropDefine.Exp))}/{hour}";
        ShowTime();
        ShowFinds();
    }

    private void OnSecond()
    {
        ShowTime();
        // With a RefreshInterval of 5 minutes, 299 seconds give 0 and 300 give 1, and the finds
        // are drawn again at that point. An interval below 1 counts as one minute.
        if (Intervals != intervalsShown)
            ShowFinds();
    }

    /// <summary>The longer he walks, the fuller the sack.</summary>
    private void ShowTime()
    {
        // With a PatrolMaxTime of 480, most is 28800 seconds; after 14400 the share is 0.5 and the
        // sack's scale is 0.8. Beyond the longest time both the share and the clock stand still.
        var (seconds, most) = (Seconds, info.PatrolMaxTime * 60);
        var share = Math.Clamp((float)seconds / most, 0, 1);
        m_text_PatrolTime.Text = GameUITool.FormatTime(Math.Min(seconds, most), isFull: true);
        m_img_Fill.FillAmount = share;
        m_tf_Sack.Scale = new Vector2(float.Lerp(EmptySack, 1, share));
        m_btn_Receive.SetButtonInteractable(Patrol.CanCollect);
    }

    private void ShowFinds()
    {
        intervalsShown = Intervals;
        var finds = Patrol.CalPatrolReward();
        this.ShowRewards(m_tf_GetItem, finds.Select(static find => new SettlePropInfo(find.Key, find.Value)));
        m_text_NoItem.Node.Active = finds.Count == 0;
    }

    private void OnReceive()
    {
        Patrol.GetPatrolReward();
        // Comes after the collecting, so that the clock, the sack and the finds are painted from
        // the patrol's new state.
        Refresh();
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
    }
}
