/*
 * Works out the place afresh from the time flown, and lets GoTo turn the bullet along its path.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Winds upward like a snake.</summary>
[Flight(BulletMoveType.SNAKE)]
public sealed class BulletSnakeMove : Flight
{
    private float time;
    private float speed_x;

    public override void OnInit(BulletNormal bullet) => (time, speed_x) = (0, Param(bullet, 0, 5));

    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet)
    {
        time += dt;
        ref var attr = ref bullet.Attrs;
        // With moveSpeed 2 and speed_x 5, one second gives sin(5), about -0.96, so the offset is
        // (-1.92, 2).
        GoTo(ref transform, attr.position + attr.moveSpeed * new Vector2(MathF.Sin(time * speed_x), time));
    }
}
