using System.Numerics;
using GameConfig.Enum;

namespace Vexa.Game.Battle.Rules;

/// <summary>Swings in a curve to a point somewhere ahead.</summary>
[Flight(BulletMoveType.CURVE)]
public sealed class BulletCurveMove : Flight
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
        p3 = p1 + bullet.Attrs.direction * Random.NextFloat(Param(bullet, 1, 3), Param(bullet, 2, 4));
        (maxTime, time) = (Param(bullet, 3, 1), 0);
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
