namespace Vexa.Game.Battle;

/// <summary>
/// Where a body's shape lies in the world. Boxes, contacts and rays all use this one, so they agree on headings:
/// clockwise, and the other way round for a mirrored body.
/// </summary>
public readonly struct BodyShape
{
    public readonly Vector2 Centre;

    /// <summary>Half size; a circle has its radius in both.</summary>
    public readonly Vector2 Half;

    /// <summary>The shape's own x axis in the world.</summary>
    public readonly Vector2 Right;
    public readonly bool IsCircle;

    /// <summary>Half the height of a figure that is taller than its round body; 0 for all others. What flies round its own place is no figure.</summary>
    private readonly float tall;

    public BodyShape(Vector2 size, Vector2 position, Vector2 offset, float rotation, bool isFlipX)
    {
        Half = size;
        Right = rotation == 0 ? Vector2.UnitX : AxisAt(isFlipX ? -rotation : rotation);
        Centre = position + offset.X * Right + offset.Y * Up;
    }

    public BodyShape(in ColliderComponent collider, in TransformComponent transform)
    {
        IsCircle = collider.ColliderType == ColliderType.Circle;
        Half = IsCircle ? new Vector2(collider.Size.X) : collider.Size;
        tall = IsCircle && collider.Offset != Vector2.Zero && collider.Size.Y > collider.Size.X ? collider.Size.Y : 0;
        // A circle round its own place looks alike from all sides, and most shots are such.
        Right = transform.rotation == 0 || (IsCircle && collider.Offset == Vector2.Zero) ? Vector2.UnitX : AxisAt(transform.isFlipX ? -transform.rotation : transform.rotation);
        Centre = collider.Offset == Vector2.Zero ? transform.position
            : transform.position + collider.Offset.X * Right + collider.Offset.Y * Up;
    }

    private BodyShape(Vector2 centre, Vector2 half, Vector2 right) => (Centre, Half, Right) = (centre, half, right);

    public Vector2 Up => new(-Right.Y, Right.X);

    /// <summary>The upright box round the shape, or round the whole figure.</summary>
    public (Vector2 Min, Vector2 Max) Bounds
    {
        get
        {
            var half = tall > 0 ? Half with { Y = tall } : Half;
            var reach = IsCircle && tall == 0 ? Half : Vector2.Abs(Right) * half.X + Vector2.Abs(Up) * half.Y;
            return (Centre - reach, Centre + reach);
        }
    }

    /// <summary>What the hero's shots strike: tall figures from head to foot, though they push and touch others with their round middle alone.</summary>
    public BodyShape Figure => tall > 0 ? new(Centre, Half with { Y = tall }, Right) : this;

    /// <summary>The shape's reach to either side of its centre along an axis.</summary>
    public float ReachAlong(Vector2 axis) =>
        IsCircle ? Half.X : Half.X * MathF.Abs(Vector2.Dot(Right, axis)) + Half.Y * MathF.Abs(Vector2.Dot(Up, axis));

    private static Vector2 AxisAt(float heading)
    {
        var (sine, cosine) = MathF.SinCos(heading);
        return new Vector2(cosine, -sine);
    }
}
