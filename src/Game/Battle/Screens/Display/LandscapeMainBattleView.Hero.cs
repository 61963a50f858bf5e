/*
 * Turns news about the hero into what the display shows: health, level, coins, combo, map and the
 * arrow towards far monsters. Most handlers write straight to their controls, but two pairs share
 * state. OnHeroDamageTarget counts hits and leaves the showing to ShowCombo, and LookForMonsters
 * chooses farGoal, towards which OnHeroPositionChange keeps the arrow turned. That method also
 * moves everything that has to stay with the hero on screen.
 */
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>How the hero is, what he has earned, and where he looks.</summary>
public partial class LandscapeMainBattleView
{
    private const double ComboSeconds = 3;
    private const float ComboShown = 2;
    private const float SecondsToFollow = 0.4f;
    private const float SecondsBetweenLooks = 0.5f;
    private const float CoinFlight = 0.45f;
    private const int MostCoinsInFlight = 6;
    private const float Glassy = 0.3f;
    /// <summary>
    /// The most that a corner's alpha changes in one call of ShowThrough, not in a second.
    /// </summary>
    private const float FadeStep = 0.08f;

    /// <summary>How much of the field a map picture shows, and what lies in its middle.</summary>
    private const float MapSteps = 102.4f;
    /// <summary>
    /// The place at which the map picture stands unmoved.
    /// </summary>
    private static readonly Vector2 MapCentre = new(0, -1);

    /// <summary>From his feet to where he is aimed at.</summary>
    internal static readonly Vector2 HeroMiddle = new(0, 0.6f);

    private static readonly Colour Healthy = Colour.Parse("#7BE05A");
    private static readonly Colour Hurt = Colour.Parse("#FFB52E");
    private static readonly Colour Dying = Colour.Parse("#FF5A4F");

    /// <summary>
    /// Coins that have landed, kept for the next flight. A copy is made only when none is spare, so
    /// there are no more of them than may fly at once.
    /// </summary>
    private readonly Stack<Node> spareCoins = new();
    private int coinsInFlight;
    /// <summary>
    /// Null while there is nothing to point at, or while it is in sight.
    /// </summary>
    private Vector2? farGoal;
    /// <summary>
    /// Endlessly long ago, so the first hit starts a combo at 1.
    /// </summary>
    private double lastCombeTime = double.NegativeInfinity;
    private int currCombe;
    private int combeTimer;
    /// <summary>
    /// True from the moment a showing is ordered until ShowCombo has run.
    /// </summary>
    private bool hasComboNews;

    /// <summary>
    /// The limits belong to the worse colour: exactly 0.5 is Hurt, exactly 0.25 is Dying.
    /// </summary>
    internal static Colour ColourOf(float health) => health > 0.5f ? Healthy : health > 0.25f ? Hurt : Dying;

    private void OnHeroHPChange(float share, float current, float previous)
    {
        m_img_hp.FillAmount = Math.Max(share, 0);
        m_img_hp.Colour = ColourOf(share);
        // After a loss the second bar waits 0.2 seconds and then takes 0.4 to slide down, so the
        // lost part stays visible. Otherwise it is set to the new value directly.
        if (current < previous)
            m_img_hp1.Get<UIImageSliderChange>()!.StartFillChange(m_img_hp.FillAmount, SecondsToFollow, delay: SecondsToFollow / 2);
        else
            m_img_hp1.FillAmount = m_img_hp.FillAmount;
        var most = Services.HeroService.HeroAttributes.GetValue(Rules.AttrType.MAX_HP);
        m_text_hp_barPrgress.Text = $"{MathF.Round(Math.Max(current, 0))}/{MathF.Round(most)}";
    }

    private void OnHeroEXPChange(float share) => m_img_PlayerExpBar.FillAmount = share;

    /// <summary>A level lets one card more wake up, while the player carries one that sleeps.</summary>
    private void OnHeroLevelChange(int level)
    {
        m_text_Level.Text = GameUITool.FormatLevel(level);
        // The skill view opens by itself only if there are points to spend and the player has not
        // turned that off.
        if (Services.MagicCardService.PointsLeft > 0 && !GameDataManager.Instance.MagicCardModule.NotAutoShow)
            EventMgr.Send(BattleEvent.PushProcedure, GameProcedureDefine.SkillView);
        ShowCardsToWake(isOnlyGrowth: false);
    }

    private void ShowCardsToWake(bool isOnlyGrowth)
    {
        // News of growth alone leaves the red dot as it was.
        if (!isOnlyGrowth)
            m_go_SkillRedot.Active = Services.MagicCardService.PointsLeft > 0;
    }

    private void OnMonsterKill() => m_text_count.Text = $"{Services.StatisticsService.MonsterKills}";

    /// <summary>
    /// The number is right at once, whether or not a coin flies for it.
    /// </summary>
    private void OnCoinChange(int coins)
    {
        m_text_coin.Text = $"{coins}";
        FlyCoin();
    }

    /// <summary>A coin goes from the hero to its counter, which pops when it arrives. A few stand for many.</summary>
    private void FlyCoin()
    {
        if (coinsInFlight >= MostCoinsInFlight)
            return;
        coinsInFlight++;
        var coin = spareCoins.TryPop(out var known) ? known : m_go_flyCoin.Copy(m_go_flyCoin.Parent!);
        var (from, to) = (m_rect_status.LocalPosition.AsVector2(), transform.ToLocal(m_go_coin.Position.AsVector2()));
        // Coins in the air together take different curves: the first bends at -20 from the middle,
        // the second at 20, the sixth at 180.
        var bend = (from + to) / 2 + new Vector2(-60 + 40 * coinsInFlight, 120);
        coin.LocalPosition = new Vector3(from, 0);
        coin.Active = true;
        // Three blends make a quadratic curve from hero to counter. Halfway, the coin's place is a
        // quarter from, half bend and a quarter to.
        Tween.Of(coin).Value(0, 1, CoinFlight, share => coin.LocalPosition = new Vector3(
            Vector2.Lerp(Vector2.Lerp(from, bend, share), Vector2.Lerp(bend, to, share), share), 0), Ease.InOutQuad).Then(() =>
        {
            coinsInFlight--;
            coin.Active = false;
            spareCoins.Push(coin);
            Pop(m_go_coin);
        });
    }

    private void OnInCoinChange(int coins)
    {
        m_text_incoin.Get<TextNumberChange>()!.NumberChangeToTarget("{0}", coins);
        Pop(m_go_incoin);
    }

    private void OnSeasonCoinChange(int coins)
    {
        // Without season coins the whole counter is hidden.
        m_go_season.Active = coins > 0;
        m_text_season.Get<TextNumberChange>()!.NumberChangeToTarget("{0}", coins);
    }

    private static void Pop(Node counted) => counted.Get<Animator>()!.Play("pop", 0, 0);

    private void OnHeroDamageTarget()
    {
        var now = Node.Scene.Clocks.Battle.Now;
        // Each hit renews the three seconds: hits at 0, 2 and 4 make 3, and one at 8 starts again
        // at 1.
        currCombe = now - lastCombeTime < ComboSeconds ? currCombe + 1 : 1;
        lastCombeTime = now;
        if (currCombe < 2 || hasComboNews)
            return;
        // Hundreds can be hit in one frame; the number is shown once.
        hasComboNews = true;
        // The count goes on rising until ShowCombo reads it, so the number shown includes the hits
        // that came after this one.
        m_canvas!.After(0, ShowCombo);
    }

    private void ShowCombo()
    {
        // Cleared first, for as long as it is set OnHeroDamageTarget orders no further showing.
        hasComboNews = false;
        m_text_combe.SetLocalTextFormat("<size=72>{0}</size> 连击", TextSheet.UI, currCombe);
        m_uiAnimator_Combe.Node.Active = true;
        m_uiAnimator_Combe.Intro();
        // The timer of the last showing would otherwise take this number away too early.
        TimerMgr.Instance.RemoveTimer(combeTimer);
        combeTimer = AddUITimer(ComboShown, () => m_uiAnimator_Combe.Outro());
    }

    private void ShowScreenEffect(ScreenEffect effect)
    {
        if (effect is not (ScreenEffect.Flush or ScreenEffect.HeroFlush))
            return;
        m_animation_flush.Node.Active = true;
        // The enum's name is the animation's name, so the two have to be renamed together.
        m_animation_flush.Play(effect.ToString(), 0, 0);
    }

    private void ShowScreenEffectLooop(ScreenEffect effect, bool isOver)
    {
        if (effect == ScreenEffect.HeroFlushLoop)
            m_animation_flush_loop.Node.Active = !isOver;
    }

    /// <summary>The map moves below the hero's point, and what belongs round him comes along.</summary>
    private void OnHeroPositionChange(Vector2 place)
    {
        var map = (Panel)m_img_MapSprite.Node;
        // The map goes against the hero's steps. If it is 1024 wide, a step is 10 units, and a
        // hero at (3, 4) puts it at (-30, -50).
        map.AnchoredPosition = (MapCentre - place) * map.Width / MapSteps;
        var on = transform.FromWorld(place + HeroMiddle, Services.CameraService.Camera);
        m_rect_status.LocalPosition = m_tf_MonsterArrowParent.LocalPosition = new Vector3(on, 0);
        // Also brings the aim widget to his feet, as its setter does both.
        aim.Way = Services.HeroService.HeroDirection;
        ShowThrough(m_rect_HeroCorner, on);
        ShowThrough(m_rect_MapCorner, on);
        ShowThrough(m_rect_StrikeCorner, on);
        // Asked again because hero and camera have moved since the goal was chosen. Here the arrow
        // is only turned or hidden; LookForMonsters is what shows it.
        if (farGoal is { } goal && IsBeyond(goal))
            m_tf_MonsterArrowParent.Turn = HeroAimWidget.AngleOf(goal - place);
        else
            m_tf_MonsterArrowParent.Active = false;
    }

    /// <summary>Where the hero walks behind a corner of the display, it makes way for him.</summary>
    private static void ShowThrough(Panel corner, Vector2 hero)
    {
        var group = corner.Get<PanelGroup>()!;
        var goal = corner.Area.Contains(hero - corner.LocalPosition.AsVector2()) ? Glassy : 1;
        // Goes to the goal in small steps and lands exactly on it: from 1 down to 0.3 takes nine
        // calls.
        group.Alpha += Math.Clamp(goal - group.Alpha, -FadeStep, FadeStep);
    }

    private static bool IsBeyond(Vector2 place)
    {
        // Distance is taken from the camera's place on each axis, so sight counts to one side
        // only. With a sight of 8 across, something 8 away is still seen and something 8.1 away is
        // not.
        var (away, sight) = (Vector2.Abs(place - Services.CameraService.CameraPosition), Services.CameraService.CameraSize);
        return away.X > sight.X || away.Y > sight.Y;
    }

    /// <summary>When the nearest monster is out of sight, an arrow says where it is. What the level waits for comes first.</summary>
    private void LookForMonsters()
    {
        // While the game does not run, goal and arrow stay as they are.
        if (!GameState.IsRunning)
            return;
        var hero = Services.HeroService.HeroPosition;
        // A negative number means that no monster was found; with no goal of the map either, this
        // is null and the arrow goes.
        var goal = Services.MapService.FindGoal(hero) ?? (Battle.NearestMonster(hero) is var monster and >= 0 ? Battle.PlaceOf(monster) : null);
        farGoal = goal is { } place && IsBeyond(place) ? goal : null;
        m_tf_MonsterArrowParent.Active = farGoal is not null;
    }
}
