using System.Numerics;
using GameConfig.Enum;

namespace Vexa.Game.Battle.Rules;

/// <summary>Swings in a curve to its target.</summary>
[Flight(BulletMoveType.LOCKED)]
public sealed class BulletLockedMove : Flight
{
    private Vector2 p1;
    private Vector2 p2;
    private Vector2 p3;
    private float maxTime;
    private float time;

    public override void OnInit(BulletNormal bullet)
    {
        var spread = Param(bullet, 0, 2);
        p1 = bullet.Attrs.position;
        p2 = p1 + new Vector2(Random.NextFloat(-spread, spread), -1);
        p3 = bullet.Attrs.targetPosition;
        (maxTime, time) = (Param(bullet, 1, 0.3f), 0);
        if (bullet.Warning is { } warning)
            warning.Position = p3;
    }

    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet)
    {
        time += dt;
        GoTo(ref transform, MathCommonFunction.Bezier(p1, p2, p3, time / maxTime));
        if (time >= maxTime)
            bullet.Exit();
    }
}
