namespace Vexa.Game.Battle;

/// <summary>The entity has children, and so many of them still refer to it.</summary>
public struct RefComponent
{
    public int count;
}
