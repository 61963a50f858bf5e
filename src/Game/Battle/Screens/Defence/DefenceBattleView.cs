using System.Numerics;
using GameConfig;
using GameConfig.Enum;
using GameConfig.Internal;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>The display where something is defended: how it stands, who comes, and how long it still takes.</summary>
public sealed partial class DefenceBattleView : UIWindow
{
    private const float SecondsOfHint = 5;

    private readonly List<BossTipWidget> bossTipWidgets = [];
    private readonly List<ItemTipsWidget> itemTipsList = [];
    private int speedRank = 1;

    public override string UIPath => "Battle/";

    private static GameBattleManager Battle => GameBattleManager.Instance;

    private static ServiceCenter Services => Battle.SceService;

    public override MaskType GetModalType() => MaskType.NoneType;

    protected override void OnRegisterEvent()
    {
        AddUIEvent(LobbyEventDefine.InputEvent, OnInput);
        AddUIEvent(BattleEvent.OnHeroEXPChange, share => m_img_exp.FillAmount = share);
        AddUIEvent(BattleEvent.OnHeroLevelUp, OnHeroLevelUp);
        AddUIEvent(BattleEvent.OnTimeChange, OnTimeChange);
        AddUIEvent(BattleEvent.OnDefenceHPChange, OnDefenceHPChange);
        AddUIEvent(BattleEvent.OnTimeLineEvent, OnTimeLineEvent);
        AddUIEvent(BattleEvent.OnMonsterKill, _ => OnMonsterKill());
        AddUIEvent(BattleEvent.OnBossKill, _ => ShowBossTips());
        AddUIEvent(BattleEvent.OnCoinChange, OnCoinChange);
        AddUIEvent(BattleEvent.OnHeroWeaponCD, weapon => m_img_cd.FillAmount = weapon.max > 0 ? weapon.current / weapon.max : 0);
        AddUIEvent(BattleEvent.OnHeroWeaponInit, OnHeroWeaponInit);
        AddUIEvent(BattleEvent.OnHeroPositionChange, OnHeroPositionChange);
        AddUIEvent(BattleEvent.OnItemTips, OnItemTips);
        AddUIEvent(BattleEvent.ShowScreenEffect, effect => m_animation_flush.Play(effect.ToString(), 0, 0));
        AddUIEvent(BattleEvent.OnGetSkillBuff, OnGetSkillBuff);
        AddUIEvent(BattleEvent.OnShowTextWarning, text => ShowWarning(text));
        AddUIEvent(CommonGameEvent.OnGameStart, OnGameStart);
        m_btn_pause.Clicked.Add(static () => EventMgr.Send(BattleEvent.PushProcedure, GameProcedureDefine.Pause));
        m_btn_skill_buff_bag.Clicked.Add(static () => EventMgr.Send(BattleEvent.PushProcedure, GameProcedureDefine.Bag));
        m_btn_time_speed.Clicked.Add(OnClickTimeSpeed);
    }

    private void OnGameStart()
    {
        var (hero, statistics) = (Services.HeroService, Services.StatisticsService);
        OnTimeChange(Services.MapService.ShowTime);
        m_img_exp.FillAmount = hero.ExpPorgress;
        OnHeroLevelUp(hero.Level);
        OnCoinChange(statistics.Coin);
        OnMonsterKill();
        OnGetSkillBuff(hero.SkillBuffs.Count);
        foreach (var share in Services.MapService.BossProgress)
        {
            var mark = CreateWidgetByType<BossTipWidget>(m_rect_boss_tip_root)!;
            mark.Node.LocalPosition = new((share - 0.5f) * m_rect_boss_tip_root.Width, 0, 0);
            bossTipWidgets.Add(mark);
        }
        ShowBossTips();
        GameState.TimeScale = 1;
    }

    private void OnInput(float strength, Vector2 way, int stick)
    {
        if (stick == 1 && way != Vector2.Zero)
            m_rect_dir.Turn = AngleOf(way);
    }

    private void OnHeroLevelUp(int level) => m_text_lv.Text = $"Lv.{level}";

    private void OnMonsterKill() => m_text_count.Text = $"{Services.StatisticsService.MonsterKills}";

    private void OnCoinChange(int coins) => m_text_coin.Text = $"{coins}";

    private void OnTimeChange(int seconds)
    {
        var director = Services.MapService.Director;
        var share = director.Duration > 0 ? (float)Math.Clamp(director.Time / director.Duration, 0, 1) : 0;
        m_text_time.Text = GameUITool.FormatTimeSimple(seconds);
        m_img_progress.FillAmount = share;
        m_text_progress.Text = $"{(int)(share * 100)}%";
    }

    private void OnDefenceHPChange(float share, float current, float most)
    {
        m_img_hp.FillAmount = Math.Max(share, 0);
        m_img_hp.Colour = LandscapeMainBattleView.ColourOf(share);
        m_text_hp.Text = $"{(int)Math.Max(current, 0)}/{(int)most}";
    }

    private void OnHeroWeaponInit(SkillCfg skill, int weaponId)
    {
        if (TableManager.Instance.Config.InWeapon[weaponId].AimResouceID is not { Length: > 0 } aim)
            return;
        m_img_aim.Sprite = IconMgr.Instance.WeaponUI.Get(aim);
        m_img_aim.SetNativeSize();
    }

    /// <summary>The hero stands still, but the camera may come closer.</summary>
    private void OnHeroPositionChange(Vector2 place) =>
        m_rect_hero.LocalPosition = new Vector3(transform.FromWorld(place, Services.CameraService.Camera), 0);

    private void OnItemTips(ItemTips[] tips, int count)
    {
        while (itemTipsList.Count < count)
            itemTipsList.Add(CreateWidgetByType<ItemTipsWidget>(m_rect_item_tips_root)!);
        var view = Services.CameraService;
        for (var i = 0; i < itemTipsList.Count; i++)
            itemTipsList[i].PointTo(i < count ? tips[i] : null, view.CameraPosition, view.CameraSize, m_rect_item_tips_root.Size / 2);
    }

    private void OnGetSkillBuff(int count)
    {
        m_btn_skill_buff_bag.Node.Active = count > 0;
        m_text_skill_buff_count.Text = $"{count}";
    }

    private void ShowBossTips()
    {
        for (var i = 0; i < bossTipWidgets.Count; i++)
            bossTipWidgets[i].SetDie(i < Services.StatisticsService.BossProgress);
    }

    private void OnTimeLineEvent(TimeLineEvent news, object parameter)
    {
        switch (news)
        {
            case TimeLineEvent.WarComming:
                Announce("大量敌人来袭！", "Enemy", SoundRes.Sound_Enemy_Warning);
                break;
            case TimeLineEvent.BossComming:
                AudioMgr.Instance.Stop(AudioType.Music, fadeout: true);
                Announce("首领来袭！", "Boss", SoundRes.Sound_Enemy_Warning);
                Battle.PlaySound(SoundRes.Sound_Stop_Bgm);
                break;
            case TimeLineEvent.BossStep:
                EventMgr.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.Boss);
                break;
            case TimeLineEvent.RefreshItem:
                Announce("道具出现了！", "Item", SoundRes.Sound_Item_Warning);
                break;
        }
    }

    private void Announce(string text, string kind, string sound)
    {
        ShowWarning(LocalizationMgr.Instance.GetText(text, TextSheet.UI), kind);
        Battle.PlaySound(sound);
    }

    private void ShowWarning(string text, string kind = "Text")
    {
        m_text_wraning.Text = text;
        m_animator_warning.Node.Active = true;
        m_animator_warning.Play(kind, 0, 0);
    }

    /// <summary>Double speed has to be opened, or comes with any purchase.</summary>
    private void OnClickTimeSpeed()
    {
        if (!FunctionUnlockMgr.Instance.IsAction(FunctionUnlockMgr.FunctionType.BattleTimer)
            && GameDataManager.Instance.DataFieldModule.GetDataField(DataFieldName.Recharge) <= 0)
        {
            m_rect_time_speed.Active = true;
            Battle.DelayExe(() => m_rect_time_speed.Active = false, SecondsOfHint);
            return;
        }
        speedRank = speedRank == 1 ? 2 : 1;
        GameState.TimeScale = speedRank;
        m_text_time_speed.Text = $"x{speedRank}";
    }

    private static float AngleOf(Vector2 way) => -float.RadiansToDegrees(MathF.Atan2(way.X, way.Y));
}
