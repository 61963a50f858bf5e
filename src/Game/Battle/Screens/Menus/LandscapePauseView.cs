/*
 * Pauses the battle behind a window with setting switches, the skills and cards held so far, and
 * the way out. OnRegisterEvent wires the buttons once; OnVisible fills the sockets, skills before
 * cards. Continuing hides the window and sends PopProcedure. The home button settles the battle
 * through BattleResult, at once or after a question, except in a daily challenge, which goes on to
 * the Failed procedure instead. PauseView inherits all of this unchanged.
 */
using Vexa.Engine.UI;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Screens;

/// <summary>Lets the player breathe, look at what he has learned, and leave.</summary>
public partial class LandscapePauseView : UIWindow
{
    /// <summary>
    /// Set by ReturnHome and not cleared again, so one window settles the battle at most once.
    /// </summary>
    private bool isLeaving;

    public override string UIPath => "Battle/";

    private static GameBattleManager Battle => GameBattleManager.Instance;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    private static bool IsDaily => Battle.SceService.OutSideAttributeInfo.EchoInfo.Type == WarType.DayChallenge;

    /// <summary>Who has won just goes; anybody else is asked before his run is gone.</summary>
    private void OnClickHome()
    {
        // A daily challenge asks even after an earned victory, because its way out is GiveUp and
        // not the settlement in ReturnHome.
        if (Victory.IsEarned && !IsDaily)
            ReturnHome();
        else
            AskToLeave();
    }

    private void AskToLeave() => UIManager.Instance.ShowWindow<MessageBoxView>(box => box.Display(new MessageBoxView.Setting
    {
        titleStr = "返回小镇", contentStr = IsDaily ? "今天的挑战就到这里吗？打完的波次照样有奖励。" : "你确定要返回小镇吗？捡到的东西都归你。",
        continueStr = "继续游戏", exitStr = "退出游戏", ExitAction = IsDaily ? GiveUp : ReturnHome,
    }));

    /// <summary>Whoever leaves a daily challenge gets what he has earned.</summary>
    private void GiveUp()
    {
        // Continuing comes first so that PopProcedure is sent before Failed is pushed; the other
        // way round, the pop would follow the push.
        OnClickContinue();
        EventMgr.Send(BattleEvent.PushProcedure, GameProcedureDefine.Failed);
    }

    /// <summary>Once: a second click would settle it again.</summary>
    private void ReturnHome()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        // Read once, before Settle runs, so that isPass and isQuit stay opposites. Leaving
        // unbeaten gives false and true; leaving after an earned victory gives true and false, and
        // Settle then also makes up for a victory not yet announced.
        var hasWon = Victory.IsEarned;
        BattleResult.Settle(isPass: hasWon, isQuit: !hasWon);
        BattleResult.GoHome();
    }

    protected override void OnRegisterEvent()
    {
        Bind(m_btn_sound, static () => Battle.Music, static on => Battle.Music = on);
        Bind(m_btn_shake, static () => Battle.Vibration, static on => Battle.Vibration = on);
        Bind(m_btn_damage_text, static () => Battle.ShowDamageText, static on => Battle.ShowDamageText = on);
        Bind(m_btn_hero_bullet, static () => Battle.ShowHeroBullet, static on => Battle.ShowHeroBullet = on);
        m_btn_continue.Clicked.Add(OnClickContinue);
        m_btn_statistics.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeStatisticsView>());
        // In the first battle the button only shows a tip, so neither the question nor the
        // settlement can be reached from here.
        m_btn_home.Clicked.Add(() =>
        {
            if (LandscapeMainBattleView.IsFirstBattle)
                GameDataManager.ShowMessageTip("请先完成新手引导后才可使用！");
            else
                OnClickHome();
        });
    }

    protected override void OnVisible()
    {
        PlaySound("Lobby/Sound_Pop_Open");
        // Has to run before ShowCards, which looks for cells whose Display is false; ShowSkill is
        // what sets that value.
        HeldSkills.Show<Skill1Widget>(this, m_go_skill1, m_go_skill2, ShowSkill);
        ShowCards();
    }

    protected override void OnDestroy()
    {
        PlaySound("Lobby/Sound_Pop_Close");
        base.OnDestroy();
    }

    /// <summary>
    /// Ties a button to a setting through its getter and setter. The child "not" is active while
    /// the setting is off, and it is read back after each click, so the mark follows the stored
    /// value. A button without that child fails here.
    /// </summary>
    private static void Bind(Button button, Func<bool> get, Action<bool> set)
    {
        var not = button.Node.Find("not")!;
        not.Active = !get();
        button.Clicked.Add(() =>
        {
            set(!get());
            not.Active = !get();
        });
    }

    private static void ShowSkill(Skill1Widget cell, SkillGroupUnit? unit)
    {
        cell.Display = unit is not null;
        if (unit is not null)
            (cell.Icon, cell.Level, cell.Max) = (unit.Config().Icon, unit.GetSkillCfg().Level, unit.Config().Type.HasFlag(SkillGroupType.HEIGHT));
    }

    /// <summary>Cards that are awake fill the sockets which skills have left.</summary>
    private void ShowCards()
    {
        // The filter reads Display and the loop changes it, so the free cells are copied to an
        // array first. Those under m_go_skill1 come before those under m_go_skill2.
        var free = m_go_skill1.Children.Concat(m_go_skill2.Children).Select(WidgetOn<Skill1Widget>).Where(static cell => !cell.Display);
        // Zip ends with the shorter side: three free cells and five cards show the first three
        // cards, while five cells and three cards leave two cells hidden.
        foreach (var (cell, (card, star)) in free.ToArray().Zip(Battle.SceService.MagicCardService.ActiveCardList))
            (cell.Display, cell.Card, cell.Level, cell.Max) = (true, TableManager.Instance.Config.TbMagicCardList[card], star, false);
    }

    private void OnClickContinue()
    {
        Show(false);
        EventMgr.Send(BattleEvent.PopProcedure);
    }
}
