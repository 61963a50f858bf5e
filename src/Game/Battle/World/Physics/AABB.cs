namespace Vexa.Game.Battle;

/// <summary>An upright box round a shape, taken from the memory pool.</summary>
public sealed class AABB : IMemory
{
    public Vector2 Min;
    public Vector2 Max;

    /// <summary>Half the size of the shape that the box was made for.</summary>
    public Vector2 Size;

    public Vector2 Centre => (Min + Max) / 2;

    public static AABB New(Vector2 size, Vector2 position, Vector2 offset = default, float rotation = 0, bool isFlipX = false)
    {
        var box = MemoryPool.Acquire<AABB>();
        box.Size = size;
        box.Update(size, position, offset, rotation, isFlipX);
        return box;
    }

    public void Release() => MemoryPool.Release(this);

    public void Clear() { }

    /// <summary>Fits the box round a shape of that half size and heading.</summary>
    public void Update(Vector2 size, Vector2 position, Vector2 offset = default, float rotation = 0, bool isFlipX = false) =>
        (Min, Max) = new BodyShape(size, position, offset, rotation, isFlipX).Bounds;

    /// <summary>Whether the boxes share a point; touching counts.</summary>
    public bool Overlap(AABB other) =>
        Max.X >= other.Min.X && Min.X <= other.Max.X && Max.Y >= other.Min.Y && Min.Y <= other.Max.Y;

    /// <summary>Keeps a shape inside the box on the chosen axes; true when it had to be moved.</summary>
    public bool BoundsPositionFix(ref Vector2 position, Vector2 size, Vector2 offset, bool axisX, bool axisY)
    {
        var hasMoved = axisX && Fix(ref position.X, Min.X, Max.X, size.X, offset.X);
        return (axisY && Fix(ref position.Y, Min.Y, Max.Y, size.Y, offset.Y)) || hasMoved;
    }

    public override string ToString() => $"({Min}, {Max})";

    private static bool Fix(ref float place, float min, float max, float size, float offset)
    {
        var isOver = max < place + size + offset;
        if (isOver)
            place = max - size - MathCommonFunction.Epsilon - offset;
        var isUnder = min > place - size + offset;
        if (isUnder)
            place = min + size + MathCommonFunction.Epsilon - offset;
        return isOver || isUnder;
    }
}
