namespace Vexa.Studio;

/// <summary>Something whose speed is worth a line; found by itself and run by <c>./bench NAME</c>.</summary>
public interface IBenchmark
{
    string Name { get; }

    void Run(BenchmarkReport report);
}
