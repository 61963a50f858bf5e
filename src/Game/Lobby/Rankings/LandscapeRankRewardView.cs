/*
 * Lists the weekly and first-to-reach rewards of one board on two tabs. The caller names the board
 * through SetRankType, which draws both lists; later events draw them again for the same board.
 * OnCreate requests the first-place holders and starts two countdowns.
 */
namespace Vexa.Game.Lobby;

/// <summary>What a board has to give: to its places each week, and to whoever gets somewhere first.</summary>
public sealed partial class LandscapeRankRewardView : DialogView
{
    private int rankType;

    public void SetRankType(int rankType)
    {
        this.rankType = rankType;
        RefreshUI();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        this.ShowTabs(m_go_Tabs, m_go_Places, m_go_Firsts);
        AddUIEvent(LobbyEventDefine.RequestRankListFinish, RefreshUI);
        AddUIEvent(ModuleEvent.NextDayTrigger, RefreshUI);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        GameDataManager.Instance.RankModule.RequestGetFirstRewardRankDt();
        CountDown(m_text_PayTime.Get<UITimerChange>()!, "奖励发放时间: {0}天{1}时{2}分");
        CountDown(m_text_RefreshTime.Get<UITimerChange>()!, "刷新时间还剩: {0}天{1}时{2}分");
    }

    /// <summary>
    /// Both labels follow the same weekly time and differ only in their wording, whose three places
    /// take days, hours and minutes.
    /// </summary>
    private static void CountDown(UITimerChange timer, string format)
    {
        timer.timeFormat = LocalizationMgr.Instance.GetText(format);
        timer.Follow(ServerTimeMgr.Instance.GetWeekLeftTime);
    }

    private void RefreshUI()
    {
        var tables = TableManager.Instance.Config;
        // Both lists keep only rows of the chosen board. The closing false is the argument that
        // LandscapeRankView sets to true when it changes boards.
        ShowList<LandscapeRankRewardItemWidget, RankCfg>(m_list_Places, [.. tables.TbRank.DataList.Where(row => row.RankType == rankType)], static (row, cfg) => row.OnEnter(cfg), false);
        ShowList<LandscapeRankFirstRewardItemWidget, RankFirstRewardCfg>(
            m_list_Firsts, [.. tables.TbRankFirstReward.DataList.Where(row => row.RankType == rankType)], static (row, cfg) => row.OnEnter(cfg), false);
    }
}
