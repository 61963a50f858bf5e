/*
 * Compares the window's size and the interface camera's half height with those last seen, and asks
 * each listed canvas panel for a new layout when either differs. Canvases enter the list when
 * shown as topmost and leave it when hidden.
 */
using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>Knows the topmost canvases and lays them out again when the window changes.</summary>
internal sealed class Canvases : SceneSystem
{
    private readonly List<Canvas> shown = [];
    private (Vector2 Screen, float HalfHeight) fitted;

    public IReadOnlyList<Canvas> Shown => shown;

    public void Add(Canvas canvas) => shown.Add(canvas);

    public void Remove(Canvas canvas) => shown.Remove(canvas);

    public void FollowWindow()
    {
        var renderer = Scene.System<SceneRenderer>();
        var present = (renderer.ScreenSize, renderer.InterfaceCamera?.HalfHeight ?? Camera.UsualHalfHeight);
        if (present == fitted)
            return;
        fitted = present;
        foreach (var canvas in shown)
            (canvas.Node as Panel)?.LayoutChanged();
    }

    protected internal override void Join()
    {
        Scene.At(StepPhase.Pointers, FollowWindow);
        // Looks again before layout, to catch changes since the pointer phase; without any it
        // returns at once.
        Scene.At(StepPhase.Layout, FollowWindow);
    }
}
