/*
 * Opens the chapter gift window on a click and shows how many days are left to fetch the gifts. A
 * one-second timer keeps the days current, while the red dot is set on creation and again whenever
 * the report's state event comes.
 */
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>The way to the gifts for the first chapters, as long as there are any.</summary>
public sealed partial class ChapterRewardWidget : UIWindowWidget
{
    private static RecruitsReportModule Report => GameDataManager.Instance.RecruitsReportModule;

    protected override void OnRegisterEvent()
    {
        Node.Get<Button>()!.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeLimitChapterRewardView>());
        AddUIEvent(LobbyEventDefine.RecruitReportStateChangeEvent, ShowRed);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        ShowTime();
        AddUITimer(1, ShowTime, isLoop: true);
        ShowRed();
    }

    /// <summary>
    /// Days drops the fraction: 1 day and 23 hours shows 1, the last 24 hours show 0, and Math.Max
    /// keeps it at 0 once EndTime has passed.
    /// </summary>
    private void ShowTime() =>
        m_text_time.SetLocalTextFormat("剩余时间:{0}天", TextSheet.UI, Math.Max(0, (Report.EndTime - ServerTimeMgr.Instance.GetNowTime()).Days));

    private void ShowRed() => m_tf_red.Active = Report.IsHaveChapterReward();
}
