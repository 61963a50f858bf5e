/*
 * Prints a table of wins, one row for a chapter and one column for a hero. Run widens ranges
 * through Between, fills in the usual options and has Fight start "run" in a process of its own
 * for each cell. Fight reads that process's output and boils it down to wins and mean lowest
 * health, so it depends on the wording that RunCommand prints.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Vexa.Studio;

/// <summary>Counts the wins of a scripted player in many chapters, with each hero.</summary>
internal sealed partial class WinsCommand : ICommand
{
    /// <summary>
    /// So many chapters are worked on at a time. The heroes of a chapter fight one after another,
    /// so this is also the most processes that run at once.
    /// </summary>
    private const int AtOnce = 3;

    private static readonly string[] heroes = ["1001", "1002", "1003", "1004"];

    /// <summary>He is stronger than the chapter expects, for he lacks the companions, titles and gems of a career.</summary>
    private static readonly string[] usual = ["--runs", "20", "--grown", "1.4"];

    public string Name => "wins";

    public string Arguments => "CHAPTER|FROM-TO|daily|tower… [OPTIONS OF run]";

    public string Help => "has a scripted player, about as strong as careers are there, fight each chapter 20 times with every hero, and tells how often he won and how low his health fell; 1-7 10 are the ideas of the first area";

    public int Run(string[] arguments)
    {
        string[] chapters = [.. arguments.TakeWhile(static word => !word.StartsWith("--", StringComparison.Ordinal)).SelectMany(Between)];
        string[] options = [.. arguments.SkipWhile(static word => !word.StartsWith("--", StringComparison.Ordinal))];
        // A usual option is put in only if the caller hasn't named it, because RunCommand refuses
        // doubled ones: "--runs 5" becomes "--grown 1.4 --runs 5".
        options = [.. usual.Chunk(2).Where(option => !options.Contains(option[0])).SelectMany(static option => option), .. options];
        Console.WriteLine($"{"",-9}{string.Concat(heroes.Select(static hero => $"{hero,-14}"))}");
        // A fight needs a process of its own, since there is only one battle in each.
        var rows = chapters.AsParallel().AsOrdered().WithDegreeOfParallelism(AtOnce).WithMergeOptions(ParallelMergeOptions.NotBuffered)
            .Select(chapter => $"{chapter,-9}{string.Concat(heroes.Select(hero => $"{Fight(["run", chapter, "--hero", hero, .. options]),-14}"))}");
        // The query starts its work only now. AsOrdered keeps the rows in the order asked for, and
        // NotBuffered lets a row be printed without waiting for the whole table.
        foreach (var row in rows)
            Console.WriteLine(row);
        return 0;
    }

    /// <summary>
    /// "1-7" gives seven chapters, and a range that runs backwards gives none. Whatever isn't two
    /// numbers, such as "tower", passes through unchanged.
    /// </summary>
    private static IEnumerable<string> Between(string chapters) =>
        chapters.Split('-') is [var from, var to] && int.TryParse(from, out var first) && int.TryParse(to, out var last)
            ? Enumerable.Range(first, Math.Max(0, last - first + 1)).Select(static chapter => chapter.ToString(CultureInfo.InvariantCulture))
            : [chapters];

    private static string Fight(string[] arguments)
    {
        // Only the standard output is caught, so complaints of the run still reach the console.
        // ReadToEnd waits until the process has closed its output.
        using var run = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [typeof(WinsCommand).Assembly.Location, .. arguments]) { RedirectStandardOutput = true })!;
        string[] fights = [.. run.StandardOutput.ReadToEnd().Split('\n').Where(static line => Health().IsMatch(line))];
        var won = fights.Count(static line => line.StartsWith("won", StringComparison.Ordinal));
        // No matching line, as when the run was refused, gives a dash instead of an average over
        // nothing. 15 wins with a mean lowest health of 42 read "15 (42 %)".
        return fights.Length == 0 ? "–" : $"{won} ({fights.Average(static line => int.Parse(Health().Match(line).Groups[1].Value, CultureInfo.InvariantCulture)):0} %)";
    }

    /// <summary>Stands in the line of each fight.</summary>
    [GeneratedRegex(@"kills.*lowest health (\d+) %")]
    private static partial Regex Health();
}
