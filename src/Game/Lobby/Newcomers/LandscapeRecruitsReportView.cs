using GameConfig;
using GameConfig.Player;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

/// <summary>A newcomer's first days and first chapters, each with a gift.</summary>
public sealed partial class LandscapeRecruitsReportView : PopupView
{
    private static RecruitsReportModule Report => GameDataManager.Instance.RecruitsReportModule;

    protected override void OnRegisterEvent() => m_btn_close.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        PaintWith(UpdateUI, Report);
        AddUITimer(1, UpdateTime, isLoop: true);
        UpdateTime();
    }

    private static GiftState StateOf(RecruitsChapter gift) =>
        Report.IsRewardChapter(gift.ID) ? GiftState.Taken : RecruitsReportModule.IsPassed(gift) ? GiftState.Ready : GiftState.Ahead;

    private void UpdateUI()
    {
        var rows = TableManager.Instance.Config;
        ShowRow<RecruitsReportItem, RecruitsReport>(m_go_Grid, rows.TbRecruitsReport.DataList, static (cell, day) => cell.InitData(day.ID));
        ShowRow<GiftCellWidget, RecruitsChapter>(m_tf_itemContent, rows.TbRecruitsChapter.DataList, static (cell, gift) => cell.Show(
            gift.ChapterRewards[0], StateOf(gift), LocalizationMgr.Instance.GetTextFormat("章节 {0}", TextSheet.UI, gift.ID), () => LandscapePropRewardView.ShowIf(Report.ClaimChapterRewards(gift))));
    }

    private void UpdateTime() => m_text_time.Text = LocalizationMgr.Instance.GetText("活动剩余时间:", TextSheet.UI)
        + GameUITool.FormatTime((int)(Report.EndTime - ServerTimeMgr.Instance.GetNowTime()).TotalSeconds, isFull: true, isDay: true);
}
