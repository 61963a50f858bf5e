/*
 * Draws one star of a chapter and passes a tap on to the owner's claim callback. ShowStar keeps
 * that callback only while the reward can be claimed, so the handler registered once does nothing
 * at other times. Stars count from 1, the task and reward arrays from 0, hence star - 1.
 */
using Vexa.Game.Battle.Screens;

namespace Vexa.Game.Lobby;

/// <summary>A star of a chapter: what it asks for, and the reward behind it.</summary>
public sealed partial class LandscapeMapStarWidget : UIWindowWidget
{
    private Action? take;

    public void ShowStar(AreaChapterCfg chapter, int star, Action take)
    {
        var chapters = GameDataManager.Instance.AreaChapterModule;
        var (isEarned, isReady) = (chapters.CheckHaveStar(chapter.ID, star), chapters.CheckCanReward(chapter.ID, star));
        this.take = isReady ? take : null;
        m_text_RewardText.Text = TaskText.Of(TableManager.Instance.Config.TbInnerTask[chapter.Task[star - 1]], TaskText.OnPaper);
        m_go_Star.Active = isEarned;
        m_go_Ready.Active = isReady;
        m_btn_Take.Node.Active = isReady;
        m_go_Taken.Active = isEarned && !isReady;
        this.ShowRewards(m_rect_Reward, chapter.ChestPropRewards[star - 1]);
    }

    protected override void OnRegisterEvent() => m_btn_Take.Clicked.Add(() => take?.Invoke());
}
