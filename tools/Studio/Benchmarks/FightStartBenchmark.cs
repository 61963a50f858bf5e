using System.Diagnostics;
using System.Globalization;
using Vexa.Engine;

namespace Vexa.Studio;

/// <summary>How long a player waits from the choice of a chapter to its first moment, and from the last one until the field is cleared: in each area, the first time and again.</summary>
internal sealed class FightStartBenchmark : IBenchmark
{
    private static readonly string[] chapters = ["1", "1", "101", "201", "301", "401"];

    public string Name => "fight-start";

    public void Run(BenchmarkReport report)
    {
        foreach (var chapter in chapters)
        {
            var run = new ChapterRun(chapter, Skill.Fair, seed: 1, isFilmed: true);
            var before = Stopwatch.GetTimestamp();
            run.Dispose();
            // The machine's own time, or that of the steps which the loading takes at least.
            var wait = Math.Max(run.Battle.Loading.TotalMilliseconds, run.Battle.LoadingSteps * 1000.0 / Clocks.StepsPerSecond);
            report.Say(string.Create(CultureInfo.InvariantCulture, $"begins after {wait:0} ms, ends within {Stopwatch.GetElapsedTime(before).TotalMilliseconds:0} ms"), $"chapter {chapter}");
        }
    }
}
