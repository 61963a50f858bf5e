/*
 * Keeps the fixed display of a fight up to date: health, experience, level, time, coins, kills,
 * map, boss bar, combo and warnings. OnRegisterEvent ties battle events to small handlers that
 * each write to their own controls, and OnGameStart calls several of them directly, because events
 * bring only later changes. Timeline events are turned either into announcements or into a change
 * of procedure. Warnings and combos each keep a running timer, which has to be stopped before a
 * new one replaces it.
 */
using System.Numerics;
using GameConfig;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>The display over a fight: how am I, where am I, move, strike.</summary>
public sealed partial class LandscapeMainBattleView : UIWindow
{
    /// <summary>
    /// Seconds a warning stays, counted from the latest one.
    /// </summary>
    private const float WarningSeconds = 2;
    /// <summary>
    /// Longest gap between two hits that still belong to one combo.
    /// </summary>
    private const float ComboSeconds = 3;

    private static readonly Colour Healthy = Colour.Parse("#7BE05A");
    private static readonly Colour Hurt = Colour.Parse("#FFB52E");
    private static readonly Colour Dying = Colour.Parse("#FF5A4F");

    /// <summary>How much of the field a map picture shows, and what lies in its middle.</summary>
    private const float MapSteps = 102.4f;
    private static readonly Vector2 MapCentre = new(0, -1);

    private static readonly Vector2 TextOffset = new(0, 0.6f);

    private Routine? warning;
    /// <summary>
    /// Hides the combo when it runs out; while it is running, the next hit still counts on.
    /// </summary>
    private Routine? combo;
    private int currCombe;
    /// <summary>
    /// Either 1 or 2; used both as the time scale and as the number on the button.
    /// </summary>
    private int speedRank = 1;

    public override string UIPath => "Battle/";

    private static ServiceCenter Services => GameBattleManager.Instance.SceService;

    public override MaskType GetModalType() => MaskType.NoneType;

    protected override void OnRegisterEvent()
    {
        base.OnRegisterEvent();
        AddUIEvent(BattleEvent.OnHeroHPChange, OnHeroHPChange);
        AddUIEvent(BattleEvent.OnHeroEXPChange, OnHeroEXPChange);
        AddUIEvent(BattleEvent.OnHeroLevelUp, OnHeroLevelChange);
        AddUIEvent(BattleEvent.OnTimeChange, OnTimeChange);
        AddUIEvent(BattleEvent.OnTimeLineEvent, OnTimeLineEvent);
        AddUIEvent(BattleEvent.OnMonsterKill, _ => ShowKills());
        AddUIEvent(BattleEvent.OnCoinChange, coins => m_text_coin.Text = $"{coins}");
        AddUIEvent(BattleEvent.OnInCoinChange, coins => m_text_incoin.Text = $"{coins}");
        AddUIEvent(BattleEvent.OnBossOrAreaMonsterHPChange, OnBossOrAreaMonsterHPChange);
        // The picture fills as the weapon recovers: 2 of 8 still to wait gives 0.75. A weapon
        // without a cooldown has a max of 0 and shows full, which also avoids dividing by zero.
        AddUIEvent(BattleEvent.OnHeroWeaponCD, weapon => m_img_cd.FillAmount = weapon.max > 0 ? 1 - weapon.current / weapon.max : 1);
        AddUIEvent(BattleEvent.OnShowTextWarning, text => ShowWarning(text));
        AddUIEvent(BattleEvent.FlyText, OnFlyText);
        AddUIEvent(BattleEvent.OnHeroPositionChange, OnHeroPositionChange);
        AddUIEvent(BattleEvent.HeroDamageTarget, OnHeroDamageTarget);
        AddUIEvent(CommonGameEvent.OnGameStart, OnGameStart);
        m_btn_pause.Clicked.Add(static () => GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.Pause));
        m_btn_time_speed.Clicked.Add(OnClickTimeSpeed);
        m_btn_Auto.Clicked.Add(OnClickAuto);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Without a row for the carried weapon the icon stays as it is. The atlas name serves as
        // both folder and file name.
        if (TableManager.Instance.Config.InWeapon.GetOrDefault(GameDataManager.Instance.EquipmentAndBagModule.GetInSideWeaponsID()) is { } weapon)
            m_img_weaponSlotIcon.Sprite = VexaResourcesLoader.Load<Atlas>($"ArtRaw/Skeleton/Weapon/{weapon.SkinAtlas}/{weapon.SkinAtlas}{AssetEndings.Atlas}")?[weapon.LeftResourceID];
        m_img_MapSprite.Sprite = IconMgr.Instance.MiniMap.Get(Services.MapService.Config.MiniMap);
    }

    private void OnGameStart()
    {
        // The handlers are fed with current values by hand. The previous health of 0 has no
        // effect, since OnHeroHPChange here does not read it.
        var (hero, statistics) = (Services.HeroService, Services.StatisticsService);
        OnTimeChange(Services.MapService.ShowTime);
        OnHeroEXPChange(hero.ExpPorgress);
        OnHeroLevelChange(hero.Level);
        OnHeroHPChange(hero.HeroHpPorgress, hero.HeroAttributes.GetValue(Rules.AttrType.HP), 0);
        (m_text_coin.Text, m_text_incoin.Text) = ($"{statistics.Coin}", $"{statistics.InCoin}");
        ShowKills();
        GameState.TimeScale = 1;
    }

    private void OnHeroHPChange(float share, float current, float previous)
    {
        m_img_hp.FillAmount = Math.Max(share, 0);
        // The limits belong to the worse colour: exactly half is already Hurt, exactly a quarter
        // already Dying. Bar and text are held at zero when health falls below it.
        m_img_hp.Colour = share > 0.5f ? Healthy : share > 0.25f ? Hurt : Dying;
        var most = Services.HeroService.HeroAttributes.GetValue(Rules.AttrType.MAX_HP);
        m_text_hp_barPrgress.Text = $"{MathF.Round(Math.Max(current, 0))}/{MathF.Round(most)}";
    }

    /// <summary>
    /// The sample is the name of a child that shows the number; if there is no such child, or it
    /// has no NumberPopup, nothing appears.
    /// </summary>
    private void OnFlyText(string text, Vector2 place, string sample) =>
        m_go_DownWidgetParent.Find(sample)?.Get<NumberPopup>()?.Show(text, place + TextOffset);

    /// <summary>The map moves below the hero's point.</summary>
    private void OnHeroPositionChange(Vector2 place)
    {
        // The picture moves against the hero. On a map 1024 wide a step is 10 units, so a hero at
        // (5, 3) puts it at (-50, -40). The width sets the scale for both axes.
        var map = (Panel)m_img_MapSprite.Node;
        map.AnchoredPosition = (MapCentre - place) * map.Width / MapSteps;
    }

    private void OnHeroEXPChange(float share) => m_img_PlayerExpBar.FillAmount = share;

    private void OnHeroLevelChange(int level) => m_text_Level.Text = $"Lv.{level}";

    private void ShowKills() => m_text_count.Text = $"{Services.StatisticsService.MonsterKills}";

    private void OnTimeChange(int seconds)
    {
        // The clock shows the seconds handed in, while the bar follows the director: 90 of 120
        // gives 75%. Rounding down keeps 100% for the real end, and a duration of 0 counts as no
        // progress.
        var director = Services.MapService.Director;
        var share = director.Duration > 0 ? (float)Math.Clamp(director.Time / director.Duration, 0, 1) : 0;
        m_text_time.Text = GameUITool.FormatTimeSimple(seconds);
        m_img_progress.FillAmount = share;
        m_text_progress.Text = $"{MathF.Floor(share * 100)}%";
    }

    private void OnTimeLineEvent(TimeLineEvent news, object parameter)
    {
        // The last two cases also look into the parameter; if it has another type or other
        // content, the event passes without effect.
        switch (news)
        {
            case TimeLineEvent.WarComming:
                Announce("大量敌人来袭！", SoundRes.Sound_Enemy_Warning);
                break;
            case TimeLineEvent.BossComming:
                // The music fades out before the boss is announced.
                AudioMgr.Instance.Stop(AudioType.Music, fadeout: true);
                Announce("首领来袭！", SoundRes.Sound_Enemy_Warning);
                break;
            case TimeLineEvent.RefreshItem:
                Announce("道具出现了！", SoundRes.Sound_Item_Warning);
                break;
            case TimeLineEvent.BossStep:
                GameEventMgr.Instance.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.Boss);
                break;
            case TimeLineEvent.WaveMonster:
                GameEventMgr.Instance.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.WaveMonster);
                break;
            case TimeLineEvent.SceneEvent when parameter is GenSceneEventData { colliderEventIds: var triggers } && triggers.Contains(1):
                GameEventMgr.Instance.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.Teleport);
                break;
            case TimeLineEvent.WaitPlayerToTrigger when parameter is WaitPlayerToTriggerData { needInWaitProcedure: true }:
                GameEventMgr.Instance.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.WaitPlayerToTrigger);
                break;
        }
    }

    private void Announce(string text, string sound)
    {
        // The text is itself the key into the UI sheet. Warnings that come by OnShowTextWarning
        // skip this lookup and are shown as they arrive.
        ShowWarning(LocalizationMgr.Instance.GetText(text, TextSheet.UI));
        GameBattleManager.Instance.PlaySound(sound);
    }

    private void ShowWarning(string text)
    {
        // An older timer would hide the new text too early: with warnings at 0 and 1.5 seconds it
        // would vanish at 2 instead of 3.5.
        warning?.Stop();
        m_text_wraning.Text = text;
        m_go_warning.Active = true;
        warning = m_canvas!.After(WarningSeconds, () => m_go_warning.Active = false);
    }

    private void OnBossOrAreaMonsterHPChange(BossHPChange boss)
    {
        // Other monsters are left to the bars on the field.
        if (!boss.isBoss)
            return;
        m_go_boss_hp.Active = boss.current > 0;
        m_text_boss_Name.Text = boss.name;
        // A boss that is not in the cache keeps the icon shown before, while name and health are
        // still updated.
        if (GameBattleManager.Instance.EcsCache.MonsterCache.TryGet(boss.entityId, out var king))
            m_img_boss_icon.Sprite = IconMgr.Instance.Monster.Get(TableManager.Instance.Config.InMonster[king.id].Res.ID);
        m_img_boss_hp1.FillAmount = m_img_boss_hp2.FillAmount = boss.current / boss.max;
        // Rounded up, so a boss with 1 of 500 left reads 1% and not 0% while it lives.
        m_text_boss_hp.Text = $"{MathF.Ceiling(100 * boss.current / boss.max)}%";
    }

    private void OnHeroDamageTarget()
    {
        // The old timer must be asked before it is stopped and replaced. Hits at 0, 2 and 4
        // seconds count 1, 2, 3; one at 8 begins again at 1, as the timer ran out at 7.
        currCombe = combo is { IsOver: false } ? currCombe + 1 : 1;
        combo?.Stop();
        combo = m_canvas!.After(ComboSeconds, () => m_go_Combe.Active = false);
        // A single hit starts the timer but is not shown; the display begins with the second.
        if (currCombe < 2)
            return;
        m_text_combe.SetLocalTextFormat("<size=72>{0}</size> 连击", TextSheet.UI, currCombe);
        m_go_Combe.Active = true;
    }

    private void OnClickTimeSpeed()
    {
        speedRank = speedRank == 1 ? 2 : 1;
        GameState.TimeScale = speedRank;
        m_text_time_speed.Text = $"x{speedRank}";
    }

    private void OnClickAuto()
    {
        // The highlight itself holds the state of the automatic mode; it is switched first and
        // then passed to the hero, so both agree.
        m_go_AutoHeightLight.Active = !m_go_AutoHeightLight.Active;
        Services.HeroService.SetAuto(m_go_AutoHeightLight.Active);
    }
}
