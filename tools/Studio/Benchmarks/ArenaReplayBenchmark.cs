namespace Vexa.Studio;

/// <summary>Fights the same fight twice and compares all places and healths at the end.</summary>
internal sealed class ArenaReplayBenchmark : IBenchmark
{
    private const int Frames = 10_000;

    public string Name => "arena-replay";

    public void Run(BenchmarkReport report)
    {
        var (first, second) = (Fight(), Fight());
        report.Say($"after {Frames} frames: {first:x16} and {second:x16}, {(first == second ? "equal" : "DIFFERENT")}");
    }

    private static ulong Fight()
    {
        using var run = new ArenaRun(monsters: 1000, shots: 2000);
        for (var i = 0; i < Frames; i++)
            run.Frame();
        return run.Arena.Hash();
    }
}
