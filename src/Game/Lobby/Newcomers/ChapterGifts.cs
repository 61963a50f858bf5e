/*
 * Fills a row with the newcomer gifts, one cell per table row, and tells how long they last. Each
 * cell shows only the first reward of its gift, so every gift needs at least one. Claiming happens
 * at the tap, and its result goes straight to the reward window.
 */
using GameConfig.Player;

namespace Vexa.Game.Lobby;

/// <summary>What a newcomer gets for his first chapters, wherever it is shown.</summary>
internal static class ChapterGifts
{
    private static RecruitsReportModule Report => GameDataManager.Instance.RecruitsReportModule;

    public static void Show(UIWindow window, Node row) => window.ShowRow<GiftCellWidget, RecruitsChapter>(row, TableManager.Instance.Config.TbRecruitsChapter.DataList, static (cell, gift) => cell.Show(
        gift.ChapterRewards[0], StateOf(gift), LocalizationMgr.Instance.GetTextFormat("章节 {0}", TextSheet.UI, gift.ID), () => LandscapePropRewardView.ShowIf(Report.ClaimChapterRewards(gift))));

    public static string TimeLeft() => GameUITool.GetEventTime(Report.EndTime - ServerTimeMgr.Instance.GetNowTime());

    /// <summary>
    /// Taken is asked first, because a chapter whose gift was claimed may count as passed too and
    /// would otherwise show as ready again.
    /// </summary>
    private static GiftState StateOf(RecruitsChapter gift) =>
        Report.IsRewardChapter(gift.ID) ? GiftState.Taken : RecruitsReportModule.IsPassed(gift) ? GiftState.Ready : GiftState.Ahead;
}
