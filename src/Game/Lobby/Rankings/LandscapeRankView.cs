/*
 * Shows four rankings on tabs, one at a time. Choose switches the board, requests it if no places
 * are held, and draws at once with what is there; RequestRankListFinish then draws again when data
 * has come. RefreshUI fills the podium, the list and the player's own line, and drawing the last
 * known row requests more places. currRankType counts from 1, while tabs, Doors and Units count
 * from 0, so each crossing between them adds or takes away 1.
 */
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>Who is best: the first three stand on their steps, all others in a list, and the player below it.</summary>
public sealed partial class LandscapeRankView : UIWindow
{
    private const int OnPodium = 3;
    private const int Power = 1;
    private const int Season = 2;

    /// <summary>
    /// Indexed by tab, in the order of the children of m_go_Tabs; the lock marks and OnToggleChange
    /// both rely on that order.
    /// </summary>
    private static readonly FunctionType[] Doors = [FunctionType.Rank1, FunctionType.Rank2, FunctionType.Rank3, FunctionType.Rank4];

    /// <summary>What points are called on each board.</summary>
    private static readonly string[] Units = ["{0}分", "{0}点", "{0}层", "{0}层"];

    /// <summary>
    /// Filled in OnCreate, index 0 being the first place; ShowOnPodium needs it, so it must be set
    /// before Choose draws.
    /// </summary>
    private (Node Content, HeroStand Stand, Label Name, Label Points, Button Button)[] podium = [];
    private int currRankType = Power;

    /// <summary>How many places were known when more were asked for: once, or a back end that is away would be asked without end.</summary>
    private int asked;

    public override string UIPath => "Lobby/View/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    private static RankModule Rankings => GameDataManager.Instance.RankModule;

    private RankBoard Board => Rankings.GetRankData(currRankType);

    /// <summary>Power and the points of the season are known better here than on the board.</summary>
    private int? MyPoints => currRankType switch
    {
        Power when Board.Me is not null => AttributeBridgeManager.Instance.FightValue,
        Season => GameDataManager.Instance.SeasonModule.seasonData.point,
        _ => Board.Me?.source,
    };

    protected override void OnRegisterEvent()
    {
        m_btn_back.Clicked.Add(Close);
        // The board is read at the tap, so the rewards are those of the tab then open.
        m_btn_RankReward.Clicked.Add(() => UIManager.Instance.ShowWindow<LandscapeRankRewardView>(prizes => prizes.SetRankType(currRankType)));
        this.OnTab(m_go_Tabs, OnToggleChange);
        AddUIEvent(LobbyEventDefine.RequestRankListFinish, () => RefreshUI(fromStart: false));
        AddUIEvent(ModuleEvent.NextDayTrigger, () => RefreshUI(fromStart: false));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        podium =
        [
            (m_go_Num1Force, m_go_Role1.Get<HeroStand>()!, m_text_name1, m_text_point1, m_btn_Num1),
            (m_go_Num2Force, m_go_Role2.Get<HeroStand>()!, m_text_name2, m_text_point2, m_btn_Num2),
            (m_go_Num3Force, m_go_Role3.Get<HeroStand>()!, m_text_name3, m_text_point3, m_btn_Num3),
        ];
        for (var place = 0; place < OnPodium; place++)
        {
            // A for loop has one variable for all its rounds. Without this copy each button would
            // look up index 3, where the loop ended.
            var step = place;
            podium[place].Button.Clicked.Add(() => LandscapeOtherUserInfoView.Open(Board.Places[step].playerId));
        }
        for (var board = 0; board < Doors.Length; board++)
            m_go_Tabs.Children[board].Find("Lock")!.Active = !FunctionUnlockMgr.Instance.IsAction(Doors[board]);
        var timer = m_text_left_time.Get<UITimerChange>()!;
        timer.timeFormat = LocalizationMgr.Instance.GetText("奖励发放时间: {0}天{1}时{2}分");
        timer.Follow(ServerTimeMgr.Instance.GetWeekLeftTime);
        // Comes before Choose, which requests a board only when it holds no places.
        Rankings.ForgetBoards();
        Choose(Power);
    }

    private void OnToggleChange(int tab)
    {
        if (FunctionUnlockMgr.Instance.IsAction(Doors[tab]))
        {
            Choose(tab + 1);
            return;
        }
        GameDataManager.ShowMessageTip(FunctionUnlockMgr.Instance.GetCantLockMsg(Doors[tab]));
        // The board has not changed, so the selection goes back to its tab: board 2 is tab 1.
        m_go_Tabs.Children[currRankType - 1].Get<Toggle>()!.IsOn = true;
    }

    private void Choose(int rankType)
    {
        (currRankType, asked) = (rankType, 0);
        if (Board.Places.Count == 0)
            Rankings.RequestRankDt(rankType);
        RefreshUI(fromStart: true);
    }

    private void RefreshUI(bool fromStart)
    {
        for (var place = 0; place < OnPodium; place++)
            ShowOnPodium(place);
        // The index starts from 0 after the skip, so the first row here is 0 + 3 + 1 = place 4.
        // With three places or fewer the list is empty.
        var others = Board.Places.Skip(OnPodium).Select(static (player, place) => (Place: place + OnPodium + 1, Player: player)).ToArray();
        ShowList<LandscapeRankSubWidget, (int Place, RankPlayerInfo Player)>(m_list_Rank, others, (row, entry) =>
        {
            row.Show(entry.Place, entry.Player, GetRanSouceStr(entry.Player.source));
            // Only the last known place asks for more. With 50 places, row 50 sets asked to 50 and
            // sends a request; drawn again with still 50 it stays quiet, and with 100 known, row
            // 100 asks anew.
            if (entry.Place != Board.Places.Count || entry.Place == asked)
                return;
            asked = entry.Place;
            Rankings.RequestRankDt(currRankType);
        }, fromStart);
        WidgetOn<LandscapeRankSubWidget>(m_go_MyRankInfo).ShowMe(Board.MeIndex, MyPoints is { } mine ? GetRanSouceStr(mine) : null);
    }

    private void ShowOnPodium(int place)
    {
        var (content, stand, name, points, _) = podium[place];
        content.Active = place < Board.Places.Count;
        if (!content.Active)
            return;
        // Keeps the board of this request, to be compared with the current one when the answer
        // comes.
        var (player, board) = (Board.Places[place], currRankType);
        name.Text = player.playerDesc.name;
        points.Text = GetRanSouceStr(player.source);
        // Hidden until the answer comes, or the hero of whoever stood here before would be seen
        // under the new name.
        stand.Node.Active = false;
        Rankings.RequestOtherPlayerDt(player.playerId, records =>
        {
            // By now the window may be gone, or show another board.
            if (records is null || IsDestroyed || board != currRankType)
                return;
            stand.Node.Active = true;
            stand.ShowSkin(records.Hero.CurrentSkinId, records.Weapon);
        });
    }

    private string GetRanSouceStr(int points) => LocalizationMgr.Instance.GetTextFormat(Units[currRankType - 1], TextSheet.Common, $"{points:N0}");
}
