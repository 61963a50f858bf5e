/*
 * Runs the game in a real window against its own back end and reports memory and waiting times.
 * Run starts the same program once more as a process of its own, and there Play goes from the
 * first screen to the lobby and then twice through a series of windows and ten fights. Pictures
 * are made by Turn, which adds the times of each to a shared list; OpenWindows empties that list
 * before each window and takes the longest times from it afterwards.
 */
using System.Diagnostics;
using System.Globalization;
using GameConfig;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game;
using Vexa.Game.Battle;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Samples;
using Vexa.Server;

namespace Vexa.Studio;

/// <summary>
/// Plays the game in its window, with its back end, and tells what it has in memory at each stage. Where a program draws in place of
/// a graphics card, the card's share counts. Counts the windows that take long to open, and tells the game's own time from the driver's.
/// </summary>
internal sealed class MemoryBenchmark : IBenchmark
{
    private const string Key = "0123456789abcdefghijkl", IsAlone = "VEXA_BENCH_ALONE";
    private const string WindowFolder = "Lobby/View/";
    private const double FightSeconds = 6, LongestPicture = 100, LongestOwn = 50;
    private const int Rounds = 2, PicturesOfWindow = 8, Worst = 5;

    /// <summary>Two in each area.</summary>
    private static readonly int[] chapters = [1, 101, 201, 301, 401, 5, 105, 205, 305, 405];

    /// <summary>How long the game itself took for each, and how long it was until it stood on the screen.</summary>
    private readonly List<(double Own, double Whole)> pictures = [];
    /// <summary>
    /// Set by Play and disposed of at the end of its using block; whatever turns pictures or reads
    /// textures may run only inside that block.
    /// </summary>
    private WindowHost host = null!;

    public string Name => "memory";

    /// <summary>In a process of its own: what other benchmarks have left in this one would count.</summary>
    public void Run(BenchmarkReport report)
    {
        if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY")))
        {
            report.Say("needs a screen: DISPLAY is not set");
            return;
        }
        // The child finds the variable set and goes on to Play; without this mark each process
        // would start another. It writes to the same console, so the parent only waits.
        if (Environment.GetEnvironmentVariable(IsAlone) is null)
        {
            var start = new ProcessStartInfo("dotnet", [typeof(MemoryBenchmark).Assembly.Location, "bench", Name]);
            start.Environment[IsAlone] = "1";
            using var program = Process.Start(start)!;
            program.WaitForExit();
            return;
        }
        var folder = Directory.CreateTempSubdirectory("vexa-memory").FullName;
        try
        {
            Play(report, folder);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>
    /// Both must hold: even a visible lobby does not count as home while the loading view is still
    /// there.
    /// </summary>
    private static bool IsHome() =>
        UIManager.Instance.GetWindow<LandscapeMainLobbyView>() is { Visible: true } && UIManager.Instance.GetWindow<LandscapeBattleLoadingView>() is null;

    private void Play(BenchmarkReport report, string folder)
    {
        // The back end starts on another thread while the window is being made, and is awaited
        // only where its address is needed. Both sides get the same key.
        var starting = Task.Run(() => BackEnd.Start(new BackEndOptions { DataFolder = Path.Combine(folder, "server"), EnvelopeKey = Key }));
        using (host = new WindowHost(new HostSettings { WritableFolder = Path.Combine(folder, "player"), PackagedFolder = Baked.Packs }))
        {
            var server = starting.GetAwaiter().GetResult();
            Launcher.Start(host, server.Address, Key);
            TurnUntil(() => host.Scene.Find("Guest") is not null);
            SavedPlayers.Enter(SavedPlayers.Rich, DateTime.UtcNow);
            Tell(report, "first screen");
            host.Scene.Find("Guest")!.Get<Button>()!.Click();
            TurnUntil(IsHome);
            Tell(report, "lobby");
            // The second round repeats the same windows and fights, so its figures can be set
            // against the first: what was loaded once and kept should not add up again.
            for (var round = 1; round <= Rounds; round++)
            {
                OpenWindows(report);
                Tell(report, $"every window {round}");
                Fight(report, round);
                Tell(report, $"ten fights {round}");
            }
            // The game ends before the back end that it talks to, and the window host goes last,
            // with the using block.
            GameRun.End();
            server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        }
    }

    private void OpenWindows(BenchmarkReport report)
    {
        var (own, whole) = (new Dictionary<string, double>(), new Dictionary<string, double>());
        // Sorting by ordinal name gives each run the same sequence of windows, whatever the
        // language of the machine. An instance is made only to read its path.
        foreach (var type in Sample.Windows.OrderBy(static type => type.Name, StringComparer.Ordinal))
        {
            // Neither those for upright screens, which have a wide twin, nor those of a fight.
            if (((UIWindow)Activator.CreateInstance(type)!).UIPath != WindowFolder || type == typeof(LandscapeMainLobbyView)
                || type.Namespace!.StartsWith(typeof(GameState).Namespace!, StringComparison.Ordinal) || UIManager.HasWindow("Landscape" + type.Name))
                continue;
            // Without this, a slow picture of the window before, or of the way back to the lobby,
            // would be charged to this one.
            pictures.Clear();
            UIManager.Instance.ShowNamed(type.Name);
            // However long a picture takes here, the window has come by then.
            for (var i = 0; i < PicturesOfWindow; i++)
                Turn();
            // The two maxima are sought apart and may come from different pictures: (40, 60) and
            // (10, 120) give 40 for the game's own time and 120 for the whole.
            own.Add(type.Name, pictures.Max(static picture => picture.Own));
            whole.Add(type.Name, pictures.Max(static picture => picture.Whole));
            UIManager.Instance.ComeBackWidow<LandscapeMainLobbyView>();
            Turn(0);
        }
        Tell(report, own, LongestOwn, "opening windows, the game's own time");
        Tell(report, whole, LongestPicture, "opening windows, with the driver's");
    }

    /// <summary>
    /// Only times above the limit count, so exactly 50 ms passes a limit of 50. The five longest
    /// are named whether they pass it or not.
    /// </summary>
    private static void Tell(BenchmarkReport report, Dictionary<string, double> times, double limit, string what)
    {
        var worst = times.OrderByDescending(static time => time.Value).Take(Worst)
            .Select(static time => string.Create(CultureInfo.InvariantCulture, $"{time.Key} {time.Value:0}"));
        report.Say($"{times.Values.Count(time => time > limit)} of {times.Count} hold a picture up for more than {limit} ms; longest {string.Join(", ", worst)}", what);
    }

    private void Fight(BenchmarkReport report, int round)
    {
        var (most, there, back) = (0L, TimeSpan.Zero, TimeSpan.Zero);
        foreach (var chapter in chapters)
        {
            GameDataManager.Instance.StartAreaChapterBattle(chapter, BattleType.Task, BattleDiff.Dif1);
            there += TurnUntil(static () => GameState.IsStart && UIManager.Instance.GetWindow<LandscapeBattleLoadingView>() is null);
            Turn(FightSeconds);
            // Read once in each fight, when its six seconds are over; the report gives the highest
            // of these ten samples.
            most = Math.Max(most, Environment.WorkingSet);
            GameEventMgr.Instance.Send(GameEnterEvent.OnChangeEnter, GameEnterDefine.Lobby);
            back += TurnUntil(IsHome);
        }
        report.Say(string.Create(CultureInfo.InvariantCulture,
            $"at most {most >> 20} MB; begins after {there.TotalMilliseconds / chapters.Length:0} ms, home after {back.TotalMilliseconds / chapters.Length:0} ms"), $"in a fight {round}");
    }

    private void Tell(BenchmarkReport report, string stage)
    {
        // Three more seconds of pictures go by first, so the figures show a stage that has had
        // time to settle.
        Turn(3);
        report.Say(string.Create(CultureInfo.InvariantCulture,
            $"{Environment.WorkingSet >> 20} MB: {host.TextureSize >> 20} in {host.TextureCount} textures, {GC.GetGCMemoryInfo().TotalCommittedBytes >> 20} managed"), stage);
    }

    /// <summary>
    /// Asks before the first picture, so a condition that already holds costs none. The limit of 60
    /// seconds is checked between pictures, and passing it ends the benchmark with an exception.
    /// </summary>
    private TimeSpan TurnUntil(Func<bool> isTrue)
    {
        var watch = Stopwatch.StartNew();
        for (; !isTrue(); Turn())
        {
            if (watch.Elapsed.TotalSeconds > 60)
                throw new InvalidOperationException("The next part of the game did not open.");
        }
        return watch.Elapsed;
    }

    /// <summary>
    /// The time is checked after each picture, so Turn(0) still makes exactly one, and longer spans
    /// end with the picture that passes them.
    /// </summary>
    private void Turn(double seconds)
    {
        var watch = Stopwatch.StartNew();
        do
            Turn();
        while (watch.Elapsed.TotalSeconds < seconds);
    }

    private void Turn()
    {
        // If Advance uses 5 ms of the processor but takes 20, the wait takes 3 and Show takes 10,
        // then Own is 8 and Whole is 33.
        var (own, start) = (ThreadClock.Now, Stopwatch.GetTimestamp());
        host.Advance();
        own = ThreadClock.Now - own;
        var beforeWait = Stopwatch.GetTimestamp();
        host.AwaitPictures();
        // Measured by elapsed time, because a waiting thread uses hardly any processor time and
        // ThreadClock would miss the wait on Linux.
        own += Stopwatch.GetElapsedTime(beforeWait).TotalMilliseconds;
        host.Show();
        pictures.Add((own, Stopwatch.GetElapsedTime(start).TotalMilliseconds));
        // Comes after the times are noted, so waiting for the display counts in neither of them.
        host.WaitForDisplay();
    }
}
