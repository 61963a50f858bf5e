using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Engine.Tests.UI;

/// <summary>A scene with a canvas of 1440 x 720 on a window of that size: canvas units from the middle are pixels.</summary>
internal sealed class Stage : IDisposable
{
    private readonly LogGuard log = new();

    public Stage()
    {
        Canvas = new Panel("Canvas");
        Canvas.Add<Canvas>();
        Scene.Add(Canvas);
    }

    public Scene Scene { get; } = new();

    public Panel Canvas { get; }

    /// <summary>A panel that takes hits, by its middle and size.</summary>
    public Panel Add(string name, float x, float y, float width, float height, Node? parent = null)
    {
        var panel = new Panel(name, parent ?? Canvas) { Size = new Vector2(width, height), AnchoredPosition = new Vector2(x, y) };
        panel.Add<Image>();
        return panel;
    }

    public void Feed(InputKind kind, float x, float y, int finger = Pointer.Mouse) =>
        Scene.Input.Feed(new InputEvent(kind, finger, kind == InputKind.Wheel ? new Vector2(x, y) : PixelAt(x, y)));

    public void Tap(float x, float y)
    {
        Feed(InputKind.PointerDown, x, y);
        Feed(InputKind.PointerUp, x, y);
        Scene.Step();
    }

    /// <summary>Presses, moves there over some steps, and holds.</summary>
    public void Drag(Vector2 from, Vector2 to, int steps = 4)
    {
        Feed(InputKind.PointerDown, from.X, from.Y);
        Scene.Step();
        for (var i = 1; i <= steps; i++)
        {
            var at = Vector2.Lerp(from, to, (float)i / steps);
            Feed(InputKind.PointerMove, at.X, at.Y);
            Scene.Step();
        }
    }

    public void Release(Vector2 at)
    {
        Feed(InputKind.PointerUp, at.X, at.Y);
        Scene.Step();
    }

    public void Steps(int count)
    {
        for (var i = 0; i < count; i++)
            Scene.Step();
    }

    /// <summary>What the engine has complained about; whatever nobody takes fails the test.</summary>
    public string[] TakeComplaints()
    {
        string[] lines = [.. log.Lines];
        log.Lines.Clear();
        return lines;
    }

    public void Dispose()
    {
        Scene.Dispose();
        log.Dispose();
        Assert.Empty(log.Lines);
    }

    private Vector2 PixelAt(float x, float y) => new Vector2(x, y) + Scene.System<SceneRenderer>().ScreenSize / 2;
}
