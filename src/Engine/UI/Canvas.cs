using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>
/// Gives its panel and all below it a place of its own in the order. The topmost one is as large as the window, counted in
/// units of its reference size.
/// </summary>
public sealed class Canvas : Component, IDrawScope
{
    /// <summary>The size for which screens are drawn.</summary>
    public static readonly Vector2 UsualSize = new(1440, 720);

    /// <summary>Higher lies over lower; none keeps it at its place in the canvas above.</summary>
    [Setting] public int? Order { get; set; }

    [Setting] public SortingLayer SortingLayer { get; set; }

    /// <summary>Whether pointers find anything here.</summary>
    [Setting("hits")] public bool TakesHits { get; set; } = true;

    /// <summary>The topmost canvas keeps at least this much in sight.</summary>
    [Setting] public Vector2 ReferenceSize { get; set; } = UsualSize;

    /// <summary>No canvas lies above this one.</summary>
    public bool IsTopmost => !(Node.Parent is { } above && above.GetAbove<Canvas>().Exists());

    int? IDrawScope.CanvasOrder => Order;

    void IDrawScope.Enter(ref DrawContext context) =>
        context.EnterCanvas(Order, SortingLayer, IsTopmost ? Scene.System<SceneRenderer>().InterfaceCamera : context.Camera);

    /// <summary>The size of a canvas that fills such a window: wider than the reference it keeps the height, else the width.</summary>
    internal static Vector2 SizeFor(Vector2 screen, Vector2 reference)
    {
        var aspect = screen.X / screen.Y;
        return aspect > reference.X / reference.Y
            ? new Vector2(reference.Y * aspect, reference.Y)
            : new Vector2(reference.X, reference.X / aspect);
    }

    /// <summary>World units to one canvas unit, and the canvas size, as the window is now.</summary>
    internal (float Scale, Vector2 Size) FitScreen()
    {
        var renderer = Scene.System<SceneRenderer>();
        var size = SizeFor(renderer.ScreenSize, ReferenceSize);
        var halfHeight = renderer.InterfaceCamera?.HalfHeight ?? Camera.UsualHalfHeight;
        return (2 * halfHeight / size.Y, size);
    }

    protected override void OnCreated()
    {
        Scene.System<Canvases>();
        Scene.System<Pointers>();
    }

    protected override void OnShown()
    {
        if (!IsTopmost)
            return;
        Scene.System<Canvases>().Add(this);
        (Node as Panel)?.LayoutChanged();
    }

    protected override void OnHidden() => Scene.System<Canvases>().Remove(this);
}
