namespace Vexa.Game.Battle;

/// <summary>The entity that this one belongs to, and whether it moves along.</summary>
public struct ParentComponent
{
    public int parent;
    public bool syncTransform;
}
