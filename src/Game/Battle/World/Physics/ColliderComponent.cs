using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>Shape of a body: a circle of radius Size.X, or a rectangle of half size Size.</summary>
public struct ColliderComponent
{
    /// <summary>Index of the collision layer.</summary>
    public int Layer;

    /// <summary>Masks of layers whose touch means nothing to this body.</summary>
    public int Ignores;
    public ColliderType ColliderType;

    /// <summary>Half extents.</summary>
    public Vector2 Size;

    /// <summary>From the body's position to the centre of the shape.</summary>
    public Vector2 Offset;

    /// <summary>The rectangle's corners from the lower left, clockwise.</summary>
    public readonly Corners Vertices => new(-Size, new Vector2(-Size.X, Size.Y), Size, new Vector2(Size.X, -Size.Y));
}
