namespace Vexa.Game.Battle;

/// <summary>The stiffness that a unit is in: its display, its end and the effect that owns it.</summary>
public struct StiffnessComponent
{
    public int showEntity;
    public float endTime;
    public int id;
}
