namespace Vexa.Game.Battle.Rules;

/// <summary>Swings in a curve to a point that is known from the start.</summary>
public abstract class CurvedFlight : Flight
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
        (p3, maxTime) = Goal(bullet);
        time = 0;
        if (bullet.Warning is { } warning)
            warning.Position = p3;
    }

    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet)
    {
        time += dt;
        GoTo(ref transform, MathCommonFunction.Bezier(p1, p2, p3, time < maxTime ? time / maxTime : 1));
        if (time >= maxTime)
            bullet.Exit();
    }

    /// <summary>Where it ends, and the seconds that it takes.</summary>
    protected abstract (Vector2 Place, float Seconds) Goal(BulletNormal bullet);
}
