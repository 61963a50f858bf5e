using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>A step with a hundred puppets that fight: their clips alone, and with the picture's draw list.</summary>
internal sealed class FigureBenchmark : IBenchmark
{
    public string Name => "figures";

    public void Run(BenchmarkReport report)
    {
        using var scene = new Scene();
        var drawing = scene.System<SceneRenderer>();
        Stage.AddCamera(scene);
        for (var i = 0; i < 100; i++)
            Actors.Place(scene, i % 2 == 0 ? "Hero/Swordsman" : "Monster/Slime", new Vector2(i % 10, i / 10)).Player.Play("attack", 1, loops: true);
        drawing.IsOn = false;
        report.Measure(() => scene.Step(), variant: "clips");
        drawing.IsOn = true;
        report.Measure(() => scene.Step(), variant: "drawn");
    }
}
