using System.Diagnostics;
using System.Globalization;
using Vexa.Engine;
using Vexa.Engine.Hosts;

namespace Vexa.Studio;

/// <summary>Makes a large window from its template, lays it out and draws it for the first time.</summary>
internal sealed class WindowOpenBenchmark : IBenchmark
{
    private const int Runs = 200;

    public string Name => "window-open";

    public void Run(BenchmarkReport report)
    {
        // The window host does this while the machine opens the screen.
        WarmUp.Run();
        using var scene = new Scene();
        var canvas = SampleWindow.AddCanvas(scene);
        var template = SampleWindow.Make();
        scene.Step();
        var times = new double[Runs];
        var allocated = 0L;
        for (var i = 0; i < Runs; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            var window = template.Make(canvas);
            scene.Step();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            window.DestroyNow();
            scene.Step();
        }
        report.Say(string.Create(CultureInfo.InvariantCulture, $"{times[0]:0.00} ms"), "the first time in a run");
        report.Print(times[1..], allocated);
    }
}
