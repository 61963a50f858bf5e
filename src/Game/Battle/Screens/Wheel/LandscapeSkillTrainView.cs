/*
 * Runs a paid wheel whose prizes are settled before it turns: Display stores them, Place draws
 * where they stand, and the Turn routine waits until OnClickContinue has taken the price. Turn
 * then moves the light to each prize, or once for a wide light, and ends in ShowReward, which
 * teaches the skills and grants the gold. OnClickQuick stops the routines and reaches ShowReward
 * by a short delay instead. The fields startDisplay and handler tell these paths whether the wheel
 * is paid for and still running.
 */
using System.Collections;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Screens;

/// <summary>The lucky wheel: a light runs round sixteen places, and the hero learns what it stops on.</summary>
public partial class LandscapeSkillTrainView : UIWindow
{
    private const int MAX_SIZE = 16;

    /// <summary>Beyond these a single turn wins them all, side by side.</summary>
    private const int MostTurns = 4;
    /// <summary>
    /// Full rounds before each stop: 8 times 16 is 128 places on top of the goal.
    /// </summary>
    private const int Turns = 8;

    private const int PriceStep = 50;
    private const float SecondsToQuick = 1.5f;
    private const float SecondsToCount = 3;
    private const float SecondsOfTick = 0.1f;

    private readonly Skill3Widget[] skill3Widgets = new Skill3Widget[MAX_SIZE];
    /// <summary>
    /// Places of the prizes, in the order of reward: result[i] is where reward[i] stands.
    /// </summary>
    private readonly List<int> result = [];
    private SkillGroupUnit[] reward = [];
    private int coin;
    private bool startDisplay;
    private bool isPlayWheelSound;
    private Routine? handler;
    private Routine? counting;

    public override string UIPath => "Battle/";

    private static ServiceCenter Services => GameBattleManager.Instance.SceService;

    private static BattleShopService Shop => Services.BattleShopService;

    private static int PaidBefore => Shop.GetOtherRefreshCount(nameof(LandscapeSkillTrainView));

    /// <summary>
    /// Grows with each paid turn on record: 50, then 100, then 150.
    /// </summary>
    private static int Price => (PaidBefore + 1) * PriceStep;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    /// <summary>Prepares a wheel.</summary>
    /// <param name="select">What is won, then what else stands on the wheel.</param>
    /// <param name="coin">Gold that comes with it.</param>
    /// <param name="pool">Fills the places that are left.</param>
    public void Display(List<SkillGroupUnit> select, int rewardCount, int coin, List<SkillGroupUnit> pool)
    {
        StopStepRoutine(handler);
        (this.coin, startDisplay, isPlayWheelSound) = (Math.Max(coin, 0), false, false);
        // A copy, because Place appends fillers to select afterwards.
        reward = [.. select.Take(rewardCount)];
        if (reward.Length == 0)
        {
            // The procedure that has opened this window must be current before it can be left.
            m_canvas!.After(0, OnClickClose);
            return;
        }
        m_text_coin.Text = "0";
        m_text_Coins.Text = GameUITool.GetSimpleNumber(BattlePrice.Held);
        BattlePrice.Show(m_text_Price, $"x{Price}", Price);
        ShowButtons(canPay: true);
        m_go_reward_parent.Active = false;
        Place(select, pool);
        handler = StartStepRoutine(Turn(isWide: reward.Length > MostTurns));
        if (GameBattleManager.AutoBattle)
            OnClickQuick();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_continue.Clicked.Add(OnClickContinue);
        m_btn_close2.Clicked.Add(OnClickClose);
        m_btn_Close.Clicked.Add(OnClickClose);
        m_btn_quick.Clicked.Add(OnClickQuick);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        for (var i = 0; i < MAX_SIZE; i++)
            skill3Widgets[i] = WidgetOn<Skill3Widget>(m_go_root.Find($"{i}/#Skill3Widget")!);
    }

    private void ShowButtons(bool canPay)
    {
        m_btn_continue.Node.Active = m_btn_close2.Node.Active = m_go_Held.Active = canPay;
        // The gold counter takes over once the pay buttons are gone, and only if there is gold to
        // win.
        m_go_coin.Active = !canPay && coin > 0;
        (m_btn_quick.Node.Active, m_btn_Close.Node.Active) = (false, false);
    }

    /// <summary>Draws where the prizes stand, and fills the rest of the wheel.</summary>
    private void Place(List<SkillGroupUnit> select, List<SkillGroupUnit> pool)
    {
        // Appends to the caller's own list. The pool needs at least one entry if select holds
        // fewer than 16.
        while (select.Count < MAX_SIZE)
            select.Add(pool[MathCommonFunction.random.NextInt(pool.Count)]);
        result.Clear();
        if (reward.Length > MostTurns)
        {
            // Neighbouring places that may wrap round: five prizes from 14 take 14, 15, 0, 1 and
            // 2.
            var first = MathCommonFunction.random.NextInt(MAX_SIZE);
            result.AddRange(Enumerable.Range(first, reward.Length).Select(static place => place % MAX_SIZE));
        }
        // Draws again when a place is taken, so no two prizes share one. A wide result is full
        // already and skips this.
        while (result.Count < reward.Length)
        {
            var place = MathCommonFunction.random.NextInt(MAX_SIZE);
            if (!result.Contains(place))
                result.Add(place);
        }
        // Prize places come first, as the prizes do in select, so Zip pairs them and the fillers
        // get what remains.
        var places = result.Concat(Enumerable.Range(0, MAX_SIZE).Except(result));
        foreach (var (place, unit) in places.Zip(select))
            Show(skill3Widgets[place], unit.Config());
    }

    private static void Show(Skill3Widget cell, SkillGroupCfg group)
    {
        var first = TableManager.Instance.Config.InSkill.Get(group.Group[0]).Effect.FirstOrDefault();
        cell.Reset();
        cell.Icon = group.Icon;
        cell.Type = group.Type;
        // Lucky gold shows its amount; a count of 1 leaves the label empty.
        cell.Count = first?.Type == EffectType.LUCKY_GOLD ? Services.MapService.GetChapterCoin(first.ID) : 1;
    }

    private void OnClickContinue()
    {
        // The flag is tested first, so a second click can't pay again.
        if (startDisplay || !TryPay())
            return;
        // Must follow the payment, since Price is derived from this count.
        Shop.RecordOtherRefreshCount(nameof(LandscapeSkillTrainView), PaidBefore + 1);
        startDisplay = true;
        ShowButtons(canPay: false);
        // The timer may fire after the wheel has ended, hence the test of handler.
        AddUITimer(SecondsToQuick, () => m_btn_quick.Node.Active = startDisplay && handler is not null);
        counting = StartStepRoutine(CoinEffect());
    }

    /// <summary>Skills are forgotten when the game is closed, and their price comes back. Gold stays his.</summary>
    private bool TryPay() => reward.Any(static unit => (unit.Config().Type & (SkillGroupType.COIN | SkillGroupType.RESUME)) == 0)
        ? BattleShopService.PayForNow(Price) : BattleShopService.Pay(Price);

    /// <summary>Waits for the payment, then runs from prize to prize; a wide light runs once and stops on all of them.</summary>
    private IEnumerator Turn(bool isWide)
    {
        while (!startDisplay)
            yield return Wait.FixedStep;
        var (place, lit) = (0f, -1);
        // A wide light travels to the first place only; its width covers the others.
        foreach (var goal in isWide ? result[..1] : [.. result])
        {
            // For goal 5 the way ends at 133, and 133 % 16 is 5 again.
            var end = goal + Turns * MAX_SIZE;
            while (place < end)
            {
                // SpeedAt gives 10 at the start, about 43 halfway and 1 at the end, so the light
                // never stalls; Min keeps it from overshooting.
                place = Math.Min(end, place + SpeedAt(place / end) * (float)Clocks.StepSeconds);
                // Arguments are evaluated from left to right, so MoveLight gets the old place
                // before lit changes.
                if ((int)place % MAX_SIZE is var now && now != lit)
                    MoveLight(lit, lit = now, isWide ? reward.Length : 1);
                yield return Wait.FixedStep;
            }
            // Back to 0 to 15, so the next run starts where this one stopped.
            place %= MAX_SIZE;
            foreach (var won in isWide ? [.. result] : new[] { goal })
                skill3Widgets[won].Trigger();
            yield return Wait.Seconds(1);
        }
        yield return Wait.Seconds(1);
        ShowReward();
    }

    /// <summary>Places a second: slow, fast in the middle of the way, and slower and slower.</summary>
    private static float SpeedAt(float share) =>
        (1 - share) * (share * 80 + (1 - share) * 10) + share * (share + (1 - share) * 80);

    private void MoveLight(int from, int to, int width)
    {
        for (var place = 0; place < MAX_SIZE; place++)
        {
            // A from of -1 means that nothing was lit yet.
            var (was, now) = (from >= 0 && IsLit(place, from, width), IsLit(place, to, width));
            // A won cell keeps its mark; Light would play another animation over it.
            if (was != now && !skill3Widgets[place].IsWon)
                skill3Widgets[place].Light = now;
        }
        // The tick sounds at most once in 0.1 seconds, however fast the light moves.
        if (isPlayWheelSound)
            return;
        isPlayWheelSound = true;
        PlaySound($"Battle/{SoundRes.Sound_Lucky_Wheel}");
        AddUITimer(SecondsOfTick, () => isPlayWheelSound = false);
    }

    /// <summary>
    /// Counts forward from first round the wheel: with first 14 and width 5, place 1 is 3 steps on
    /// and lit, place 3 is 5 steps on and dark.
    /// </summary>
    private static bool IsLit(int place, int first, int width) => (place - first + MAX_SIZE) % MAX_SIZE < width;

    private void OnClickQuick()
    {
        AudioMgr.Instance.Stop(AudioType.Sound, fadeout: false);
        // Turn must stop here, or it would reach ShowReward as well and give the prizes twice.
        StopStepRoutine(handler);
        StopStepRoutine(counting);
        handler = null;
        m_btn_quick.Node.Active = false;
        m_text_coin.Text = $"{coin}";
        // Clears marks that Turn has left, so all prizes are triggered together.
        foreach (var cell in skill3Widgets)
            cell.Reset();
        foreach (var place in result)
            skill3Widgets[place].Trigger();
        m_canvas!.After(1, ShowReward);
    }

    private IEnumerator CoinEffect()
    {
        for (var time = 0f; time < SecondsToCount; time += (float)Clocks.StepSeconds)
        {
            // With 300 gold, half of the 3 seconds shows 150. Only the label changes; ShowReward
            // grants the gold.
            m_text_coin.Text = $"{(int)(time / SecondsToCount * coin)}";
            yield return Wait.FixedStep;
        }
        m_text_coin.Text = $"{coin}";
    }

    /// <summary>Teaches the hero what he has won. Whoever wins a skill twice gets two levels of it.</summary>
    private void ShowReward()
    {
        handler = null;
        PlaySound($"Battle/{SoundRes.Sound_Lucky_Show}");
        ShowButtons(canPay: false);
        m_btn_Close.Node.Active = m_go_reward_parent.Active = true;
        // Worked out before Learn runs. A unit won twice with Next at 2 gets cards for levels 2
        // and 3.
        var levels = reward.Select((unit, place) => (unit, Level: unit.Next + reward.Take(place).Count(earlier => earlier == unit))).ToArray();
        ShowRow<Skill2Widget, (SkillGroupUnit Unit, int Level)>(
            m_go_reward_root, levels, static (card, prize) => card.Display(prize.Unit.Config(), prize.Level));
        foreach (var unit in reward)
            Services.SkillGroupService.Learn(unit);
        Services.StatisticsService.RewardCoinOrExpOrSeasonCoin(coin, (int)PropDefine.GoldCoin);
        if (GameBattleManager.AutoBattle)
            OnClickClose();
    }

    private void OnClickClose()
    {
        Show(false);
        EventMgr.Send(BattleEvent.PopProcedure);
    }
}
