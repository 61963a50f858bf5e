/*
 * Draws one chapter and answers taps on it: one selects the chapter, the other takes its star
 * rewards. Show stores the chapter's ID, and both handlers work from it, asking the module anew.
 */
namespace Vexa.Game.Lobby;

/// <summary>A chapter in a list: its stars, and how many of their rewards were taken.</summary>
public sealed partial class ChapterSelectItemWidget : UIWindowWidget
{
    private static readonly int[] Stars = [1, 2, 3];

    private int chapterId;

    private static AreaChapterModule Chapters => GameDataManager.Instance.AreaChapterModule;

    public void Show(AreaChapterCfg chapter, bool isSelected)
    {
        chapterId = chapter.ID;
        m_text_Title.SetLocalText(chapter.Title);
        m_go_Select.Active = isSelected;
        m_go_Lock.Active = chapterId > Chapters.GetUnLockChapterId();
        // Star n is child n - 1, so star 3 is child 2; its own first child is what is switched.
        foreach (var star in Stars)
            m_go_Stars.Children[star - 1].Children[0].Active = Chapters.CheckHaveStar(chapterId, star);
        var canTake = Stars.Any(star => Chapters.CheckCanReward(chapterId, star));
        m_text_Reward.SetLocalTextFormat("已领取:{0}/3", TextSheet.Common, Stars.Count(star => Chapters.CheckRewarded(chapterId, star)));
        m_go_Red.Active = canTake;
        m_btn_Reward.Node.Active = Chapters.CheckHaveStar(chapterId, 1);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Select.Clicked.Add(OnSelect);
        m_btn_Reward.Clicked.Add(OnReward);
    }

    private void OnSelect()
    {
        // A chapter is locked if its ID is above the unlocked one, the same test that shows the
        // lock.
        if (chapterId > Chapters.GetUnLockChapterId())
            GameDataManager.ShowMessageTip(MessageTip.DifficultLimit);
        else
            Chapters.SetSelectChapter(chapterId);
    }

    private void OnReward()
    {
        // Count tries all three stars; Any would stop at the first success and leave the other
        // rewards untaken.
        if (Stars.Count(star => Chapters.ChapterStarTaskReward(chapterId, star)) > 0)
            UIManager.Instance.ShowWindow<LandscapePropRewardView>();
        else
            GameDataManager.ShowMessageTip("没有可领取的奖励");
    }
}
