using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Who hears of the entity's contacts: its own handler, or that of the entity named as parent.</summary>
public struct CollisionComponent : IAutoReset
{
    public CollisionInterface? collision;
    public int parent;

    public void AutoReset() => this = new CollisionComponent { parent = -1 };
}
