/*
 * Lets the player leaf through the daily difficulties and start one that is open and not cooling
 * down. Everything shown follows diffIndex, an index into the table and not an id, and RefreshUI
 * is the only place that sets it. A timer calls ShowWait every second, so the start button wakes
 * up by itself when the wait is over.
 */
using GameConfig.Chapter;

namespace Vexa.Game.Lobby;

/// <summary>Chooses a difficulty of the daily challenge, and says when the next try is due.</summary>
public partial class LandscapeSelectDaliyChallengeView : DialogView
{
    private int diffIndex;

    private static IReadOnlyList<DailyChallenge> Rows => TableManager.Instance.Config.TbDailyChallenge.DataList;

    private static DaliyChallengeModule Daily => GameDataManager.Instance.DaliyChallengeModule;

    private DailyChallenge Row => Rows[diffIndex];

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        m_btn_add.Clicked.Add(() => RefreshUI(diffIndex + 1));
        m_btn_sub.Clicked.Add(() => RefreshUI(diffIndex - 1));
        m_btn_start.Clicked.Add(OnStartClick);
        m_btn_shop.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeDaliyChallengeShopView>());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The count of rows before the highest open one is its index: if it is the third, 2. Were
        // it not in the table, the count would be the table's length and the clamp would pick the
        // last row.
        RefreshUI(Rows.TakeWhile(static row => row != Daily.HighestOpen).Count());
        AddUITimer(1, ShowWait, isLoop: true);
    }

    private void RefreshUI(int index)
    {
        // Clamped, so a step past either end stays there; the table must hold at least one row.
        diffIndex = Math.Clamp(index, 0, Rows.Count - 1);
        m_text_diff_num.Text = $"{diffIndex + 1}";
        m_text_diff_floor.Text = Row.DiffIndex > 0 ? LocalizationMgr.Instance.GetTextFormat("第{0}层", TextSheet.Common, Row.DiffIndex) : "";
        m_text_diff_type.Text = LocalizationMgr.Instance.GetText(Row.DiffType, TextSheet.UI);
        m_go_boss.ShowOnly(BossOf(Row));
        m_btn_sub.Node.Active = diffIndex > 0;
        m_btn_add.Node.Active = diffIndex < Rows.Count - 1;
        // Compares ids, so they have to rise with the difficulty.
        var isOpen = Daily.GetUnLockRank() >= Row.ID;
        m_btn_start.Node.Active = m_text_start.Node.Active = isOpen;
        m_go_unlock.Active = !isOpen;
        // The text names the chapter to be beaten, one before UnLockChapter: 5 shows 4.
        m_text_unlock.SetLocalTextFormat("通关上一难度或者通关章节{0}解锁", TextSheet.UI, Row.UnLockChapter - 1);
        this.ShowRewards(m_rect_root, DaliyChallengeModule.GetDaliyChallengeReward(Row.ID, Row.Wave, isPass: true, out _));
        ShowWait();
    }

    /// <summary>The art of whom its last wave brings.</summary>
    private static string BossOf(DailyChallenge level)
    {
        var rows = TableManager.Instance.Config;
        // First throws when no group is a boss, so each daily map needs one; with several, the
        // first counts.
        return rows.InMonster[rows.InMap[level.MapID].MonsterGroups.First(static group => group.IsBoss).ID].Res.ID;
    }

    private void ShowWait()
    {
        var wait = Daily.GetWaitTime(Row);
        m_btn_start.SetButtonInteractable(wait < 1);
        if (wait < 1)
            m_text_start.SetLocalTextFormat("每{0}小时可挑战一次", TextSheet.UI, Row.CoolTime);
        else
            m_text_start.Text = LocalizationMgr.Instance.GetText("刷新倒计时：", TextSheet.UI) + GameUITool.FormatTime(wait);
    }

    private void OnStartClick()
    {
        // The wait is asked for anew, as the button is only brought up to date once a second. The
        // battle gets the index, not the row's id.
        if (Daily.GetWaitTime(Row) < 1)
            GameDataManager.Instance.StartDaliyChallengeBattle(diffIndex);
        else
            GameDataManager.ShowMessageTip("当前层冷却中，请稍后再试！");
    }
}
