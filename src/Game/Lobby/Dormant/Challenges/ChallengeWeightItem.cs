/*
 * Shows one chapter of the challenge list, either open with a cell for each rank, or locked with
 * the chapter to be passed. SetData switches both groups on each call, so a row can change from
 * one state to the other.
 */
namespace Vexa.Game.Lobby;

/// <summary>A chapter with its three ranks, or what opens it.</summary>
public sealed partial class ChallengeWeightItem : UIWindowWidget
{
    public void SetData(int chapter)
    {
        // Chapters count from 1: with 4 infos, chapter 4 is open and chapter 5 is locked.
        var isOpen = chapter <= GameDataManager.Instance.ChallengeModule.GetChapterInfoList().Count;
        m_go_RankGroup.Active = isOpen;
        m_go_Lock.Active = !isOpen;
        if (!isOpen)
        {
            m_text_Title.SetLocalTextFormat("通关第{0}章解锁", TextSheet.UI, chapter);
            return;
        }
        m_text_Title.Text = $"{chapter}. {LocalizationMgr.Instance.GetText(TableManager.Instance.Config.TbChapterMain[chapter].Title)}";
        for (var rank = 0; rank < m_go_RankGroup.Children.Count; rank++)
            WidgetOn<ChallengeWeightRankItem>(m_go_RankGroup.Children[rank]).SetData(chapter, rank);
    }
}
