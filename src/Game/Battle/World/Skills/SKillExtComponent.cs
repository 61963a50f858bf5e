namespace Vexa.Game.Battle;

/// <summary>A skill extension of a unit.</summary>
public struct SKillExtComponent
{
    public int casterEntity;
    public int id;
}
