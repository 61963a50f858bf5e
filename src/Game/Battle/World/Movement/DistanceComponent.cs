namespace Vexa.Game.Battle;

/// <summary>The squared distance to a point.</summary>
public struct DistanceComponent
{
    public float value;
    public Vector2 targetPosition;
}
