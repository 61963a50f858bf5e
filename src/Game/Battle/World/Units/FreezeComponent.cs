namespace Vexa.Game.Battle;

/// <summary>The frost that a unit is in: its display, its end and the effect that owns it.</summary>
public struct FreezeComponent
{
    public int showEntity;
    public float endTime;
    public int id;
}
