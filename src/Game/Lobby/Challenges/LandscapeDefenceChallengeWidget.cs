/*
 * Paints one challenge row as a poster and opens what its start button leads to. OnEnter keeps the
 * row, which the button, the timer's callback and TriesLeft read later. It calls ShowLock before
 * ShowTries and the final lines, because these ask whether the lock mask is up. Coins, Daily and
 * Defence are ids with branches of their own; for ids above BeforeTowers, the id less that number
 * is the tower's type, which the tower windows take too.
 */
using GameConfig.Chapter;
using Vexa.Engine.Drawing;

namespace Vexa.Game.Lobby;

/// <summary>A challenge's poster. The id of its row is the mode.</summary>
public sealed partial class LandscapeDefenceChallengeWidget : UIWindowWidget
{
    private const int Coins = 100101;
    private const int Daily = 100102;
    private const int Defence = 100103;

    /// <summary>The towers follow in their order; the last two belong to bosses.</summary>
    internal const int BeforeTowers = 200100;
    private const int LastTower = 200102;

    /// <summary>
    /// An empty row until OnEnter brings the real one, so that handlers never meet null.
    /// </summary>
    private ActivityChallenge activityChallengeCfg = new();

    private static GameDataManager Player => GameDataManager.Instance;

    /// <summary>
    /// The row holds the allowance and the info the tries used: 3 allowed and 1 used leave 2, while
    /// 4 used still give 0.
    /// </summary>
    private int TriesLeft =>
        Math.Max(0, activityChallengeCfg.ChallengeTimes - Player.ChallengeModule.GetActivityChallengeInfo(activityChallengeCfg.ID).ChallengeTimes);

    public void OnEnter(ActivityChallenge row)
    {
        activityChallengeCfg = row;
        m_text_Title.SetLocalText(row.Title);
        m_text_get_desc.SetLocalText(row.GetDesc);
        m_go_BgParent.ShowOnly($"{row.Bg}");
        m_go_BannerBg.ShowOnly($"{row.Banner}");
        m_img_Image.Colour = Colour.Parse(row.BgColor).WithAlpha(0.75f);
        m_btn_start.Node.Active = row.MapID > 0;
        m_go_Comingsoom.Active = row.MapID < 1;
        m_go_Mark.Active = row.ID == Daily;
        // For the rows below the towers this type is negative, as 100101 - 200100 = -99999; 200102
        // gives 2.
        m_go_redot.Active = Player.EndlessChallengeModule.GetWaitingChest(row.ID - BeforeTowers) > 0;
        m_btn_rankBtn.Node.Active = row.HaveRank;
        ShowLock(row.UnlockId);
        ShowTries(row);
        if (row.ID == Defence)
            ShowDefence();
        else
            ShowTower(row.ID - BeforeTowers);
        // Only the picture shines through a lock.
        var isOpen = !m_go_LockMask.Active;
        // With &= a lock can only hide: a start button switched off for want of a map stays off
        // when the row is open.
        m_btn_start.Node.Active &= isOpen;
        m_text_floor.Node.Active &= isOpen;
        m_text_get_desc.Node.Active = m_rect_reward_root.Active = isOpen;
    }

    protected override void OnRegisterEvent()
    {
        m_btn_start.Clicked.Add(Begin);
        m_btn_rankBtn.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeRankView>());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        RedotMgr.Instance.CreatRedPoint(this, m_go_Mark, RedotMgr.RedPathType.DaliyChallenge);
        // The field is read when the countdown ends, so the tries are painted for the row shown
        // then, not for the empty one of creation.
        m_text_time.Get<UITimerChange>()!.OnTimerComplete.Add(() => ShowTries(activityChallengeCfg));
    }

    private void ShowLock(int door)
    {
        m_go_LockMask.Active = !FunctionUnlockMgr.Instance.IsAction((FunctionUnlockMgr.FunctionType)door);
        m_text_unlcokInfo.Text = FunctionUnlockMgr.Instance.GetCantLockMsg((FunctionUnlockMgr.FunctionType)door);
    }

    private void ShowTries(ActivityChallenge row)
    {
        m_text_remaining_times.Node.Active = row.ID == Coins && !m_go_LockMask.Active;
        m_text_remaining_times.SetLocalTextFormat("今日剩余挑战次数:{0}", TextSheet.UI, TriesLeft);
        var wait = Player.DaliyChallengeModule.GetWaitTime(Player.DaliyChallengeModule.HighestOpen);
        m_text_time.Node.Active = row.ID == Daily && wait > 0;
        if (row.ID == Daily)
            Player.DaliyChallengeModule.UpdateValue();
        var timer = m_text_time.Get<UITimerChange>()!;
        timer.timeFormat = LocalizationMgr.Instance.GetText("刷新倒计时：{0}:{1}:{2}", TextSheet.UI);
        timer.Follow(static () => TimeSpan.FromSeconds(Player.DaliyChallengeModule.GetWaitTime(Player.DaliyChallengeModule.HighestOpen)));
    }

    /// <summary>The floor that comes next, and what it gives.</summary>
    private void ShowDefence()
    {
        // The floor after the current one, held at the top: were MaxFloor 50, a current floor of
        // 12 would show 13, and 50 would show 50.
        var floor = Math.Min(ChallengeModule.DefenceRow.MaxFloor, Player.ChallengeModule.GetDefenceChallengeCurrentFloor() + 1);
        m_text_floor.Node.Active = true;
        m_text_floor.SetLocalTextFormat("第 {0} 层", TextSheet.UI, floor);
        this.ShowRewards(m_rect_reward_root, Player.ChallengeModule.GetDefenceChallengeReward(isPass: true));
    }

    private void ShowTower(int type)
    {
        m_text_floor.Node.Active = type > 0;
        // Rows that are no tower have no layers; their rewards come from the row itself.
        if (type <= 0)
        {
            this.ShowRewards(m_rect_reward_root, activityChallengeCfg.DisplayRewards.Select(static reward => new SettlePropInfo(reward.PropID, 0, reward.Quality)));
            return;
        }
        var tower = Player.EndlessChallengeModule;
        // A waiting chest goes before the next layer, so the poster names the layer whose chest is
        // still to be fetched.
        var layer = tower.GetWaitingChest(type) is > 0 and var chest ? chest : tower.EndlessPassLayer(type);
        const int Ten = EndlessChallengeModule.LayersAChest;
        // Towers show group and step, bosses the plain number. Taking 1 off first keeps a group's
        // last layer inside it: with ten layers to a chest, 20 reads 2-10 and 21 reads 3-1.
        m_text_floor.Text = LocalizationMgr.Instance.GetText("层数:")
            + (activityChallengeCfg.ID <= LastTower ? $"{(layer - 1) / Ten + 1}-{(layer - 1) % Ten + 1}" : $"{layer}");
        // A layer without a row gives an empty list of rewards.
        this.ShowRewards(m_rect_reward_root, EndlessChallengeModule.GetCfgBylayer(type, layer)?.FixedRewards ?? []);
    }

    private void Begin()
    {
        switch (activityChallengeCfg.ID)
        {
            // The guarded case stands first, so the plain one below is reached only with a try
            // left.
            case Coins when TriesLeft < 1:
                GameDataManager.ShowMessageTip("今日挑战次数已耗尽！");
                break;
            case Coins:
                Player.StartCoinChallenge(activityChallengeCfg);
                break;
            case Daily:
                UIManager.Instance.ShowWindow<LandscapeSelectDaliyChallengeView>();
                break;
            case Defence:
                Player.StartDefenceBattle();
                break;
            // 200101 and 200102 open the tower window as types 1 and 2; from 200103 on, the boss
            // window gets type 3 and up.
            case > BeforeTowers and <= LastTower:
                UIManager.Instance.ShowWindow<LandscapeEndlessChallengeView>(view => view.SetEndlessPageInfo(activityChallengeCfg.ID - BeforeTowers));
                break;
            case > LastTower:
                UIManager.Instance.ShowWindow<LandscapeEndlessBossChallengeView>(view => view.SetEndlessPageInfo(activityChallengeCfg.ID - BeforeTowers));
                break;
        }
    }
}
