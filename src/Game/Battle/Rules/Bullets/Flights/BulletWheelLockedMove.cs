/*
 * Flies one curved leg after another and doesn't end the bullet itself; a time of 0 means that a
 * leg is due, so ChooseLeg runs on the first update and after each arrival, from where the bullet
 * then is.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Darts from one enemy in view to the next, in wide curves.</summary>
[Flight(BulletMoveType.WHEEL_LOCKED)]
public sealed class BulletWheelLockedMove : Flight
{
    private Vector2 p1;
    private Vector2 p2;
    private Vector2 targetPoint;
    private float maxTime;
    private float time;

    public override void OnInit(BulletNormal bullet) => (maxTime, time) = (1, 0);

    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet)
    {
        if (time == 0)
            ChooseLeg(transform.position, bullet);
        time += dt;
        GoTo(ref transform, MathCommonFunction.Bezier(p1, p2, targetPoint, MathF.Min(1, time / maxTime)));
        if (time >= maxTime)
            time = 0;
    }

    private void ChooseLeg(Vector2 place, BulletNormal bullet)
    {
        var target = bullet.GetRandomTargetPos(GameBattleManager.Instance.SceService.CameraService.CameraBounds);
        // Measured from the target to the bullet and then varied, so the middle point tends to lie
        // behind the bullet and the curve swings wide before it comes in.
        var away = MathCommonFunction.Angle(place, target) + Random.NextFloat(Param(bullet, 0, -2), Param(bullet, 1, 2));
        var reach = Vector2.Distance(target, place) + Random.NextFloat(Param(bullet, 2, 3), Param(bullet, 3, 6));
        (p1, p2) = (place, place + MathCommonFunction.Direction(away) * reach);
        // Ends two units beyond the target, seen from p2: with p2 at (0, 0) and the target at (0,
        // 4), the leg ends at (0, 6).
        targetPoint = target + 2 * MathCommonFunction.Direction(target, p2);
        maxTime = Random.NextFloat(Param(bullet, 4, 0.5f), Param(bullet, 5, 1.5f));
    }
}
