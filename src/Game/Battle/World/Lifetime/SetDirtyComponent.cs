namespace Vexa.Game.Battle;

/// <summary>A request to mark all children of an entity for deletion.</summary>
public struct SetDirtyComponent
{
    public int parent;
    public bool autoDelete;
}
