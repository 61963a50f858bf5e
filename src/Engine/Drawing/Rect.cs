using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>An upright rectangle between its lower left and its upper right corner.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Max)
{
    /// <summary>A rectangle in which nothing lies.</summary>
    public static readonly Rect Nowhere = new(new Vector2(1e9f), new Vector2(1e9f));

    public static readonly Rect Unit = new(Vector2.Zero, Vector2.One);

    public Rect(float left, float bottom, float width, float height)
        : this(new Vector2(left, bottom), new Vector2(left + width, bottom + height)) { }

    public Vector2 Size => Max - Min;
    public Vector2 Centre => (Min + Max) / 2;
    public float Width => Max.X - Min.X;
    public float Height => Max.Y - Min.Y;
    public float Area => Width * Height;

    public static Rect FromCentre(Vector2 centre, Vector2 size) => new(centre - size / 2, centre + size / 2);

    public bool Contains(Vector2 point) =>
        point.X >= Min.X && point.X < Max.X && point.Y >= Min.Y && point.Y < Max.Y;

    public bool Overlaps(in Rect other) =>
        Min.X < other.Max.X && other.Min.X < Max.X && Min.Y < other.Max.Y && other.Min.Y < Max.Y;

    /// <summary>What both cover; <see cref="Nowhere"/> when they are apart.</summary>
    public Rect Intersect(in Rect other) =>
        Overlaps(other) ? new Rect(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max)) : Nowhere;

    /// <summary>Where a ray from a point inside leaves the rectangle.</summary>
    public Vector2 Exit(Vector2 from, Vector2 direction)
    {
        var edge = new Vector2(direction.X < 0 ? Min.X : Max.X, direction.Y < 0 ? Min.Y : Max.Y);
        var (x, y) = (Steps(edge.X - from.X, direction.X), Steps(edge.Y - from.Y, direction.Y));
        return float.IsPositiveInfinity(Math.Min(x, y)) ? from : from + direction * Math.Min(x, y);

        static float Steps(float way, float speed) => speed == 0 ? float.PositiveInfinity : way / speed;
    }

    public Rect Grow(float by) => new(Min - new Vector2(by), Max + new Vector2(by));

    /// <summary>The upright rectangle round this one after it was moved and turned.</summary>
    public Rect Transform(in Matrix3x2 matrix) => new Corners(this).Transform(matrix).Bounds;
}
