using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>The way in which a value grows along a bar.</summary>
public enum BarDirection { ToRight, ToLeft, Up, Down }

internal static class BarDirections
{
    public static bool IsUpright(this BarDirection direction) => direction is BarDirection.Up or BarDirection.Down;

    /// <summary>The value at a point of a track.</summary>
    public static float ValueAt(this BarDirection direction, in Rect track, Vector2 point)
    {
        var share = (point - track.Min) / Vector2.Max(track.Size, new Vector2(1e-4f));
        return direction switch
        {
            BarDirection.ToRight => share.X,
            BarDirection.ToLeft => 1 - share.X,
            BarDirection.Up => share.Y,
            _ => 1 - share.Y,
        };
    }

    /// <summary>Stretches a panel over a part of the bar that holds it.</summary>
    public static void Span(this BarDirection direction, Panel panel, float from, float to)
    {
        if (direction is BarDirection.ToLeft or BarDirection.Down)
            (from, to) = (1 - to, 1 - from);
        if (direction.IsUpright())
            (panel.AnchorMin, panel.AnchorMax) = (panel.AnchorMin with { Y = from }, panel.AnchorMax with { Y = to });
        else
            (panel.AnchorMin, panel.AnchorMax) = (panel.AnchorMin with { X = from }, panel.AnchorMax with { X = to });
    }
}
