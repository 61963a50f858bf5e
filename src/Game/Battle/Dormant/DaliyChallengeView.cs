/*
 * Keeps the display of a wave battle in step with the events of BattleEvent. OnRegisterEvent ties
 * each event to a control or a small handler, OnCreate builds the widgets those handlers use, and
 * OnGameStart fills in what is already known. The view acts on the battle by sending procedure
 * requests for pause, bag and boss, and by setting the time scale at the start. Sight, colours,
 * weapon picture and hero middle come from LandscapeMainBattleView, so changes there show here as
 * well.
 */
using Vexa.Engine.UI;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Screens;

/// <summary>A display for fights in waves: which one it is, how many monsters it still has, and how much time.</summary>
public sealed partial class DaliyChallengeView : UIWindow
{
    private const int SecondsToHurry = 6;

    private HeroAimWidget aim = null!;
    private ItemPointers pointers = null!;

    public override string UIPath => "Battle/";

    private static ServiceCenter Services => GameBattleManager.Instance.SceService;

    public override MaskType GetModalType() => MaskType.NoneType;

    protected override void OnRegisterEvent()
    {
        AddUIEvent(LobbyEventDefine.InputEvent, OnInput);
        AddUIEvent(BattleEvent.OnTimeChange, OnTimeChange);
        AddUIEvent(BattleEvent.OnHeroHPChange, (share, _, _) => ShowHealth(share));
        AddUIEvent(BattleEvent.OnTimeLineEvent, (news, _) => OnTimeLineEvent(news));
        AddUIEvent(BattleEvent.OnMonsterCountChange, left => m_text_count.SetLocalTextFormat("剩余怪物数量:{0}", TextSheet.UI, left));
        // A weapon whose max is 0 gets an empty bar instead of a division by zero.
        AddUIEvent(BattleEvent.OnHeroWeaponCD, weapon => m_img_cd.FillAmount = weapon.max > 0 ? weapon.current / weapon.max : 0);
        // The bar appears only once no shot is left.
        AddUIEvent(BattleEvent.OnHeroWeaponEnergy, shots => m_go_cd_bar.Active = shots < 1);
        // Scales against the camera: at twice the usual sight the status is drawn at half size, so
        // it shrinks along with the field.
        AddUIEvent(BattleEvent.OnCameraSizeChange, size => m_rect_status.Scale = new(LandscapeMainBattleView.UsualSight / size));
        AddUIEvent(BattleEvent.OnHeroPositionChange, OnHeroPositionChange);
        // The lambda reads the field when the event comes, not when it is registered, so pointers
        // may still be unset here but must be set before the first tips arrive.
        AddUIEvent(BattleEvent.OnItemTips, (tips, count) => pointers.Show(tips, count));
        AddUIEvent(BattleEvent.ShowScreenEffect, ShowScreenEffect);
        AddUIEvent(BattleEvent.OnGetSkillBuff, OnGetSkillBuff);
        AddUIEvent(BattleEvent.OnWaveChange, (wave, most) => m_text_wave.Text = $"{wave}/{most}");
        AddUIEvent(BattleEvent.OnWaveStart, () => m_rect_monster.Active = true);
        AddUIEvent(BattleEvent.OnWaveSettle, () => m_go_timer.Active = m_rect_monster.Active = false);
        AddUIEvent(CommonGameEvent.OnGameStart, OnGameStart);
        m_btn_pause.Clicked.Add(static () => EventMgr.Send(BattleEvent.PushProcedure, GameProcedureDefine.Pause));
        m_btn_skill_buff_bag.Clicked.Add(static () => EventMgr.Send(BattleEvent.PushProcedure, GameProcedureDefine.Bag));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        aim = WidgetOn<HeroAimWidget>(m_go_Aim);
        WidgetOn<WarningWidget>(m_go_Warning);
        pointers = new ItemPointers(this, m_rect_item_tips_root);
        m_img_weaponSlotIcon.Sprite = LandscapeMainBattleView.WeaponInHand;
    }

    /// <summary>
    /// The events report changes only, so the health and buff count that the battle starts with are
    /// read from the services once.
    /// </summary>
    private void OnGameStart()
    {
        GameState.TimeScale = 1;
        ShowHealth(Services.HeroService.HeroHpPorgress);
        OnGetSkillBuff(Services.HeroService.SkillBuffs.Count);
    }

    private void OnInput(float strength, Vector2 way, int stick)
    {
        // A released stick gives a zero vector, which has no direction; skipping it leaves the aim
        // pointing where it last did.
        if (way != Vector2.Zero)
            aim.Way = way;
    }

    private void OnTimeChange(int seconds)
    {
        m_text_time.Text = GameUITool.FormatTimeSimple(seconds);
        // With a limit of 6, the warning plays at 5 seconds and below, once for each change
        // reported.
        if (seconds < SecondsToHurry)
            m_text_time.Get<Animator>()!.Play("Warning", 0, 0);
    }

    private void ShowHealth(float share)
    {
        // The bar is held at 0 when the share falls below it, while the colour is chosen from the
        // share as it came.
        m_img_hp.FillAmount = Math.Max(share, 0);
        m_img_hp.Colour = LandscapeMainBattleView.ColourOf(share);
    }

    /// <summary>Only a boss ends the countdown.</summary>
    private void OnTimeLineEvent(TimeLineEvent news)
    {
        switch (news)
        {
            case TimeLineEvent.BossComming:
                GameBattleManager.Instance.PlaySound(SoundRes.Sound_Stop_Bgm);
                m_go_timer.Active = false;
                break;
            case TimeLineEvent.BossStep:
                EventMgr.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.Boss);
                break;
            case TimeLineEvent.WaveFinish:
                m_rect_monster.Active = true;
                break;
        }
    }

    private void OnHeroPositionChange(Vector2 place) =>
        m_rect_status.LocalPosition = new Vector3(transform.FromWorld(place + LandscapeMainBattleView.HeroMiddle, Services.CameraService.Camera), 0);

    private void ShowScreenEffect(ScreenEffect effect)
    {
        // The enum member's name doubles as the animation's name, so renaming Flush or Flush_Red
        // must be matched in the animator. Other effects are ignored here.
        if (effect is ScreenEffect.Flush or ScreenEffect.Flush_Red)
            m_animation_flush.Play(effect.ToString(), 0, 0);
    }

    private void OnGetSkillBuff(int count)
    {
        // With no buffs the bag button is hidden, so an empty bag can't be opened from here.
        m_btn_skill_buff_bag.Node.Active = count > 0;
        m_text_skill_buff_count.Text = $"{count}";
    }
}
