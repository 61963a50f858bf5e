namespace Vexa.Game.Battle;

/// <summary>Marks the hero.</summary>
public struct PlayerComponent
{
    public int id;
    public int entity;
}
