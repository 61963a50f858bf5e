/*
 * Lets gravity wear down a single speed that scales both axes of the direction, so that the bullet
 * falls back once the speed is negative.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Rises and falls back.</summary>
[Flight(BulletMoveType.PARABOLA)]
public sealed class BulletParabolaMove : Flight
{
    private Vector2 direction;
    private float speed;
    private float gravitySpeed;
    private float angle;
    private float maxAngle;
    private bool turn;

    public override void OnInit(BulletNormal bullet)
    {
        direction = bullet.Attrs.direction;
        angle = MathCommonFunction.Angle(direction);
        maxAngle = angle + Param(bullet, 0, 20) * direction.X;
        gravitySpeed = Param(bullet, 0, 9.8f);
        (direction.Y, speed, turn) = (1, bullet.Attrs.moveSpeed, false);
    }

    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet)
    {
        speed -= gravitySpeed * dt;
        angle += (maxAngle - angle) * dt;
        // A negative speed would turn the sideways drift round as well, so X changes its sign once
        // at the top and the drift goes on. With speed and gravity both 9.8 that comes after one
        // second.
        if (speed <= 0 && !turn)
            (turn, direction.X) = (true, -direction.X);
        transform.position += direction * speed * dt;
        transform.rotation = angle;
    }
}
