using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Engine.UI;
using Vexa.Framework;

namespace Vexa.Game.Tests.UI;

/// <summary>A canvas without a screen, holding what a test writes as a template, stepped by hand.</summary>
internal sealed class PartStage : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly Panel canvas = new("Canvas");

    public PartStage()
    {
        EngineLog.Written += Take;
        GameRun.Begin(host);
        canvas.Add<Canvas>();
        Scene.Add(canvas);
    }

    public Scene Scene => host.Scene;

    /// <summary>Errors since the last look.</summary>
    public List<string> Complaints { get; } = [];

    /// <summary>Reads a template onto the canvas and gives the component that the test is about.</summary>
    public T Add<T>(string template) where T : Component =>
        new TemplateReader(new AssetFinder(static _ => null)).Read("Test", TemplateText.Parse(template, "Test")).Make(canvas).GetBelow<T>()!;

    public void Steps(int count) => host.Step(count);

    public void Seconds(double seconds) => host.StepSeconds(seconds);

    /// <summary>Moves the mouse from one place to another, counted from the middle of the canvas, with its button held.</summary>
    public void Drag(Vector2 from, Vector2 to)
    {
        Feed(InputKind.PointerDown, from);
        Steps(1);
        for (var i = 1; i <= 4; i++)
        {
            Feed(InputKind.PointerMove, Vector2.Lerp(from, to, i / 4f));
            Steps(1);
        }
        Feed(InputKind.PointerUp, to);
        Steps(1);
    }

    public void Dispose()
    {
        GameRun.End();
        host.Dispose();
        EngineLog.Written -= Take;
    }

    private void Feed(InputKind kind, Vector2 place) =>
        Scene.Input.Feed(new InputEvent(kind, Pointer.Mouse, host.ScreenSize / 2 + place));

    private void Take(LogKind kind, string text, string stack)
    {
        if (kind != LogKind.Log)
            Complaints.Add(text);
    }
}
