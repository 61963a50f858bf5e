namespace Vexa.Game.Battle.Rules;

/// <summary>Swings in a curve to a point somewhere ahead.</summary>
[Flight(BulletMoveType.CURVE)]
public sealed class BulletCurveMove : CurvedFlight
{
    protected override (Vector2 Place, float Seconds) Goal(BulletNormal bullet) =>
        (bullet.Attrs.position + bullet.Attrs.direction * Random.NextFloat(Param(bullet, 1, 3), Param(bullet, 2, 4)), Param(bullet, 3, 1));
}
