namespace Vexa.Game.Battle;

/// <summary>What moves a body. Mass 0 makes it immovable.</summary>
public struct RigBodyComponent
{
    public Vector2 Velocity;
    public Vector2 Direction;

    /// <summary>A push that dies down slowly.</summary>
    public Vector2 Inertia;

    /// <summary>A push that dies down fast.</summary>
    public Vector2 Impulse;

    /// <summary>Of two bodies that touch, the one with the lower level gives way.</summary>
    public int CollisionLevel;
    public float InvMass = 1;
    private float mass = 1;

    public RigBodyComponent() { }

    public float Mass
    {
        readonly get => mass;
        set => (mass, InvMass) = (value, MathF.Abs(value) <= MathCommonFunction.Epsilon ? 0 : 1 / value);
    }

    /// <summary>Nothing can move it.</summary>
    public readonly bool IsStatic => MathF.Abs(InvMass) <= MathCommonFunction.Epsilon;

    /// <summary>Moves on, slower when the direction is shorter than 1: as a stick that is pushed half-way.</summary>
    public void TryMove(Vector2 direction, float speed) =>
        (Velocity, Direction) = (direction * speed * direction.Length(), direction);

    public void TryMoveNoSqrt(Vector2 direction, float speed) => (Velocity, Direction) = (direction * speed, direction);
}
