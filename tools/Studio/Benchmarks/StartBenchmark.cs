/*
 * Starts the built desktop game nine times, each time with a new home folder, and reports the
 * median and the longest time to the first picture. Start launches the game and has FindTime
 * search the logs in that folder about every 50 ms for the line in which the game states the time
 * itself. The game is then stopped and its folder deleted before the next run begins.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Vexa.Studio;

/// <summary>Starts the built game in its window, for players whom it has never seen, and reads in its log when the first picture stood.</summary>
internal sealed partial class StartBenchmark : IBenchmark
{
    private const int Runs = 9;

    public string Name => "start";

    public void Run(BenchmarkReport report)
    {
        if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY")))
        {
            report.Say("needs a screen: DISPLAY is not set");
            return;
        }
        // The runs follow one another and never overlap. Once sorted, times[4] is the fifth of
        // nine, the median, and the last is the slowest.
        double[] times = [.. Enumerable.Range(0, Runs).Select(static _ => Start()).Order()];
        report.Say(string.Create(CultureInfo.InvariantCulture, $"median {times[Runs / 2]:0} ms, slowest {times[^1]:0} ms"));
    }

    private static double Start()
    {
        var home = Directory.CreateTempSubdirectory("vexa-start").FullName;
        // The variables set below point to the new folder, so the game finds no earlier player
        // there and FindTime knows where to look for the log.
        var start = new ProcessStartInfo("dotnet", [FindGame()]) { RedirectStandardError = true };
        (start.Environment["HOME"], start.Environment["XDG_DATA_HOME"], start.Environment["LOCALAPPDATA"]) = (home, home, home);
        using var game = Process.Start(start)!;
        try
        {
            for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < 30 && !game.HasExited; Thread.Sleep(50))
            {
                if (FindTime(home) is { } milliseconds)
                    return milliseconds;
            }
        }
        finally
        {
            // Needed after success too, since the game would go on running. Waiting for its end
            // comes before the deletion, as an open log can block that on Windows.
            game.Kill();
            game.WaitForExit();
            Directory.Delete(home, recursive: true);
        }
        throw new InvalidOperationException($"The game showed no picture. {game.StandardError.ReadToEnd()}");
    }

    private static double? FindTime(string home)
    {
        foreach (var log in Directory.EnumerateFiles(home, "*.log", SearchOption.AllDirectories))
        {
            // The game still has its log open for writing, so the reader must allow that; a
            // stricter share could be refused.
            using var reader = new StreamReader(new FileStream(log, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            if (FirstPicture().Match(reader.ReadToEnd()) is { Success: true } match)
                return double.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture);
        }
        // No log has the line yet; the caller tries again until its 30 seconds are over.
        return null;
    }

    /// <summary>The game that was built together with this program.</summary>
    private static string FindGame()
    {
        // The last two folder names are carried over: from tools/Studio/bin/Release/X the path
        // leads to src/Desktop/bin/Release/X.
        var own = new DirectoryInfo(AppContext.BaseDirectory);
        return Path.Combine(own.FullName, "..", "..", "..", "..", "..", "src", "Desktop", "bin", own.Parent!.Name, own.Name, "Vexa.Desktop.dll");
    }

    [GeneratedRegex("The first picture stands (\\d+) ms")]
    private static partial Regex FirstPicture();
}
