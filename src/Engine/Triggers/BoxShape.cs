using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine;

/// <summary>A rectangle that moves, turns and grows with its node; it can be read in any state, also switched off.</summary>
public abstract class BoxShape : Component
{
    [Setting] public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>From the node to the middle of the box.</summary>
    [Setting] public Vector2 Offset { get; set; }

    /// <summary>The rectangle in the node's own axes.</summary>
    public Rect Area => Rect.FromCentre(Offset, Size);

    public Corners WorldCorners => new Corners(Area).Transform(Node.WorldMatrix);

    /// <summary>The upright rectangle of the world that holds all of the box.</summary>
    public Rect WorldBounds => WorldCorners.Bounds;

    /// <summary>Whether two boxes share more than an edge, turned as they are.</summary>
    internal static bool Overlap(in Corners a, in Corners b) =>
        !IsApart(a, b, a.TopLeft - a.BottomLeft) && !IsApart(a, b, a.BottomRight - a.BottomLeft)
        && !IsApart(a, b, b.TopLeft - b.BottomLeft) && !IsApart(a, b, b.BottomRight - b.BottomLeft);

    /// <summary>Whether a line at a right angle to an edge parts the two.</summary>
    private static bool IsApart(in Corners a, in Corners b, Vector2 edge)
    {
        var across = new Vector2(-edge.Y, edge.X);
        var (first, second) = (Extent(a, across), Extent(b, across));
        return first.High <= second.Low || second.High <= first.Low;
    }

    private static (float Low, float High) Extent(in Corners box, Vector2 axis)
    {
        var (a, b) = (Vector2.Dot(box.BottomLeft, axis), Vector2.Dot(box.TopLeft, axis));
        var (c, d) = (Vector2.Dot(box.TopRight, axis), Vector2.Dot(box.BottomRight, axis));
        return (Math.Min(Math.Min(a, b), Math.Min(c, d)), Math.Max(Math.Max(a, b), Math.Max(c, d)));
    }
}
