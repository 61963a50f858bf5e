/*
 * Adds to a radius and an angle on each update and sets the bullet there about its owner's present
 * place, so the spiral travels with him.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Circles round its owner, further out with every turn.</summary>
[Flight(BulletMoveType.SPIRAL)]
public sealed class BulletSpiralMove : Flight
{
    private float radius;
    private float angle;
    private float radiusSpeed;

    public override void OnInit(BulletNormal bullet) =>
        (radius, angle, radiusSpeed) = (0, MathCommonFunction.Angle(bullet.Attrs.position, bullet.OwnerPlace), Param(bullet, 0, 1));

    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet)
    {
        radius += radiusSpeed * dt;
        // Here moveSpeed is radians per second: at 2 a full turn takes about 3.1 seconds, however
        // wide the circle.
        angle += bullet.Attrs.moveSpeed * dt;
        var place = bullet.OwnerPlace + radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        // GoTo would overwrite the rotation of a bullet that spins by itself.
        if (bullet.Attrs.RotateSpeed == 0)
            GoTo(ref transform, place);
        else
            transform.position = place;
    }
}
