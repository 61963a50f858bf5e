/*
 * Moves the bullet between its owner's present place and a point fixed at launch, while its spin
 * loses speed.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Spins out to a point and back to its owner, ever slower.</summary>
[Flight(BulletMoveType.GYRATION)]
public sealed class BulletGyrationMove : Flight
{
    private Vector2 point1;
    private float dampingSpeed;
    private float rotateSpeed;
    private float powSpeed;

    public override void OnInit(BulletNormal bullet)
    {
        point1 = bullet.OwnerPlace + bullet.Attrs.direction * Param(bullet, 0, 2);
        (dampingSpeed, rotateSpeed, powSpeed) = (Param(bullet, 1, 10), Param(bullet, 2, 10), Param(bullet, 3, 1));
    }

    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet)
    {
        rotateSpeed -= dampingSpeed * dt;
        // Goes from 0 to 1 and back over the bullet's life: a quarter through, the sine is about
        // 0.71. Past the end the sine turns negative, and Pow could give NaN for that, hence the
        // Max.
        var way = MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * bullet.Attrs.druation / bullet.GetMaxDuration())), powSpeed);
        transform.position = Vector2.Lerp(bullet.OwnerPlace, point1, way);
        transform.rotation += rotateSpeed * dt;
    }
}
