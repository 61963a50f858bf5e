using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>Lets the player breathe, look at what he has learned, and leave.</summary>
public sealed partial class LandscapePauseView : UIWindow
{
    public override string UIPath => "Battle/";

    private static GameBattleManager Battle => GameBattleManager.Instance;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    protected override void OnRegisterEvent()
    {
        Bind(m_btn_sound, static () => Battle.Music, static on => Battle.Music = on);
        Bind(m_btn_shake, static () => Battle.Vibration, static on => Battle.Vibration = on);
        Bind(m_btn_damage_text, static () => Battle.ShowDamageText, static on => Battle.ShowDamageText = on);
        Bind(m_btn_hero_bullet, static () => Battle.ShowHeroBullet, static on => Battle.ShowHeroBullet = on);
        m_btn_continue.Clicked.Add(OnClickContinue);
        m_btn_statistics.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeStatisticsView>());
        m_btn_home.Clicked.Add(OnReturnHome);
    }

    protected override void OnVisible()
    {
        PlaySound("Lobby/Sound_Pop_Open");
        ShowSkills();
    }

    protected override void OnDestroy()
    {
        PlaySound("Lobby/Sound_Pop_Close");
        base.OnDestroy();
    }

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

    /// <summary>Active skills in the first row, all others in the second; a row has no more places than skills can be held.</summary>
    private void ShowSkills()
    {
        foreach (var cell in m_go_skill1.Children.Concat(m_go_skill2.Children))
            WidgetOn<Skill1Widget>(cell).Display = false;
        var (actives, others) = (0, 0);
        foreach (var unit in Battle.SceService.SkillGroupService.Store)
        {
            var group = unit.Config();
            var isActive = group.Type.HasFlag(SkillGroupType.NORMAL);
            var (row, place) = isActive ? (m_go_skill1, actives++) : (m_go_skill2, others++);
            if (place >= row.Children.Count)
                continue;
            var cell = WidgetOn<Skill1Widget>(row.Children[place]);
            (cell.Display, cell.Icon, cell.Level) = (true, group.Icon, unit.GetSkillCfg().Level);
            cell.Max = group.Type.HasFlag(SkillGroupType.HEIGHT);
        }
    }

    private void OnClickContinue()
    {
        Show(false);
        EventMgr.Send(BattleEvent.PopProcedure);
    }

    private void OnReturnHome()
    {
        BattleResult.Settle(isPass: false, isQuit: true);
        BattleResult.GoHome();
    }
}
