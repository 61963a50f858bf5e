namespace Vexa.Game.Battle;

/// <summary>Who hears of the entity's contacts: its own handler, or that of the entity named as parent.</summary>
public struct CollisionComponent
{
    public CollisionInterface? collision;
    public int parent = -1;

    public CollisionComponent() { }
}
