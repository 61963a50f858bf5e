namespace Vexa.Game.Battle;

/// <summary>The stiffness that a unit is in.</summary>
public struct StiffnessComponent : IControlState
{
    public int showEntity { get; set; }
    public float endTime { get; set; }
    public int id { get; set; }
}
