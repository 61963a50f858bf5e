namespace Vexa.Game.Battle;

/// <summary>The way of a walking monster towards its target.</summary>
public struct MoveDirectionComponent
{
    public Vector2 value;
    public Vector2 targetPosition;
    public float speedSqr;
    public float roundThr;
}
