using System.Diagnostics;
using System.Globalization;
using System.Runtime;

namespace Vexa.Studio;

/// <summary>Measures one frame or call again and again, and prints what it costs.</summary>
public sealed class BenchmarkReport(string name)
{
    /// <summary>The runtime compiles busy code anew beside the program, in several stages and only when it has time.</summary>
    private const int WarmRounds = 3;
    private const int CompilePause = 200;

    /// <summary>Runs an action until it is warm, then measures it; allocated bytes count for one run.</summary>
    public void Measure(Action action, int warmUp = 200, int runs = 1000, string variant = "")
    {
        for (var round = 0; round < WarmRounds; round++)
        {
            for (var i = 0; i < warmUp; i++)
                action();
            Thread.Sleep(CompilePause);
        }
        var (times, worked) = (new double[runs], new double[runs]);
        // In a fight the game has seen to it that none is needed, and one would end that.
        if (GCSettings.LatencyMode != GCLatencyMode.NoGCRegion)
            GC.Collect();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < runs; i++)
        {
            var (own, start) = (ThreadClock.Now, Stopwatch.GetTimestamp());
            action();
            (times[i], worked[i]) = (Stopwatch.GetElapsedTime(start).TotalMilliseconds, ThreadClock.Now - own);
        }
        Print(times, (GC.GetAllocatedBytesForCurrentThread() - before) / runs, variant);
        Array.Sort(worked);
        Say(string.Create(CultureInfo.InvariantCulture, $"processor median {worked[runs / 2]:0.00} ms, undisturbed {worked[runs / 10]:0.00} ms"), variant);
    }

    /// <summary>Prints times that were measured elsewhere, in milliseconds.</summary>
    public void Print(IEnumerable<double> milliseconds, long allocated, string variant = "")
    {
        double[] times = [.. milliseconds.Order()];
        Say(string.Create(CultureInfo.InvariantCulture,
            $"median {times[times.Length / 2]:0.00} ms, p99 {times[(int)(times.Length * 0.99)]:0.00} ms, allocated {allocated} B"), variant);
    }

    /// <summary>Prints something else that the benchmark found out.</summary>
    public void Say(string finding, string variant = "") =>
        Console.WriteLine($"{name}{(variant.Length > 0 ? " " + variant : "")} {finding}");
}
