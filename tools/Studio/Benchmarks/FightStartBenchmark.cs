using System.Globalization;
using Vexa.Game.Flow;

namespace Vexa.Studio;

/// <summary>How long a player waits from the choice of a chapter to its first moment, and from the last one until he is in the town: in each area, the first time and again.</summary>
internal sealed class FightStartBenchmark : IBenchmark
{
    private static readonly string[] chapters = ["1", "1", "101", "201", "301", "401"];

    public string Name => "fight-start";

    public void Run(BenchmarkReport report)
    {
        GameEnter.CompileAhead().Join();
        foreach (var chapter in chapters)
        {
            using var run = new ChapterRun(chapter, Skill.Fair, seed: 1, isFilmed: true);
            var wayHome = run.Battle.GoHome();
            report.Say(string.Create(CultureInfo.InvariantCulture, $"begins after {run.Battle.Loading.TotalMilliseconds:0} ms, home after {wayHome.TotalMilliseconds:0} ms"), $"chapter {chapter}");
        }
    }
}
