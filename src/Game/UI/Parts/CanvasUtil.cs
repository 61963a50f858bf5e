using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Places a panel in the one above without changing its size.</summary>
public static class CanvasUtil
{
    /// <summary>Covers the panel above.</summary>
    public static void SetMax(this Panel? panel)
    {
        if (!panel.Exists())
            return;
        panel.ResetPlace();
        panel.FillParent();
    }

    public static void LeftBottom(this Panel panel, float left, float bottom) => panel.Dock(Vector2.Zero, new Vector2(left, bottom));

    public static void LeftTop(this Panel panel, float left, float top) => panel.Dock(Vector2.UnitY, new Vector2(left, top));

    public static void RightBottom(this Panel panel, float right, float bottom) => panel.Dock(Vector2.UnitX, new Vector2(right, bottom));

    public static void RightTop(this Panel panel, float right, float top) => panel.Dock(Vector2.One, new Vector2(right, top));

    /// <summary>Puts it at a place counted from the origin above.</summary>
    public static void SetCenter(this Panel panel, float x, float y)
    {
        panel.ResetPlace();
        panel.LocalPosition = new Vector3(x, y, 0);
    }
}
