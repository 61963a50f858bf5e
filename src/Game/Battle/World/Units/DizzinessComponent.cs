namespace Vexa.Game.Battle;

/// <summary>The stun that a unit is in: its display, its end and the effect that owns it.</summary>
public struct DizzinessComponent
{
    public int showEntity;
    public float endTime;
    public int id;
}
