using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>The season in the lobby: its number, the next tier, and how long it still goes on.</summary>
public sealed partial class SeasonWidget : UIWindowWidget
{
    private const float SecondsToFill = 1;
    private const float LeastFill = 0.001f;

    private static SeasonModule Season => GameDataManager.Instance.SeasonModule;

    /// <summary>The tiers between which so many points lie, and how far the bar is filled.</summary>
    public static (int Before, int Next, float Fill) GetProgress(int points, IEnumerable<int> tiers)
    {
        var before = 0;
        foreach (var next in tiers)
        {
            if (next > points)
                return (before, next, before == next ? 1 : Math.Max(LeastFill, (float)before / next));
            before = next;
        }
        return (0, 0, 1);
    }

    /// <summary>The time until the season ends, in words.</summary>
    internal static string GetLeftTime() => GameUITool.FormatTime2(
        (int)Math.Max(0, (Season.GetSteps().LastOrDefault(static step => step.EndTime > 0)?.EndTime ?? 0) - ServerTimeMgr.Instance.GetNowTimeStamp()), day: true, hour: true, minute: true, second: true);

    protected override void OnRegisterEvent()
    {
        Node.Get<Button>()!.Clicked.Add(static () => Enter<LandscapeSeasonView>());
        m_btn_SeasonRankBtn.Clicked.Add(static () => Enter<LandscapeRankView>());
        AddUIEvent(LobbyEventDefine.SeasonDataChange, RefreshUI);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        RefreshUI();
        AddUITimer(1, OnTimerCall, isLoop: true);
    }

    private static void Enter<TWindow>() where TWindow : UIWindow, new()
    {
        if (FunctionUnlockMgr.Instance.IsUnlocked(FunctionType.Season))
            UIManager.Instance.ShowWindow<TWindow>();
        else
            GameDataManager.ShowMessageTip(FunctionUnlockMgr.Instance.GetCantLockMsg(FunctionType.Season));
    }

    private void RefreshUI()
    {
        var (before, next, fill) = GetProgress(Season.seasonData.point, Season.GetSteps().Select(static step => step.Points));
        m_tf_red.Active = Season.HasReward();
        m_go_Lock.Active = !FunctionUnlockMgr.Instance.IsUnlocked(FunctionType.Season);
        m_text_SeasonName.SetLocalTextFormat("<size=64>S{0}</size>赛季挑战赛", TextSheet.UI, Season.seasonData.idx);
        // Above the last tier there is none to go for.
        m_text_SeasonProgress.Text = next > 0 ? $"{before}/{next}" : $"{Season.seasonData.point}";
        // Nobody sees it grow while its drawer is shut.
        if (Node.IsActiveInTree)
            m_img_PointBar.Get<UIImageSliderChange>()!.StartFillChange(fill, SecondsToFill);
        else
            m_img_PointBar.FillAmount = fill;
        OnTimerCall();
    }

    private void OnTimerCall() => m_text_SeasonTime.Text = GetLeftTime();
}
