using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>The body's place among the others.</summary>
public struct BroadphaseRefComponent : IAutoReset, IFront
{
    public AABB? AABB;
    public int Entity = -1;
    public bool IsOutOfBounds;

    /// <summary>The sum of what the others push it by, and how many they are.</summary>
    public Vector2 Push;
    public int Pushes;

    public BroadphaseRefComponent() { }

    public void Take(Vector2 push) => (Push, Pushes) = (Push + push, Pushes + 1);

    readonly object? IFront.Behind => AABB;

    public void AutoReset()
    {
        var (box, body) = (AABB, Entity);
        this = new BroadphaseRefComponent();
        if (box is null)
            return;
        GameCollision.RemoveEntity(body);
        box.Release();
    }
}
