namespace Vexa.Game.Battle;

/// <summary>How many children still refer to the entity.</summary>
public struct RefComponent
{
    public int count;
}
