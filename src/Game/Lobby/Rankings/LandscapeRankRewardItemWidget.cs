namespace Vexa.Game.Lobby;

/// <summary>Some places of a board and what they get each week.</summary>
public sealed partial class LandscapeRankRewardItemWidget : UIWindowWidget
{
    public void OnEnter(RankCfg cfg)
    {
        m_text_Rank.Text = cfg.RankTitle;
        foreach (var medal in m_go_Medals.Children)
            medal.Active = medal.Name == cfg.RankTitle;
        this.ShowRewards(m_tf_itemContent2, cfg.Reward);
    }
}
