/*
 * Interrupts one fight thirty times in a random order and demands after each time that it runs
 * again. The table names for each interruption how it begins and which buttons end it; the test
 * draws a row, begins it, waits until the fight stands, presses the buttons in their order and
 * waits until the battle's clock moves. Begin from FieldFixture starts the battle, and ButtonOf
 * looks the buttons up in the open windows. The seed of each case fixes the order, so a failure
 * can be repeated.
 */
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Flow;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Battle;

/// <summary>Whatever interrupts a fight, in whatever order: it goes on afterwards.</summary>
public sealed class InterruptionTests : FieldFixture
{
    /// <summary>
    /// The buttons are pressed from left to right, as with the mystery box, which needs two. An
    /// empty list means that the fight has to go on by itself. Rows for chapters must stay the last
    /// two, because the test leaves them out by their position.
    /// </summary>
    private static readonly (string Name, Action<InterruptionTests> Begin, string[] Ways)[] interruptions =
    [
        ("a pause", static _ => Push(GameProcedureDefine.Pause), ["m_btn_continue"]),
        ("a pick", static _ => Push(GameProcedureDefine.LevelUp), ["m_btn_select"]),
        ("magic cards", static _ => Push(GameProcedureDefine.SkillView), ["m_btn_close"]),
        ("tasks", static _ => Push(GameProcedureDefine.Task), ["m_btn_exit"]),
        ("the bag", static _ => Push(GameProcedureDefine.HeroEquip), ["m_btn_Back"]),
        ("gifts", static _ => Push(GameProcedureDefine.Bag), ["m_btn_close"]),
        ("a lucky box", static _ => Find(1005031), ["m_btn_close2"]),
        ("a money box", static _ => Find(1005032), ["m_btn_close2"]),
        ("a mystery box", static _ => Find(1005033), ["m_btn_close", "m_btn_exit"]),
        ("death", static test => test.Kill(), ["m_btn_reviveCoin"]),
        // These belong to chapters.
        ("two taps on the way through the stage", static _ => Array.ForEach([true, true], LandscapeInMap2View.Open), ["m_btn_Back"]),
        ("the area's map", static _ => Push(GameProcedureDefine.LandscapeInMapView), []),
    ];

    /// <summary>
    /// Death is answered with a revive that costs a coin, and it may be drawn many times in thirty
    /// turns.
    /// </summary>
    public InterruptionTests() => GameDataManager.Instance.AddProp(PropDefine.ReviveCoin, 100);

    [Theory]
    [InlineData(WarType.AreaChapter, 3, 103, 1)]
    [InlineData(WarType.AreaChapter, 3, 103, 2)]
    [InlineData(WarType.AreaChapter, 3, 103, 3)]
    [InlineData(WarType.CoinChallenge, 100101, 4001001, 4)]
    [InlineData(WarType.EndLess, 1, 1601, 5)]
    public void The_fight_goes_on_after_anything(WarType war, int index, int map, int seed)
    {
        Begin(war, index, map);
        TakeSkills();
        // More than the thirty turns can use up.
        Services.HeroService.ReviveTimes = 100;
        // A new level or a lost fight would interrupt as well.
        Services.HeroService.HeroAttributes.SetValue(AttrType.EXT_PRE_EXP, -1f);
        Services.HeroService.HeroAttributes.SetValue(AttrType.EXT_REDUCE_HURT, 1f);
        var chance = new Random(seed);
        for (var turn = 0; turn < 30; turn++)
        {
            // Outside of chapters the upper bound is two less, so the last two rows are never
            // drawn.
            var (name, begin, ways) = interruptions[chance.Next(war == WarType.AreaChapter ? interruptions.Length : interruptions.Length - 2)];
            begin(this);
            Assert.True(Host.StepUntil(static () => !GameState.IsRunning, 3), $"{name} does not stop the fight.");
            foreach (var way in ways)
            {
                // Some answers show themselves late, and some windows slide in first.
                Assert.True(Host.StepUntil(() => ButtonOf(way) is not null, 3), $"{name}: nobody can press {way}.");
                // Looked up again and not kept from the wait, since the search goes by the windows
                // open now.
                ButtonOf(way)!.Click();
            }
            // IsRunning alone could be true while nothing moves; the clock has to pass this value
            // as well.
            var before = GameState.Now;
            Assert.True(Host.StepUntil(() => GameState.IsRunning && GameState.Now > before, 8), $"The fight stands still after {name}.");
            // The next one may come while the last one still closes.
            Host.StepSeconds(chance.NextSingle());
        }
    }

    /// <summary>Who comes back takes a moment to get up.</summary>
    private void Kill()
    {
        // An earlier death may still be ending, and a hero who is not yet up cannot fall anew.
        Host.StepUntil(static () => Services.HeroService.IsLive, 2);
        Services.HeroService.HeroAttributes.SetValue(AttrType.HP, 0f);
    }

    /// <summary>Something lies at the hero's feet.</summary>
    private static void Find(int item) => GameBattleManager.Instance.CreateItem(Services.HeroService.HeroPosition, item);

    private static void Push(GameProcedureDefine what) => GameEventMgr.Instance.Send(BattleEvent.PushProcedure, what);

    /// <summary>The button in the window that came last; others may still be closing.</summary>
    private static Button? ButtonOf(string name) => Manager.GetAllWindowList().Where(static window => window.Visible)
        .Select(window => window.Node.FindDeep(name)?.Get<Button>()).LastOrDefault(static button => button is { IsShown: true });
}
