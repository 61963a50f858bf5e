namespace Vexa.Game.Battle.Rules;

/// <summary>Swings in a curve to its target.</summary>
[Flight(BulletMoveType.LOCKED)]
public sealed class BulletLockedMove : CurvedFlight
{
    protected override (Vector2 Place, float Seconds) Goal(BulletNormal bullet) =>
        (bullet.Attrs.targetPosition, Param(bullet, 1, 0.3f));
}
