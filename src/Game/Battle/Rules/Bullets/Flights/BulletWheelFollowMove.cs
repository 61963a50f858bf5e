/*
 * Sets the bullet on a circle about its owner's present place on each update. The angle moves on
 * by moveSpeed, while the radius follows the bullet's age: out during expandTime, then maxRadius,
 * and in again during backTime. OnInit and OnUpdate both get the place from PlaceRound, which
 * reads the radius and angle set before it.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Circles round its owner: swings out, and comes back in at the end.</summary>
[Flight(BulletMoveType.WHEEL_FOLLOW)]
public sealed class BulletWheelFollowMove : Flight
{
    private float radius;
    private float angle;
    private float maxRadius;
    private float expandTime;
    private float backTime;
    private bool isClockwise;

    public override void OnInit(BulletNormal bullet)
    {
        (maxRadius, expandTime, backTime) = (Param(bullet, 0, 2), Param(bullet, 1, 0.25f), Param(bullet, 2, 0.25f));
        isClockwise = Param(bullet, 3, 0) == 0;
        angle = MathCommonFunction.Angle(bullet.Attrs.position, bullet.OwnerPlace);
        // Has to be set before the marker is placed below: with a swing out the radius is 0, and
        // the marker lies on the owner.
        radius = expandTime > 0 ? 0 : maxRadius;
        if (bullet.Warning is { } warning)
            warning.Position = PlaceRound(bullet.OwnerPlace);
    }

    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet)
    {
        ref var attr = ref bullet.Attrs;
        angle += (isClockwise ? attr.moveSpeed : -attr.moveSpeed) * dt;
        var left = bullet.GetMaxDuration() - attr.druation;
        var reached = expandTime > 0 ? MathF.Min(1, attr.druation / expandTime) : 1;
        // A bullet without a positive MaxDuration has no end to come back for, so it stays out.
        var back = backTime > 0 && attr.MaxDuration > 0 ? Math.Clamp(left / backTime, 0, 1) : 1;
        // The smaller share counts, so a short life doesn't reach the full radius: with 0.4
        // seconds and 0.25 for each way, the peak at 0.2 is 0.8 of it.
        radius = maxRadius * MathF.Min(reached, back);
        transform.position = PlaceRound(bullet.OwnerPlace);
        if (attr.RotateSpeed == 0)
            transform.rotation = MathCommonFunction.Angle(transform.position, bullet.OwnerPlace);
    }

    private Vector2 PlaceRound(Vector2 owner) => owner + radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
}
