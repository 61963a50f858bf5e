using System.Numerics;
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Place, heading and size. The heading is in radians clockwise from up.</summary>
public struct TransformComponent : IAutoReset
{
    public Vector2 position;
    public Vector2 scale;
    public float rotation;
    public bool isFlipX;
    public bool isFlipY;

    /// <summary>Stays at its layer whatever its height on the field.</summary>
    public bool noLayer;

    /// <summary>The parent's place, when <see cref="useMatrix"/> says so.</summary>
    public Matrix3x2 matrix;
    public bool useMatrix;

    public void AutoReset() => this = new TransformComponent { scale = Vector2.One, matrix = Matrix3x2.Identity };
}
