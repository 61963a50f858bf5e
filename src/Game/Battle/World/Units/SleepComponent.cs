namespace Vexa.Game.Battle;

/// <summary>The sleep that a unit is in.</summary>
public struct SleepComponent : IControlState
{
    public int showEntity { get; set; }
    public float endTime { get; set; }
    public int id { get; set; }
}
