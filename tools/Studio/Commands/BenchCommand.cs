namespace Vexa.Studio;

/// <summary>Runs all benchmarks, or the one that is named.</summary>
internal sealed class BenchCommand : ICommand
{
    public string Name => "bench";

    public string Help => "[NAME]  measures speed: all benchmarks, or one";

    public int Run(string[] arguments)
    {
        var all = Found.All<IBenchmark>(static benchmark => benchmark.Name);
        var chosen = arguments.Length == 0 ? all : [.. all.Where(benchmark => benchmark.Name == arguments[0])];
        if (chosen.Count == 0)
        {
            Console.Error.WriteLine($"There is no benchmark '{arguments[0]}'. There are: {string.Join(", ", all.Select(static benchmark => benchmark.Name))}.");
            return 2;
        }
        foreach (var benchmark in chosen)
            benchmark.Run(new BenchmarkReport(benchmark.Name));
        return 0;
    }
}
