namespace Vexa.Studio;

/// <summary>A frame of the arena with all that belongs to it, the draw list included, on one core.</summary>
internal sealed class ArenaBenchmark : IBenchmark
{
    private const int Shots = 2000;

    public string Name => "arena";

    public void Run(BenchmarkReport report)
    {
        using var core = new OneCore();
        Measure(report, 1000, "");
        foreach (var monsters in (int[])[500, 1000, 2000, 4000])
            Measure(report, monsters, $"{monsters} monsters");
    }

    private static void Measure(BenchmarkReport report, int monsters, string variant)
    {
        using var run = new ArenaRun(monsters, Shots);
        report.Measure(run.Frame, warmUp: 3000, runs: 1000, variant);
    }
}
