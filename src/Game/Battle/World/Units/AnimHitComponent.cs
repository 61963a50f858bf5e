namespace Vexa.Game.Battle;

/// <summary>Hit reactions played lately.</summary>
public struct AnimHitComponent
{
    public float endTime;
    public int id;
    public int count;
}
