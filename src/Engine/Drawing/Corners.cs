/*
 * Holds a quad as four separate points, so that a rectangle can be turned, slanted or mirrored by
 * a matrix and still be tested through its upright bounds.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Vexa.Engine.Drawing;

/// <summary>Four free points, in the order in which quads are drawn.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Corners(Vector2 BottomLeft, Vector2 TopLeft, Vector2 TopRight, Vector2 BottomRight)
{
    public Corners(in Rect rect)
        : this(rect.Min, new Vector2(rect.Min.X, rect.Max.Y), rect.Max, new Vector2(rect.Max.X, rect.Min.Y)) { }

    /// <summary>
    /// Takes the smallest and largest X and Y separately, so a unit square turned by 45 degrees
    /// gets bounds about 1.41 wide.
    /// </summary>
    public readonly Rect Bounds => new(
        Vector2.Min(Vector2.Min(BottomLeft, TopLeft), Vector2.Min(TopRight, BottomRight)),
        Vector2.Max(Vector2.Max(BottomLeft, TopLeft), Vector2.Max(TopRight, BottomRight)));

    /// <summary>
    /// The mean of the corners, which need not be the centre of area when the sides are not
    /// parallel.
    /// </summary>
    public readonly Vector2 Centre => (BottomLeft + TopLeft + TopRight + BottomRight) / 4;

    /// <summary>
    /// The share is not clamped: 1.5 goes past the target by half the way.
    /// </summary>
    public static Corners Lerp(in Corners from, in Corners to, float share) => new(
        Vector2.Lerp(from.BottomLeft, to.BottomLeft, share), Vector2.Lerp(from.TopLeft, to.TopLeft, share),
        Vector2.Lerp(from.TopRight, to.TopRight, share), Vector2.Lerp(from.BottomRight, to.BottomRight, share));

    /// <summary>
    /// Corners keep their names, not their sides: after a mirroring matrix BottomLeft may lie on
    /// the right.
    /// </summary>
    public readonly Corners Transform(in Matrix3x2 matrix) => new(
        Vector2.Transform(BottomLeft, matrix), Vector2.Transform(TopLeft, matrix),
        Vector2.Transform(TopRight, matrix), Vector2.Transform(BottomRight, matrix));
}
