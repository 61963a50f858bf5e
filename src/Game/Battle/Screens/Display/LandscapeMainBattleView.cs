using GameConfig;
using GameConfig.Enum;
using GameConfig.Internal;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>The display over a fight: how am I, where am I, move, strike.</summary>
public sealed partial class LandscapeMainBattleView : UIWindow
{
    private LandscapeMainBattleDownWidget _landscapeMainBattleDownWidget = null!;
    private LandscapeMainBattleUIChatWidget uiChatWidget = null!;
    private LandscapeMainBattleUITopChatWidget uiChatTopWidget = null!;
    private int speedRank = 1;

    /// <summary>A crown that falls stops the fight for a blink, and a boss falls slowly.</summary>
    private const float HitStop = 0.06f;
    private const float LastBlow = 0.7f;
    private const float SlowMotion = 0.3f;
    private const float HintSeconds = 5;

    public override string UIPath => "Battle/";

    private static GameBattleManager Battle => GameBattleManager.Instance;

    private static ServiceCenter Services => Battle.SceService;

    private static Tables Rows => TableManager.Instance.Config;

    private static EchoInfo Run => Services.OutSideAttributeInfo.EchoInfo;

    public override MaskType GetModalType() => MaskType.NoneType;

    protected override void OnRegisterEvent()
    {
        base.OnRegisterEvent();
        AddUIEvent(BattleEvent.OnHeroHPChange, OnHeroHPChange);
        AddUIEvent(BattleEvent.OnHeroEXPChange, OnHeroEXPChange);
        AddUIEvent(BattleEvent.OnHeroLevelUp, OnHeroLevelChange);
        AddUIEvent(BattleEvent.OnMonsterKill, _ => OnMonsterKill());
        AddUIEvent(BattleEvent.OnCoinChange, OnCoinChange);
        AddUIEvent(BattleEvent.OnInCoinChange, OnInCoinChange);
        AddUIEvent(BattleEvent.OnSeasonCoinChange, OnSeasonCoinChange);
        AddUIEvent(BattleEvent.HeroDamageTarget, OnHeroDamageTarget);
        AddUIEvent(BattleEvent.ShowScreenEffect, ShowScreenEffect);
        AddUIEvent(BattleEvent.ShowScreenEffectLoop, ShowScreenEffectLooop);
        AddUIEvent(BattleEvent.OnHeroWeaponCD, weapon => m_img_cd.FillAmount = weapon.max > 0 ? 1 - weapon.current / weapon.max : 1);
        AddUIEvent(BattleEvent.OnHeroWeaponInit, OnHeroWeaponInit);
        AddUIEvent(BattleEvent.OnHeroWeaponEnergy, OnHeroWeaponEnergy);
        AddUIEvent(BattleEvent.OnHeroPositionChange, OnHeroPositionChange);
        AddUIEvent(BattleEvent.OnBossOrAreaMonsterHPChange, OnBossOrAreaMonsterHPChange);
        AddUIEvent(BattleEvent.OnTimeChange, OnTimeChange);
        AddUIEvent(BattleEvent.OnTimeLineEvent, OnTimeLineEvent);
        AddUIEvent(BattleEvent.OnWaveChange, OnWaveChange);
        AddUIEvent(BattleEvent.OnBossKill, _ => ShowBossTips());
        AddUIEvent(BattleEvent.OnShowTextWarning, text => ShowWarning(text));
        AddUIEvent(BattleEvent.OnTaskProgressChange, OnTaskProgressChange);
        AddUIEvent(BattleEvent.OnTaskFinish, OnTaskFinish);
        AddUIEvent(BattleEvent.OnLandscapeInBattleStartTipsViewClose, ShowTasks);
        AddUIEvent(BattleEvent.OnItemTips, OnItemTips);
        AddUIEvent(BattleEvent.BattleHandDropItem, OnBattleHandDropItem);
        AddUIEvent(BattleEvent.OnBattleMagicCardChange, (_, _, _, _, isOnlyGrowth) => ShowCardsToWake(isOnlyGrowth));
        AddUIEvent(BattleEvent.OnSpecialMonsterKill, static _ => TimeScaleMgr.Instance.Play(HitStop, 0, igornCd: false));
        AddUIEvent(BattleEvent.OnBossKill, static _ => TimeScaleMgr.Instance.Play(LastBlow, SlowMotion, igornCd: true));
        AddUIEvent(LobbyEventDefine.PropChange, OnPropChange);
        AddUIEvent(GuideModule.BattlePopEventID, ShowPopTip);
        AddUIEvent(BattleEvent.OnHeroActiveSkillInit, ExplainSkill);
        AddUIEvent(CommonGameEvent.OnGameStart, OnGameStart);
        m_btn_pause.Clicked.Add(OnClickPause);
        m_btn_time_speed.Clicked.Add(OnClickTimeSpeed);
        m_btn_Auto.Clicked.Add(OnClickAuto);
        m_btn_SkillBtn.Clicked.Add(static () => EventMgr.Send(BattleEvent.PushProcedure, GameProcedureDefine.SkillView));
        m_btn_handGetItem.Clicked.Add(OnHandGetItem);
        m_btn_task_panel.Clicked.Add(static () => EventMgr.Send(BattleEvent.PushProcedure, GameProcedureDefine.Task));
        m_btn_ItemSlot1.Clicked.Add(OnItemSlot1Click);
        m_btn_Chat.Clicked.Add(() => _landscapeMainBattleDownWidget.BtnTriggerCurrEnterTrigger());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _landscapeMainBattleDownWidget = WidgetOn<LandscapeMainBattleDownWidget>(m_go_DownWidgetParent.Children[0]);
        uiChatWidget = WidgetOn<LandscapeMainBattleUIChatWidget>(m_go_UIChat.Children[0]);
        uiChatTopWidget = WidgetOn<LandscapeMainBattleUITopChatWidget>(m_go_UIChatTop.Children[0]);
        if (Rows.InWeapon.GetOrDefault(GameDataManager.Instance.EquipmentAndBagModule.GetInSideWeaponsID()) is { } weapon)
            m_img_weaponSlotIcon.Sprite = VexaResourcesLoader.Load<Atlas>($"ArtRaw/Skeleton/Weapon/{weapon.SkinAtlas}/{weapon.SkinAtlas}{AssetEndings.Atlas}")?[weapon.LeftResourceID];
        if (VexaResourcesLoader.Load<Atlas>($"SpriteAtlas/Hud{AssetEndings.Atlas}")?[$"hero{Services.OutSideAttributeInfo.HeroID}"] is { } face)
            m_img_Face.Sprite = face;
        m_img_MapSprite.Sprite = IconMgr.Instance.MiniMap.Get(Services.MapService.Config.MiniMap);
        m_go_AreaChapterModel.Active = Run.Type == WarType.AreaChapter;
        m_btn_Auto.Node.Active = Run.Index != 0;
        m_btn_SkillBtn.Node.Active = Run.Index != 0 && GameDataManager.Instance.MagicCardModule.CarriedCards.Count > 0;
        ShowWave();
        RefreshItemSlot();
        AddUITimer(1, OnWaveTimerCall, isLoop: true);
        AddUITimer(SecondsBetweenLooks, LookForMonsters, isLoop: true);
    }

    private void OnGameStart()
    {
        var (hero, statistics) = (Services.HeroService, Services.StatisticsService);
        OnTimeChange(Services.MapService.ShowTime);
        OnHeroEXPChange(hero.ExpPorgress);
        OnHeroLevelChange(hero.Level);
        var health = hero.HeroAttributes.GetValue(Rules.AttrType.HP);
        OnHeroHPChange(hero.HeroHpPorgress, health, health);
        m_text_coin.Text = $"{statistics.Coin}";
        OnInCoinChange(statistics.InCoin);
        OnMonsterKill();
        AddBossTips();
        if (Services.MapService.ShowTime > 0)
            ShowTasks();
        GameState.TimeScale = 1;
        // Who climbs a tower by himself fights there by himself.
        if (Run.Type == WarType.EndLess && GameDataManager.Instance.EndlessChallengeModule.GetIsAuto(Rows.TbEndlessChallenge[Run.Index].EndlessType))
            OnClickAuto();
    }

    /// <summary>The weapon strikes by itself; the first skill that does not deserves a word.</summary>
    private static void ExplainSkill(SkillCfg skill, int charges)
    {
        if (skill.Pos > 1)
            GameDataManager.Instance.GuideModule.TryTriggerEvnet(GuideModule.BattleGuideWinTip);
    }

    private void ShowPopTip()
    {
        m_rect_guideTip.Active = true;
        GameBattleManager.Instance.DelayExe(() => m_rect_guideTip.Active = false, HintSeconds);
    }

    private static void OnClickPause()
    {
        if (Run.Index != 0)
            EventMgr.Send(BattleEvent.PushProcedure, GameProcedureDefine.Pause);
        else
            GameDataManager.ShowMessageTip("请先完成新手引导后才可使用！");
    }

    private void OnClickTimeSpeed()
    {
        if (!FunctionUnlockMgr.Instance.IsAction(FunctionUnlockMgr.FunctionType.BattleTimer) && GameDataManager.Instance.DataFieldModule.GetDataField(DataFieldName.Recharge) <= 0)
        {
            m_rect_time_speed.Active = true;
            Battle.DelayExe(() =>
            {
                if (!IsDestroyed)
                    m_rect_time_speed.Active = false;
            }, HintSeconds);
            return;
        }
        speedRank = speedRank == 1 ? 2 : 1;
        GameState.TimeScale = speedRank;
        m_text_time_speed.Text = $"x{speedRank}";
    }

    private void OnClickAuto()
    {
        m_go_AutoHeightLight.Active = !m_go_AutoHeightLight.Active;
        Services.HeroService.SetAuto(m_go_AutoHeightLight.Active);
    }
}
