/*
 * Plays the game at random from a seed, through bad nets, power failures and ends of days, and
 * checks after each deed that the books still balance. The theory enters a saved player, then Do
 * turns a number into a deed: a restart, weather, passing time, a fight or a tap. StepUntil moves
 * game and net on together, and Pass lets both leap. Open and Close frame a session, and the
 * folder outlives it, so progress must come back from what was stored. Mistakes are gathered and
 * asserted at the end, while a game that hangs fails at once.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using GameConfig;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Samples;
using Vexa.Studio;
using Vexa.Tests;

namespace Vexa.Journeys;

/// <summary>
/// Somebody plays as chance will have it: he taps about, fights, and leaves the game whenever he likes, also when the power fails,
/// the net is bad or a day ends. Whatever he had is accounted for.
/// </summary>
public sealed partial class WeekJourneys : IDisposable
{
    private const int DeedsADay = 40;
    private const int DeedsAfterMidnight = 10;

    /// <summary>Of the hundred kinds of deeds nearly all are taps, or turns in a fight.</summary>
    private const int SomeTap = 99;

    /// <summary>Who can buy much meets more: money, keys to all chests, tickets, drawings and what heroes need.</summary>
    private const string Purse = "1001001,20000;1001002,300000;1001005,20;1001011,30;2001001,60;2001002,60;2001003,30;2002001,300;2002002,300;2002003,300;2002004,300;2002005,300;2002006,300;4002001,300;4001999,100";

    /// <summary>With the week, a month, a year and a season end.</summary>
    private static readonly DateTimeOffset Start = new(2026, 12, 30, 18, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// The seed modulo three picks one: seed 3 gives index 0, the middle player.
    /// </summary>
    private static readonly string[] players = [SavedPlayers.Middle, SavedPlayers.Rich, SavedPlayers.New];

    private readonly string folder = Directory.CreateTempSubdirectory("vexa-journey").FullName;
    private readonly Books books = new();
    private readonly List<string> mistakes = [];
    private readonly List<string> deeds = [];
    /// <summary>
    /// Taps by path in the tree, kept over restarts, so that new places stay preferred in later
    /// sessions.
    /// </summary>
    private readonly Dictionary<string, int> tapped = [];
    private readonly WeatherNet net;
    private Random luck = new(0);
    private Traveller player = null!;

    public WeekJourneys()
    {
        net = new WeatherNet(Path.Combine(folder, "server"), Start);
        // The log is static and outlives this object, so Dispose has to take Keep off again.
        EngineLog.Written += Keep;
    }

    /// <summary>Two days, or a whole week for each seed that is asked for.</summary>
    public static TheoryData<int, int> Stretches => Environment.GetEnvironmentVariable("VEXA_WEEKS") is { Length: > 0 } seeds
        ? [.. seeds.Split(' ').Select(static seed => (int.Parse(seed, CultureInfo.InvariantCulture), 7))]
        : [(3, 2)];

    private string LatestDeeds => string.Join(", ", deeds.TakeLast(8));

    private static GameDataManager Game => GameDataManager.Instance;

    private static bool IsAtHome => UIManager.Instance.GetWindow<LandscapeMainLobbyView>() is not null;

    private static bool IsFighting => Game.CurrenGameState == GameEnterDefine.Battle && GameState.IsStart;

    private bool IsAnythingForSale => player.FindTappable().Any(static panel => panel.Get<PropCostButton>() is not null);

    public void Dispose()
    {
        EngineLog.Written -= Keep;
        // The net goes before the folder, since the server's files lie in it.
        net.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [MemberData(nameof(Stretches))]
    public void Whatever_happens_in_a_week_all_that_somebody_had_is_accounted_for(int seed, int days)
    {
        (luck, Chance.Shared) = (new Random(seed), new Chance(seed));
        // Open draws the seed of the battles from luck, so the seeded Random must be in place
        // before it.
        Open();
        // The first session only serves to store the chosen player: he is entered while the
        // archive is collected, so it has to end by leaving and not by a power failure.
        ArchiveMgr.Instance.Collecting += () => SavedPlayers.Enter(players[seed % players.Length], ServerTimeMgr.Instance.GetNowTime());
        Close(isKilled: false);
        Open();
        Game.AddProp(Purse);
        Game.EquipmentAndBagModule.ClearCacheInfo();
        for (var day = 1; day <= days; day++)
        {
            for (var deed = 0; deed < DeedsADay; deed++)
                Do(luck.Next(100));
            // He stands before something for sale when the day ends.
            for (var deed = 0; deed < DeedsADay && !IsAnythingForSale; deed++)
                Do(SomeTap);
            Do(SomeTap);
            // Goes to one to three seconds before midnight. On the first day the clock starts at
            // 18:00, so at most 21599 s are left. If the deeds have already crossed midnight, the
            // difference is negative and Pass takes it as zero.
            Pass((Start.Date.AddDays(day) - net.Now.UtcDateTime).TotalSeconds - luck.Next(1, 4));
            for (var deed = 0; deed < DeedsAfterMidnight; deed++)
                Do(SomeTap);
            Pass(luck.Next(18) * 3600);
        }
        Close(isKilled: false);
        Assert.True(mistakes.Count == 0, $"With seed {seed}:\n{string.Join('\n', mistakes)}");
    }

    /// <summary>
    /// Kinds 0 to 3 restart, 4 to 6 turn the weather, 7 and 8 let time pass, and 9 goes out if he
    /// is at home; the rest fight or tap. A host that is over restarts whatever the kind. The books
    /// are balanced after each deed, so a mistake is reported with the deeds that led to it.
    /// </summary>
    private void Do(int kind)
    {
        switch (kind)
        {
            // There is a button that ends the game.
            case var _ when kind < 4 || player.Host.IsOver:
                Restart();
                break;
            case < 7:
                var (weather, seconds) = ((Weather)luck.Next(1, 4), luck.Next(2, 40));
                deeds.Add($"the net is {weather} for {seconds} s");
                net.Turn(weather, seconds);
                break;
            case < 9:
                Pass(60 * luck.Next(1, 120));
                break;
            case < 10 when IsAtHome:
                GoOut();
                break;
            default:
                if (IsFighting && GameState.IsRunning)
                    Fight(luck.Next(5, 90));
                else
                    Tap();
                break;
        }
        mistakes.AddRange(books.Balance().Select(mistake => $"Deed {deeds.Count}: {mistake}. Before: {LatestDeeds}."));
    }

    /// <summary>Mostly what he has not tapped yet, now and then just somewhere; once, twice at once, or steadily on.</summary>
    private void Tap()
    {
        // The net may have a question, over all windows.
        if (Press("Package", "Update"))
            return;
        Assert.True(StepUntil(() => player.FindTappable().Length > 0, 20), $"Nothing answers any more after {LatestDeeds}.");
        // The lowest score wins: the taps so far, a fifth of them for what matters, plus up to 3
        // by chance. After ten taps a buy button scores 2 to 5, like a plain one after two; a
        // plain one with three taps loses to anything untapped.
        var next = player.FindTappable().MinBy(panel => tapped.GetValueOrDefault(panel.PathInTree) * (Matters(panel) ? 0.2 : 1) + 3 * luck.NextDouble())!;
        tapped[next.PathInTree] = tapped.GetValueOrDefault(next.PathInTree) + 1;
        // What darkens the rest can only be tapped beside the window.
        var place = next.Name == "ModalSprite(Clone)" ? new Vector2(4)
            : luck.Next(10) == 0 ? new Vector2(luck.Next((int)player.Host.ScreenSize.X), luck.Next((int)player.Host.ScreenSize.Y))
            : next.MiddleOnScreen();
        // One in ten is a double tap and one in ten a series of five. Even a pause of 0 runs one
        // step.
        var (times, pause) = luck.Next(10) switch { 0 => (2, 0.05), 1 => (5, 0.4), _ => (1, 0) };
        // Notes what really lies at the place, since another panel may cover the chosen one.
        var path = player.Host.Scene.System<Pointers>().Find(place)?.Node.PathInTree.Split('/') ?? ["nothing"];
        deeds.Add($"taps {path[^1]} of {Array.Find(path, static name => name.Contains("View"))}{(times > 1 ? $" {times} times" : "")}");
        for (; times > 0; times--)
        {
            books.Read();
            player.Tap(place);
            StepSeconds(pause);
        }
        // One time in eight, news in the books is followed by a restart almost at once, when the
        // change may not have been stored yet.
        if (books.HasNews && luck.Next(8) == 0)
            Restart();
        else
            StepSeconds(luck.Next(4) == 0 ? 0.1 : 0.7);
    }

    /// <summary>It costs something, or changes what he has.</summary>
    private static bool Matters(Panel panel) => panel.Get<PropCostButton>() is not null || NameThatMatters().IsMatch(panel.Name);

    /// <summary>Into one of the fights to which taps seldom lead.</summary>
    private void GoOut()
    {
        var rows = TableManager.Instance.Config;
        Action[] ways =
        [
            static () => Game.StartDaliyChallengeBattle(0), Game.StartDefenceBattle,
            () => Game.StartEndlessBattle(rows.TbEndlessChallenge.DataList[0], BattleType.Def), () => Game.StartCoinChallenge(rows.TbActivityChallenge.DataList[0]),
            static () => Game.StartAreaChapterBattle(Game.AreaChapterModule.GetUnLockChapterId(), BattleType.Task, BattleDiff.Dif1),
        ];
        deeds.Add("goes out");
        ways[luck.Next(ways.Length)]();
        StepSeconds(1);
    }

    private void Fight(int seconds)
    {
        deeds.Add($"{seconds} s in a fight of {GameBattleManager.Instance.SceService.OutSideAttributeInfo.EchoInfo.Type}");
        var hands = new ScriptedPlayer(player.Host, Skill.Good, luck.Next());
        // The condition also does the playing: StepUntil asks it before each step, so hands act
        // until the fight ends or the time is up.
        StepUntil(() =>
        {
            if (IsFighting)
                hands.Act();
            return !IsFighting;
        }, seconds);
        hands.LetGo();
    }

    /// <summary>
    /// Waits up to half a second, so that the end falls at odd moments after the last deed. The
    /// time away is 5 s, or in one of four cases up to 39999 s, about eleven hours. It passes on
    /// the net alone, because the host is gone by then.
    /// </summary>
    private void Restart()
    {
        StepSeconds(luck.NextDouble() / 2);
        var isKilled = luck.Next(2) == 0;
        deeds.Add(isKilled ? "the power fails" : "leaves");
        Close(isKilled);
        net.Pass(luck.Next(4) == 0 ? luck.Next(40000) : 5);
        Open();
    }

    private void Open()
    {
        player = new Traveller(Path.Combine(folder, "player"), net.Address, ServerProcess.Key);
        GameBattleSetting.Instance.Seed = luck.Next();
        books.Open();
        // A bad net has questions of its own.
        for (var seconds = 0; !StepUntil(static () => IsAtHome || GameState.IsStart && GameBattleManager.Instance?.SceService is not null, 1); seconds++)
        {
            Assert.True(seconds < 200, $"The game does not open after {LatestDeeds}.");
            if (player.Host.Scene.Find<CeremonyBehaviour>() is not null)
                GameEventMgr.Instance.Send(GameEnterEvent.OnChangeEnter, GameEnterDefine.Lobby);
            else
                Press("Package", "Update", "Guest");
        }
    }

    /// <summary>
    /// A killed game is disposed without Quit, so it gets no chance to store on leaving.
    /// </summary>
    private void Close(bool isKilled)
    {
        if (!isKilled)
            Leave();
        books.Close();
        player.Dispose();
    }

    private void Leave()
    {
        // Quit need not end the game at once: a question may hold it up, so its button is looked
        // for after each second.
        player.Host.Quit();
        for (var seconds = 0; !StepUntil(() => player.Host.IsOver, 1); seconds++)
        {
            Assert.True(seconds < 200, $"The game does not end after {LatestDeeds}.");
            Press("Package");
        }
    }

    /// <summary>The first of these buttons that is there.</summary>
    private bool Press(params string[] names)
    {
        if (names.Select(player.Host.Scene.Find).OfType<Panel>().FirstOrDefault(static panel => panel.Get<Button>() is { Interactable: true }) is not { } button)
            return false;
        player.Tap(button);
        return true;
    }

    private void StepSeconds(double seconds) => StepUntil(static () => false, seconds);

    /// <summary>
    /// Checks before each step and once more after the last, so a condition met by that step still
    /// counts. Zero seconds still make one step. The net goes on by the same span as the game,
    /// which keeps both on one time.
    /// </summary>
    private bool StepUntil(Func<bool> isTrue, double seconds)
    {
        for (var steps = (int)(seconds * Clocks.StepsPerSecond); steps >= 0; steps--)
        {
            if (isTrue())
                return true;
            player.Host.Step();
            net.Pass(Clocks.StepSeconds);
        }
        return isTrue();
    }

    /// <summary>Time goes by, whatever is open.</summary>
    private void Pass(double seconds)
    {
        seconds = Math.Max(0, seconds);
        deeds.Add($"{seconds / 60:0} minutes pass");
        net.Pass(seconds);
        var clock = player.Host.Scene.Clocks.Real;
        // One step then covers the whole span, as scale times StepSeconds is seconds again. It
        // must go back to 1, or each later step would leap as far.
        clock.Scale = seconds / Clocks.StepSeconds;
        player.Host.Step();
        clock.Scale = 1;
    }

    private void Keep(LogKind kind, string text, string stack)
    {
        // Errors under a strange net are expected and do not count.
        if ((kind is LogKind.Error or LogKind.Exception) && !net.IsStrange)
            mistakes.Add($"After {LatestDeeds}: {text}");
    }

    /// <summary>
    /// Two words count only at the end of a name: EquipmentMain matches, EquipmentList and
    /// MainPanel do not.
    /// </summary>
    [GeneratedRegex("Buy|Confirm|Syn|Merge|Shop|Equipment$|Upgrade|Equipt|Main$", RegexOptions.IgnoreCase)]
    private static partial Regex NameThatMatters();
}
