namespace Vexa.Game.Lobby;

/// <summary>The last look before a rank of the challenge: what is against the player, and what is in its chest.</summary>
public sealed partial class ChallengeStartView : DialogView
{
    public override bool IsFullScreen => false;

    protected override void OnRegisterEvent() => m_btn_Start.Clicked.Add(static () => GameDataManager.Instance.StartRankChallenge());

    protected override void OnVisible()
    {
        base.OnVisible();
        var challenges = GameDataManager.Instance.ChallengeModule;
        var (chapter, rank) = (challenges.GetFocusChapter(), challenges.GetFocusRank());
        m_text_Title.SetLocalTextFormat("章节 {0}", TextSheet.UI, chapter);
        ShowRow<HandicapWidget, MapEffectCfg>(
            m_tf_BuffGroup, ChallengeModule.GetChpaterEntry(chapter, rank).Select(TableManager.Instance.Config.InMapEffect.Get), static (cell, handicap) => cell.Display(handicap));
        this.ShowRewards(m_tf_ItemGroup, ChallengeModule.GetPropReward(chapter, rank));
        m_go_Taken.Active = challenges.HasCollectReward(chapter, rank);
    }
}
