/*
 * Turns battle events into texts, bars and buttons over the field, and turns clicks and stick
 * input into service calls or new procedures. OnRegisterEvent ties events and buttons to their
 * handlers, OnCreate builds the widgets and item slots those handlers rely on, and OnGameStart
 * fills in the first values, largely by calling the same handlers that later events use. Page
 * buttons don't open anything themselves: they send PushProcedure, and Procedure changes only when
 * the battle reports the change. Two timers started in OnCreate keep up what no event tells, such
 * as an area chapter's time running out.
 */
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Screens;

/// <summary>The display over a fight: how am I, where am I, move, strike.</summary>
public partial class LandscapeMainBattleView : UIWindow
{
    private LandscapeMainBattleDownWidget _landscapeMainBattleDownWidget = null!;
    private LandscapeMainBattleUIChatWidget uiChatWidget = null!;
    private LandscapeMainBattleUITopChatWidget uiChatTopWidget = null!;
    private HeroAimWidget aim = null!;
    private ItemPointers pointers = null!;
    /// <summary>
    /// Null when nothing below the skill parent carries a SkillBehaviour, which is why OnInput asks
    /// before it strikes.
    /// </summary>
    private SkillBehaviour? strike;

    /// <summary>A crown that falls stops the fight for a blink, and a boss falls slowly.</summary>
    private const float HitStop = 0.06f;
    private const float LastBlow = 0.7f;
    private const float SlowMotion = 0.3f;
    private const float HintSeconds = 5;

    /// <summary>Half of what the camera shows on most maps, from bottom to top.</summary>
    internal const float UsualSight = 5;

    /// <summary>It has no pages to get lost in, and no way home before it is over.</summary>
    public static bool IsFirstBattle => Services.IsFirstBattle;

    public override string UIPath => "Battle/";

    /// <summary>What the battle is at.</summary>
    public GameProcedureDefine Procedure { get; private set; }

    /// <summary>The hero's weapon as he holds it.</summary>
    public static Sprite? WeaponInHand => Rows.InWeapon.GetOrDefault(Services.OutSideAttributeInfo.WeaponsID) is { } weapon
        ? VexaResourcesLoader.Load<Atlas>($"ArtRaw/Skeleton/Weapon/{weapon.SkinAtlas}/{weapon.SkinAtlas}{AssetEndings.Atlas}")?[weapon.LeftResourceID] : null;

    private static GameBattleManager Battle => GameBattleManager.Instance;

    /// <summary>
    /// Looked up at each use, so the display keeps no copy of its own that could go stale.
    /// </summary>
    private static ServiceCenter Services => Battle.SceService;

    private static Tables Rows => TableManager.Instance.Config;

    private static EchoInfo Run => Services.OutSideAttributeInfo.EchoInfo;

    public override MaskType GetModalType() => MaskType.NoneType;

    protected override void OnRegisterEvent()
    {
        base.OnRegisterEvent();
        AddUIEvent(LobbyEventDefine.InputEvent, OnInput);
        // OpenWith compares with this value to drop repeated clicks, so it has to follow each
        // change the battle reports.
        AddUIEvent(BattleEvent.OnChangeProcedure, now => Procedure = now);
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
        // A current of 1 out of a max of 4 fills the image to 0.75. A weapon with a max of zero is
        // shown full, as there is nothing to divide by.
        AddUIEvent(BattleEvent.OnHeroWeaponCD, weapon => m_img_cd.FillAmount = weapon.max > 0 ? 1 - weapon.current / weapon.max : 1);
        AddUIEvent(BattleEvent.OnHeroPositionChange, OnHeroPositionChange);
        AddUIEvent(BattleEvent.OnTimeLineEvent, OnTimeLineEvent);
        AddUIEvent(BattleEvent.OnWaveChange, OnWaveChange);
        // The lambda reads tasks only when the event comes. Passing the method itself would need
        // the object right now, and it is made in OnCreate.
        AddUIEvent(BattleEvent.OnTaskProgressChange, (index, progress, target) => tasks.OnTaskProgressChange(index, progress, target));
        AddUIEvent(BattleEvent.OnTaskFinish, (index, isInitial) => tasks.OnTaskFinish(index, isInitial));
        AddUIEvent(BattleEvent.OnLandscapeInBattleStartTipsViewClose, ShowTasks);
        AddUIEvent(BattleEvent.OnItemTips, (tips, count) => pointers.Show(tips, count));
        AddUIEvent(BattleEvent.OnGetSkillBuff, OnGetSkillBuff);
        // Keeps the status in proportion to the field: a size of 5 gives a scale of 1, and a size
        // of 10 shrinks it to 0.5.
        AddUIEvent(BattleEvent.OnCameraSizeChange, size => m_rect_status.Scale = new(UsualSight / size));
        AddUIEvent(BattleEvent.BattleHandDropItem, OnBattleHandDropItem);
        AddUIEvent(BattleEvent.OnBattleMagicCardChange, (_, _, _, _, isOnlyGrowth) => ShowCardsToWake(isOnlyGrowth));
        // A scale of 0 stands still for the length of HitStop, while the boss below leaves time
        // running at SlowMotion.
        AddUIEvent(BattleEvent.OnSpecialMonsterKill, static _ => TimeScaleMgr.Instance.Play(HitStop, 0, igornCd: false));
        AddUIEvent(BattleEvent.OnBossKill, static _ => TimeScaleMgr.Instance.Play(LastBlow, SlowMotion, igornCd: true));
        AddUIEvent(LobbyEventDefine.PropChange, OnPropChange);
        AddUIEvent(GuideModule.BattlePopEventID, ShowPopTip);
        AddUIEvent(BattleEvent.OnHeroActiveSkillInit, ExplainSkill);
        AddUIEvent(BattleEvent.OnHeroWeaponInit, (_, _) => m_img_weaponSlotIcon.Sprite = WeaponInHand);
        AddUIEvent(CommonGameEvent.OnGameStart, OnGameStart);
        m_btn_Auto.Clicked.Add(OnClickAuto);
        OpenWith(m_btn_SkillBtn, GameProcedureDefine.SkillView);
        OpenWith(m_btn_BagBtn, GameProcedureDefine.HeroEquip);
        OpenWith(m_btn_skill_buff_bag, GameProcedureDefine.Bag);
        OpenWith(m_btn_task_panel, GameProcedureDefine.Task);
        m_btn_chapterAreaBtn.Clicked.Add(static () => LandscapeInMap2View.Open(haveClose: true));
        m_btn_mapBtn.Clicked.Add(() => SetMiniMapVisiable(true));
        m_btn_mapCloseBtn.Clicked.Add(() => SetMiniMapVisiable(false));
        m_btn_handGetItem.Clicked.Add(OnHandGetItem);
        m_btn_weaponSlot.Clicked.Add(OnWeaponSlotClick);
        m_btn_Chat.Clicked.Add(() => _landscapeMainBattleDownWidget.BtnTriggerCurrEnterTrigger());
    }

    /// <summary>
    /// The order matters: tasks and the widgets come before the timers whose handlers use them, and
    /// the item slots before the first RefreshItemSlot.
    /// </summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        UIManager.Instance.ShowWindow<LandscapeScreenPointView>();
        _landscapeMainBattleDownWidget = WidgetOn<LandscapeMainBattleDownWidget>(m_go_DownWidgetParent.Children[0]);
        uiChatWidget = WidgetOn<LandscapeMainBattleUIChatWidget>(m_go_UIChat.Children[0]);
        uiChatTopWidget = WidgetOn<LandscapeMainBattleUITopChatWidget>(m_go_UIChatTop.Children[0]);
        tasks = new TaskLines(this, m_animator_task);
        aim = WidgetOn<HeroAimWidget>(m_go_Aim);
        WidgetOn<LevelCornerWidget>(m_go_LevelCorner);
        WidgetOn<WarningWidget>(m_go_Warning);
        pointers = new ItemPointers(this, m_rect_item_tips_root);
        strike = m_go_SkillParent.GetBelow<SkillBehaviour>();
        m_text_UserName.Text = GameDataManager.Instance.PlayerModule.PlayerName;
        m_img_weaponSlotIcon.Sprite = WeaponInHand;
        // Without an atlas or a face for this hero, the image keeps what it already shows.
        if (VexaResourcesLoader.Load<Atlas>($"SpriteAtlas/Hud{AssetEndings.Atlas}")?[$"hero{Services.OutSideAttributeInfo.HeroID}"] is { } face)
            m_img_Face.Sprite = face;
        m_img_MapSprite.Sprite = IconMgr.Instance.MiniMap.Get(Services.MapService.Config.MiniMap);
        m_go_AreaChapterModel.Active = Run.Type == WarType.AreaChapter;
        m_btn_chapterAreaBtn.Node.Active = Run.Type == WarType.AreaChapter && !IsFirstBattle;
        // Hidden until ExplainSkill meets a skill that doesn't strike by itself.
        m_btn_Auto.Node.Active = false;
        m_btn_BagBtn.Node.Active = !IsFirstBattle;
        // Needs at least one carried card, and stays away in the first battle like the other
        // pages.
        m_btn_SkillBtn.Node.Active = !IsFirstBattle && GameDataManager.Instance.MagicCardModule.CarriedCards.Count > 0;
        SetMiniMapVisiable(true);
        // currWave starts at 0, so this reads 0 of 6 until OnGameStart or the time line raises it.
        ShowWave(currWave, Waves);
        // The number of slots here is the number of items RefreshItemSlot can offer at once.
        // Before this the array is empty, and a refresh has no button to fill.
        itemSlots =
        [
            new(m_btn_ItemSlot1, m_img_ItemSlot1Icon, m_text_ItemSlot1Count, m_go_ItemSlot1Cd, m_text_ItemSlot1CdText),
            new(m_btn_ItemSlot2, m_img_ItemSlot2Icon, m_text_ItemSlot2Count, m_go_ItemSlot2Cd, m_text_ItemSlot2CdText),
            new(m_btn_ItemSlot3, m_img_ItemSlot3Icon, m_text_ItemSlot3Count, m_go_ItemSlot3Cd, m_text_ItemSlot3CdText),
        ];
        // Each handler holds its own slot, not an item. Use reads the slot's item at the click, so
        // a button goes on working after a refresh has given it something else.
        foreach (var slot in itemSlots)
            slot.Button.Clicked.Add(() => Use(slot));
        RefreshItemSlot();
        // Looks once a second for missed tasks and, in an area chapter, for the end of the time
        // allowed.
        AddUITimer(1, OnWaveTimerCall, isLoop: true);
        AddUITimer(SecondsBetweenLooks, LookForMonsters, isLoop: true);
    }

    private void OnGameStart()
    {
        // The light is multiplied into the colour already there, so this counts on running once
        // for a display.
        m_img_MapSprite.Colour *= Services.MapService.Component.Light;
        var (hero, statistics) = (Services.HeroService, Services.StatisticsService);
        OnHeroEXPChange(hero.ExpPorgress);
        OnHeroLevelChange(hero.Level);
        // The hero himself is only as healthy once he has arrived.
        var most = hero.HeroAttributes.GetValue(Rules.AttrType.MAX_HP);
        // Health left over from before counts from 1 up and is capped: 80 left with a most of 60
        // gives 60. With less than 1 left, the hero's own share of the most is taken.
        var health = Services.OutSideAttributeInfo.LastHp is >= 1 and var left ? Math.Min(left, most) : hero.HeroHpPorgress * most;
        OnHeroHPChange(health / most, health, health);
        m_text_coin.Text = $"{statistics.Coin}";
        OnInCoinChange(statistics.InCoin);
        OnSeasonCoinChange(statistics.SeasonCoin);
        OnMonsterKill();
        OnGetSkillBuff(hero.SkillBuffs.Count);
        // Time has already passed on this map, so the tasks are shown without waiting for the
        // start tips to close.
        if (Services.MapService.ShowTime > 0)
        {
            ShowTasks();
            // Later waves count on from here: with 2 behind, the display says 2 of 6, and the next
            // WaveMonster event makes it 3.
            currWave = Services.MapService.WavesBehind;
            ShowWave(currWave, Waves);
        }
        // Who climbs a tower by himself fights there by himself, and who did so at the last stop of a run goes on.
        if (HeroService.IsAuto
            || (Run.Type == WarType.EndLess && GameDataManager.Instance.EndlessChallengeModule.GetIsAuto(Rows.TbEndlessChallenge[Run.Index].EndlessType)))
            OnClickAuto();
    }

    /// <summary>The weapon strikes by itself; the first skill that does not deserves a word, and can be left to itself.</summary>
    private void ExplainSkill(SkillCfg skill, int charges)
    {
        // Positions up to 1 belong to what strikes by itself, and need neither the button nor the
        // hint.
        if (skill.Pos <= 1)
            return;
        m_btn_Auto.Node.Active = !IsFirstBattle;
        GameDataManager.Instance.GuideModule.TryTriggerEvnet(GuideModule.BattleGuideWinTip);
    }

    private void ShowPopTip()
    {
        m_rect_guideTip.Active = true;
        GameBattleManager.Instance.DelayExe(() => m_rect_guideTip.Active = false, HintSeconds);
    }

    private void OnWeaponSlotClick()
    {
        // The picture is read again only after a swap that succeeded; otherwise the hero still
        // holds the same weapon.
        if (GameDataManager.Instance.EquipmentAndBagModule.SwapWeapons() == ErrorCode.Success)
            m_img_weaponSlotIcon.Sprite = WeaponInHand;
    }

    /// <summary>A second click, before the page has come, would have it closed twice.</summary>
    private void OpenWith(Button button, GameProcedureDefine page) => button.Clicked.Add(() =>
    {
        // While Procedure already names this page, another click sends nothing.
        if (Procedure != page)
            EventMgr.Send(BattleEvent.PushProcedure, page);
    });

    /// <summary>The arrow shows where he walks, unless he aims elsewhere; who aims also strikes.</summary>
    private void OnInput(float strength, Vector2 way, int stick)
    {
        // A stick at rest gives no direction, so the arrow keeps its last one and nothing strikes.
        if (way == Vector2.Zero)
            return;
        if (stick == MobileJoystick.AimStick || !Services.HeroService.IsAiming)
            aim.Way = way;
        if (stick == MobileJoystick.AimStick)
            strike.OrNone()?.OnClick(isClick: true);
    }

    private void OnGetSkillBuff(int count)
    {
        // With no buffs there is nothing to look at, so the button goes as well as the number.
        m_btn_skill_buff_bag.Node.Active = count > 0;
        m_text_skill_buff_count.Text = $"{count}";
    }

    /// <summary>
    /// Either the map or the button that opens it is shown, never both.
    /// </summary>
    private void SetMiniMapVisiable(bool isOpen) => (m_go_MapContent.Active, m_btn_mapBtn.Node.Active) = (isOpen, !isOpen);

    private void OnClickAuto()
    {
        // The highlight itself is the switch: each call flips it and hands the new state to
        // HeroService. OnGameStart uses this as well, and turns auto on only if the highlight is
        // off by then.
        m_go_AutoHeightLight.Active = !m_go_AutoHeightLight.Active;
        Services.HeroService.SetAuto(m_go_AutoHeightLight.Active);
    }
}
