/*
 * Runs the benchmarks that Found.Chosen picks for the arguments, gives each a fresh report under
 * its own name, and returns 2 if none was picked, else 0.
 */
namespace Vexa.Studio;

/// <summary>Runs all benchmarks, or the one that is named.</summary>
internal sealed class BenchCommand : ICommand
{
    public string Name => "bench";

    public string Arguments => "[NAME]";

    public string Help => "measures speed: all benchmarks, or one";

    public int Run(string[] arguments)
    {
        var chosen = Found.Chosen<IBenchmark>(arguments, static benchmark => benchmark.Name);
        foreach (var benchmark in chosen)
            benchmark.Run(new BenchmarkReport(benchmark.Name));
        return chosen.Count > 0 ? 0 : 2;
    }
}
