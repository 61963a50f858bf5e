/*
 * Shows the state of a defence battle and holds hardly any state of its own. OnCreate builds the
 * helpers for tasks, aim and item pointers, which the event handlers then use. OnRegisterEvent
 * ties each piece of battle news to the element it changes, and OnGameStart fills the same
 * elements once from the services, mostly through the same handlers, because the news only tells
 * of changes. Buttons and boss news do not open anything here; they send procedure events for
 * others to act on.
 */
using Vexa.Engine.UI;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Screens;

/// <summary>The display where something is defended: how it stands, who comes, and how long it still takes.</summary>
public sealed partial class DefenceBattleView : UIWindow
{
    private const float HintSeconds = 1;

    private TaskLines tasks = null!;
    private HeroAimWidget aim = null!;
    private ItemPointers pointers = null!;

    public override string UIPath => "Battle/";

    private static GameBattleManager Battle => GameBattleManager.Instance;

    private static ServiceCenter Services => Battle.SceService;

    public override MaskType GetModalType() => MaskType.NoneType;

    protected override void OnRegisterEvent()
    {
        AddUIEvent(LobbyEventDefine.InputEvent, OnInput);
        // Experience shows only during the Normal procedure and hides in any other.
        AddUIEvent(BattleEvent.OnChangeProcedure, now => m_go_exp.Active = now == GameProcedureDefine.Normal);
        AddUIEvent(BattleEvent.OnHeroEXPChange, share => m_img_exp.FillAmount = share);
        AddUIEvent(BattleEvent.OnHeroLevelUp, OnHeroLevelUp);
        AddUIEvent(BattleEvent.OnDefenceHPChange, OnDefenceHPChange);
        AddUIEvent(BattleEvent.OnTimeLineEvent, OnTimeLineEvent);
        AddUIEvent(BattleEvent.OnMonsterKill, _ => OnMonsterKill());
        AddUIEvent(BattleEvent.OnCoinChange, OnCoinChange);
        // A weapon without a cooldown has a max of 0; the check gives an empty bar instead of
        // dividing by it. 2 of 8 fills a quarter.
        AddUIEvent(BattleEvent.OnHeroWeaponCD, weapon => m_img_cd.FillAmount = weapon.max > 0 ? weapon.current / weapon.max : 0);
        // The cooldown bar appears only when less than one shot's worth of energy is left.
        AddUIEvent(BattleEvent.OnHeroWeaponEnergy, count => m_go_cd_bar.Active = count < 1);
        AddUIEvent(BattleEvent.OnHeroPositionChange, OnHeroPositionChange);
        // The hero's marker shrinks as the camera sees more: at twice UsualSight its scale is 0.5.
        AddUIEvent(BattleEvent.OnCameraSizeChange, size => m_rect_hero.Scale = new(LandscapeMainBattleView.UsualSight / size));
        AddUIEvent(BattleEvent.OnItemTips, (tips, count) => pointers.Show(tips, count));
        // The effect's name is used as the name of the animation, so the two have to match.
        AddUIEvent(BattleEvent.ShowScreenEffect, effect => m_animation_flush.Play(effect.ToString(), 0, 0));
        AddUIEvent(BattleEvent.OnGetSkillBuff, OnGetSkillBuff);
        // Task news passes through ShowTasks, so the task button appears with the first news,
        // including what a task sends while it is being set up.
        AddUIEvent(BattleEvent.OnTaskProgressChange, (index, progress, target) => ShowTasks().OnTaskProgressChange(index, progress, target));
        AddUIEvent(BattleEvent.OnTaskFinish, (index, isInitial) => ShowTasks().OnTaskFinish(index, isInitial));
        AddUIEvent(GuideModule.BattlePopEventID, ShowPopTip);
        AddUIEvent(CommonGameEvent.OnGameStart, OnGameStart);
        m_btn_task_panel.Clicked.Add(static () => EventMgr.Send(BattleEvent.PushProcedure, GameProcedureDefine.Task));
        m_btn_skill_buff_bag.Clicked.Add(static () => EventMgr.Send(BattleEvent.PushProcedure, GameProcedureDefine.Bag));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        tasks = new TaskLines(this, m_animator_task);
        aim = WidgetOn<HeroAimWidget>(m_go_Aim);
        WidgetOn<LevelCornerWidget>(m_go_LevelCorner);
        WidgetOn<WarningWidget>(m_go_Warning);
        pointers = new ItemPointers(this, m_rect_item_tips_root);
        m_img_weaponSlotIcon.Sprite = LandscapeMainBattleView.WeaponInHand;
    }

    private void OnGameStart()
    {
        var (hero, statistics) = (Services.HeroService, Services.StatisticsService);
        m_img_exp.FillAmount = hero.ExpPorgress;
        OnHeroLevelUp(hero.Level);
        OnCoinChange(statistics.Coin);
        OnMonsterKill();
        OnGetSkillBuff(hero.SkillBuffs.Count);
        // DefenceAttributes has to be set before OnGameStart arrives; the exclamation mark only
        // quiets the compiler and checks nothing.
        var (health, most) = (hero.DefenceAttributes!.GetValue(AttrType.HP), hero.DefenceAttributes.GetValue(AttrType.MAX_HP));
        OnDefenceHPChange(health / most, health, most);
    }

    private TaskLines ShowTasks()
    {
        m_btn_task_panel.Node.Active = true;
        return tasks;
    }

    private void ShowPopTip()
    {
        m_rect_guideTip.Active = true;
        // The tip is hidden again through the battle's own delay, HintSeconds after this call.
        Battle.DelayExe(() => m_rect_guideTip.Active = false, HintSeconds);
    }

    private void OnInput(float strength, Vector2 way, int stick)
    {
        // A stick that is let go or barely moved sends a zero direction. Skipping it keeps the
        // last aim on the screen.
        if (stick == MobileJoystick.AimStick && way != Vector2.Zero)
            aim.Way = way;
    }

    private void OnHeroLevelUp(int level) => m_text_lv.Text = GameUITool.FormatLevel(level);

    private void OnMonsterKill() => m_text_count.Text = $"{Services.StatisticsService.MonsterKills}";

    private void OnCoinChange(int coins) => m_text_coin.Text = $"{coins}";

    private void OnDefenceHPChange(float share, float current, float most)
    {
        // A last blow may take health below 0, so bar and number stop there. The colour gets the
        // share as it came.
        m_img_hp.FillAmount = Math.Max(share, 0);
        m_img_hp.Colour = LandscapeMainBattleView.ColourOf(share);
        // Fractions are cut off, not rounded: 99.9 of 100 reads 99/100, and 0.5 reads 0 though
        // some health is left.
        m_text_hp.Text = $"{(int)Math.Max(current, 0)}/{(int)most}";
    }

    /// <summary>The hero stands still, but the camera may come closer.</summary>
    private void OnHeroPositionChange(Vector2 place) =>
        m_rect_hero.LocalPosition = new Vector3(transform.FromWorld(place, Services.CameraService.Camera), 0);

    private void OnGetSkillBuff(int count)
    {
        // The bag's button stays away until there is at least one gift to look at.
        m_btn_skill_buff_bag.Node.Active = count > 0;
        m_text_skill_buff_count.Text = $"{count}";
    }

    private void OnTimeLineEvent(TimeLineEvent news, object parameter)
    {
        // The boss is announced in two steps: BossComming only plays a sound, and BossStep asks
        // for the Boss procedure. Other timeline news is ignored here.
        if (news == TimeLineEvent.BossComming)
            Battle.PlaySound(SoundRes.Sound_Stop_Bgm);
        else if (news == TimeLineEvent.BossStep)
            EventMgr.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.Boss);
    }
}
