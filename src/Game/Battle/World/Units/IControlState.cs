namespace Vexa.Game.Battle;

/// <summary>A state that keeps a unit from acting: its display, its end in game time, and the effect that owns it.</summary>
public interface IControlState
{
    int showEntity { get; set; }
    float endTime { get; set; }
    int id { get; set; }
}
