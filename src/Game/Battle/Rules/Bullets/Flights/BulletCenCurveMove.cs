/*
 * Blends the direction a little towards a final one on each update, and flies along whatever that
 * gives.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Leaves in one direction and turns into another.</summary>
[Flight(BulletMoveType.CEN_CURVE)]
public sealed class BulletCenCurveMove : Flight
{
    private Vector2 direction;
    private Vector2 finalDirection;
    private float directionSpeed;
    private float speed;

    public override void OnInit(BulletNormal bullet)
    {
        (direction, speed) = (bullet.Attrs.direction, bullet.Attrs.moveSpeed);
        finalDirection = MathCommonFunction.Direction(MathCommonFunction.Angle(direction) + Param(bullet, 0, MathF.PI / 2));
        directionSpeed = Param(bullet, 1, 1);
    }

    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet)
    {
        // Closes directionSpeed * dt of the gap, so a tenth at 1 and 0.1 seconds. The blend isn't
        // normalised: halfway through a quarter turn it is about 0.71 long, and the bullet is
        // slower there.
        direction += (finalDirection - direction) * directionSpeed * dt;
        transform.position += direction * speed * dt;
    }
}
