namespace Vexa.Game.Battle;

/// <summary>Waits for deletion: at the end of the frame, or until nobody refers to the entity any more.</summary>
public struct DirtyComponent
{
    public bool autoDelete;
    public int refCount;
}
