using System.Numerics;
using Vexa.Engine;

namespace Vexa.Studio;

/// <summary>A step in which a large window only stands there, under a mouse that rests on it.</summary>
internal sealed class WindowIdleBenchmark : IBenchmark
{
    public string Name => "window-idle";

    public void Run(BenchmarkReport report)
    {
        using var scene = new Scene();
        SampleWindow.Make().Make(SampleWindow.AddCanvas(scene));
        scene.Input.Feed(new InputEvent(InputKind.PointerMove, Pointer.Mouse, new Vector2(720, 360)));
        report.Measure(() => scene.Step());
    }
}
