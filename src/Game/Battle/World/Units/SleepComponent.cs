namespace Vexa.Game.Battle;

/// <summary>The sleep that a unit is in: its display, its end and the effect that owns it.</summary>
public struct SleepComponent
{
    public int showEntity;
    public float endTime;
    public int id;
}
