/*
 * Carries the bullet along an arc whose three points are fixed at launch, so a target that moves
 * is not followed; BulletArrowThrowMove overrides Go alone, to turn the bullet along the same
 * path.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Is thrown in an arc onto its target.</summary>
[Flight(BulletMoveType.THROW)]
public class BulletThrowMove : Flight
{
    private Vector2 p1;
    private Vector2 p2;
    private Vector2 p3;
    private float _time;

    public override void OnInit(BulletNormal bullet)
    {
        (p1, p3, _time) = (bullet.Attrs.position, bullet.Attrs.targetPosition, 0);
        // This point pulls the curve and isn't on it: from (0, 0) to (4, 0) with 3, the middle of
        // the arc lies at a height of 1.5.
        p2 = new Vector2((p1.X + p3.X) / 2, p1.Y + Param(bullet, 1, 3));
        if (bullet.Warning is { } warning)
            warning.Position = p3;
    }

    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet)
    {
        _time += dt;
        var share = _time / Param(bullet, 0, 1);
        // The cap puts the bullet exactly on the target in its last step, even when a long frame
        // carries the share past 1.
        Go(ref transform, MathCommonFunction.Bezier(p1, p2, p3, MathF.Min(1, share)));
        if (share >= 1)
            bullet.Exit();
    }

    protected virtual void Go(ref TransformComponent transform, Vector2 place) => transform.position = place;
}

/// <summary>The same, looking where it flies.</summary>
[Flight(BulletMoveType.ARROW)]
public sealed class BulletArrowThrowMove : BulletThrowMove
{
    protected override void Go(ref TransformComponent transform, Vector2 place) => GoTo(ref transform, place);
}
