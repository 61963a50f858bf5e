namespace Vexa.Game.Battle;

/// <summary>The frost that a unit is in.</summary>
public struct FreezeComponent : IControlState
{
    public int showEntity { get; set; }
    public float endTime { get; set; }
    public int id { get; set; }
}
