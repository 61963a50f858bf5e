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

    /// <summary>The entity's own axes in the world, each as long as its unit is there.</summary>
    public readonly (Vector2 X, Vector2 Y) Axes
    {
        get
        {
            var (sine, cosine) = rotation == 0 ? (0, 1) : MathF.SinCos(rotation);
            return (Mirror(scale.X * new Vector2(cosine, -sine)), Mirror(scale.Y * new Vector2(sine, cosine)));
        }
    }

    /// <summary>From the entity's own axes to the world's.</summary>
    public readonly Matrix3x2 ToMatrix()
    {
        var (right, up) = Axes;
        return new Matrix3x2(right.X, right.Y, up.X, up.Y, position.X, position.Y);
    }

    private readonly Vector2 Mirror(Vector2 way) => new(isFlipX ? -way.X : way.X, isFlipY ? -way.Y : way.Y);
}
