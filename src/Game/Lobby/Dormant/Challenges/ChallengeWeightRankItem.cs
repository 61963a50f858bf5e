/*
 * Shows one rank of a chapter and decides what a tap on it does. SetData keeps chapter and rank
 * and paints the cell; OnItemClick works from the same two fields but asks the module anew, so it
 * goes by the progress at the time of the tap.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Lobby;

/// <summary>A rank of a chapter's challenge: to be fought, or its chest to be taken.</summary>
public sealed partial class ChallengeWeightRankItem : UIWindowWidget
{
    private static readonly Colour HightColor = Colour.White, MaskColor = Colour.Parse("#8A80B0");

    private int chapter;
    private int rank;

    private static ChallengeModule Challenges => GameDataManager.Instance.ChallengeModule;

    /// <summary>
    /// How many ranks are passed, and so also the index of the next one to fight. Chapters count
    /// from 1, the list from 0.
    /// </summary>
    private int Passed => Challenges.GetChapterInfoList()[chapter - 1].CurRank;

    private bool HasChest => rank < Passed && !Challenges.HasCollectReward(chapter, rank);

    public void SetData(int chapter, int rank)
    {
        (this.chapter, this.rank) = (chapter, rank);
        m_img_Icon.Sprite = IconMgr.Instance.Chapter.Get(ChallengeModule.RowOf(chapter).SourceID);
        m_img_Icon.Colour = rank == Passed ? HightColor : MaskColor;
        for (var star = 0; star < m_go_Stars.Children.Count; star++)
            m_go_Stars.Children[star].Active = star <= rank;
        // With one rank passed, rank 0 shows its chest or the collected mark, rank 1 is bright,
        // and rank 2 is locked.
        m_go_Lock.Active = rank > Passed;
        m_go_Chest.Active = HasChest;
        m_go_Collected.Active = rank < Passed && !HasChest;
    }

    protected override void OnRegisterEvent() => m_btn_Rank.Clicked.Add(OnItemClick);

    private void OnItemClick()
    {
        if (rank > Passed)
        {
            GameDataManager.ShowMessageTip(MessageTip.ChallengeRankLimit);
            return;
        }
        // A waiting chest comes before the fight; once it is taken, a tap on a passed rank leads
        // to the fight again.
        if (HasChest)
        {
            LandscapePropRewardView.ShowIf(Challenges.GetChapterReward(chapter, rank));
            return;
        }
        // Has to come before the window opens, because ChallengeStartView reads the focus when it
        // becomes visible.
        Challenges.SetFocusChapter(chapter, rank);
        UIManager.Instance.ShowWindow<ChallengeStartView>();
    }
}
