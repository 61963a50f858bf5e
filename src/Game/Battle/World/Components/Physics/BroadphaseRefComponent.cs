/*
 * Holds a body's collision box and, on reset, takes the body out of the collision world and
 * releases the box.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>The body's place among the others.</summary>
public struct BroadphaseRefComponent : IAutoReset
{
    public AABB? AABB;
    public int Entity;
    public bool IsOutOfBounds;

    public void AutoReset()
    {
        // Copied out first, because the next line wipes the fields that the clean-up still needs.
        var (box, body) = (AABB, Entity);
        this = new BroadphaseRefComponent { Entity = -1 };
        if (box is null)
            return;
        GameCollision.RemoveEntity(body);
        box.Release();
    }
}
