/*
 * Draws one line of a ranking, either for an entry of the board or for the player himself. Both
 * public methods store whose line it is and hand over to the private Show, which fills the
 * controls; the tap handler later uses the stored id to pick the profile window.
 */
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>Somebody in a ranking; a tap on his face opens his profile.</summary>
public sealed partial class LandscapeRankSubWidget : UIWindowWidget
{
    private int player;

    public void Show(int place, RankPlayerInfo entry, string points)
    {
        player = entry.playerId;
        m_go_MyBg.Active = player == LoginManager.PlayerUid;
        Show(place, entry.playerDesc.head, entry.playerDesc.frame, entry.playerDesc.name, entry.playerDesc.lv, points);
    }

    /// <summary>The player's own place and points, if he has any.</summary>
    public void ShowMe(int place, string? points)
    {
        var me = GameDataManager.Instance.PlayerModule;
        player = LoginManager.PlayerUid;
        // Null points mean that he is not on the board, and a text saying so takes their place.
        Show(place, me.Icon, me.Frame, me.PlayerName, (int)me.Level.Value, points ?? LocalizationMgr.Instance.GetText("未上榜"));
        // Has to follow Show, which has just written the number itself: place 0 would otherwise
        // read "0".
        if (place < 1)
            m_text_rankNum.Text = "–";
    }

    protected override void OnRegisterEvent() => m_btn_PlayerHeadIcon.Clicked.Add(() =>
    {
        // The player's own face opens his full profile, without a request to the rankings.
        if (player == LoginManager.PlayerUid)
            UIManager.Instance.ShowWindow<LandscapeUserInfoView>();
        else
            LandscapeOtherUserInfoView.Open(player);
    });

    private void Show(int place, string head, int frame, string name, int level, string points)
    {
        m_text_rankNum.Text = $"{place}";
        m_btn_PlayerHeadIcon.Node.Get<Image>()!.Sprite = IconMgr.Instance.OfHead(head);
        m_img_PlayerFrameBtn.Sprite = IconMgr.Instance.OfFrame(frame);
        m_text_playerName.Text = name;
        m_text_PlayerLevel.Text = GameUITool.FormatLevel(level);
        m_text_Point.Text = points;
    }
}
