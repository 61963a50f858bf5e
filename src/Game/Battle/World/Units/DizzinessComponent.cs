namespace Vexa.Game.Battle;

/// <summary>The stun that a unit is in.</summary>
public struct DizzinessComponent : IControlState
{
    public int showEntity { get; set; }
    public float endTime { get; set; }
    public int id { get; set; }
}
