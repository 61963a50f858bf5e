/*
 * Shows one first-to-reach reward, its holder and whether the player can collect it. OnEnter
 * stores the row and RefreshUI draws it from RankModule; a tap on the button requests the reward
 * and draws again, so the button gives way to the collected mark once the module counts it as
 * taken.
 */
namespace Vexa.Game.Lobby;

/// <summary>A mark on a board, who was the first to reach it, and what the player gets for it.</summary>
public sealed partial class LandscapeRankFirstRewardItemWidget : UIWindowWidget
{
    private RankFirstRewardCfg cfg = new();

    private static RankModule Rankings => GameDataManager.Instance.RankModule;

    public void OnEnter(RankFirstRewardCfg cfg)
    {
        this.cfg = cfg;
        RefreshUI();
    }

    protected override void OnRegisterEvent() => m_btn_GetReward.Clicked.Add(() =>
    {
        var isTaken = Rankings.ReqestGetFirstReward(cfg.Source, cfg.RankType);
        LandscapePropRewardView.ShowIf(isTaken);
        RefreshUI();
    });

    private void RefreshUI()
    {
        m_text_Title.SetLocalText(cfg.Title);
        this.ShowRewards(m_tf_itemContent, cfg.Reward);
        var first = Rankings.GetfirstRankDt(cfg.Source, cfg.RankType);
        // With no holder this compares null with a number and gives false, so isMe also guarantees
        // that first is set below.
        var isMe = first?.playerId == LoginManager.PlayerUid;
        // Just one of these three is active: nobody yet, somebody else, or the player.
        m_go_NoPlayer.Active = first is null;
        m_go_NoCanGet.Active = first is not null && !isMe;
        m_go_Me.Active = isMe;
        if (isMe)
        {
            m_img_Head.Sprite = IconMgr.Instance.OfHead(first!.playerDesc.head);
            m_img_PlayerFrameBtn.Sprite = IconMgr.Instance.OfFrame(first.playerDesc.frame);
            m_text_playerName.Text = first.playerDesc.name;
            m_text_PlayerLevel.Text = GameUITool.FormatLevel(first.playerDesc.lv);
        }
        var isTaken = Rankings.IsRewarded(cfg.Source, cfg.RankType);
        m_btn_GetReward.Node.Active = isMe && !isTaken;
        m_go_GetedReward.Active = isMe && isTaken;
    }
}
