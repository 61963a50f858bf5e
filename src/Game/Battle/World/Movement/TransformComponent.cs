using System.Numerics;

namespace Vexa.Game.Battle;

/// <summary>Place, heading and size. The heading is in radians clockwise from up.</summary>
public struct TransformComponent
{
    public Vector2 position;
    public Vector2 scale = Vector2.One;
    public float rotation;
    public bool isFlipX;
    public bool isFlipY;

    /// <summary>Stays at its layer whatever its height on the field.</summary>
    public bool noLayer;

    /// <summary>The parent's place, when <see cref="useMatrix"/> says so.</summary>
    public Matrix3x2 matrix = Matrix3x2.Identity;
    public bool useMatrix;

    public TransformComponent() { }

    /// <summary>The entity's own x axis in the world, of that length before scaling.</summary>
    public readonly Vector2 AxisX(float length)
    {
        var along = length * scale.X;
        return Mirror(rotation == 0 ? new Vector2(along, 0) : along * new Vector2(MathF.Cos(rotation), -MathF.Sin(rotation)));
    }

    /// <summary>The entity's own y axis in the world, of that length before scaling.</summary>
    public readonly Vector2 AxisY(float length)
    {
        var along = length * scale.Y;
        return Mirror(rotation == 0 ? new Vector2(0, along) : along * new Vector2(MathF.Sin(rotation), MathF.Cos(rotation)));
    }

    /// <summary>From the entity's own axes to the world's.</summary>
    public readonly Matrix3x2 ToMatrix()
    {
        var (right, up) = (AxisX(1), AxisY(1));
        return new Matrix3x2(right.X, right.Y, up.X, up.Y, position.X, position.Y);
    }

    private readonly Vector2 Mirror(Vector2 way) => new(isFlipX ? -way.X : way.X, isFlipY ? -way.Y : way.Y);
}
