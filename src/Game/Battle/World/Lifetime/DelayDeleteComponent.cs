namespace Vexa.Game.Battle;

/// <summary>Battle seconds until the entity is deleted.</summary>
public struct DelayDeleteComponent
{
    public float time;
}
