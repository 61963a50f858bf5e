using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>Converts points between screen, world and rectangles.</summary>
public static class ScreenPoints
{
    /// <summary>A pixel of the screen in a camera's world; without a camera, in the plain view round the origin.</summary>
    public static Vector2 ToWorld(Scene scene, Vector2 pixel, Camera? camera)
    {
        if (camera.Exists())
            return camera.ScreenToWorld(pixel);
        var screen = scene.System<SceneRenderer>().ScreenSize;
        return (pixel - screen / 2) * (2 * Camera.UsualHalfHeight / screen.Y);
    }

    /// <summary>A point of a camera's world on the screen.</summary>
    public static Vector2 ToScreen(Scene scene, Vector2 world, Camera? camera)
    {
        if (camera.Exists())
            return camera.WorldToScreen(world);
        var screen = scene.System<SceneRenderer>().ScreenSize;
        return world / (2 * Camera.UsualHalfHeight / screen.Y) + screen / 2;
    }

    /// <summary>A pixel of the screen in this panel's axes, seen through the interface's camera.</summary>
    public static Vector2 FromScreen(this Panel panel, Vector2 pixel) =>
        panel.ToLocal(ToWorld(panel.Scene, pixel, panel.Scene.System<SceneRenderer>().InterfaceCamera));

    /// <summary>Where the middle of a panel shows, in pixels of the screen.</summary>
    public static Vector2 MiddleOnScreen(this Panel panel) => ToScreen(
        panel.Scene, panel.ToWorld(panel.Area.Centre), panel.Scene.System<SceneRenderer>().InterfaceCamera);

    /// <summary>The place in this panel's axes that lies over a point of another camera's world.</summary>
    public static Vector2 FromWorld(this Panel panel, Vector2 world, Camera? camera) =>
        panel.FromScreen(ToScreen(panel.Scene, world, camera));

    /// <summary>The upright rectangle round a panel, in another node's axes.</summary>
    public static Rect BoundsIn(this Panel panel, Node other) =>
        Matrix3x2.Invert(other.WorldMatrix, out var inverse) ? panel.WorldCorners.Transform(inverse).Bounds : Rect.Nowhere;
}
