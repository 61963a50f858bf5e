/*
 * Does all its work in OnInit, which lays bolt, transform, collider and warning along one line;
 * the empty update means that the ray doesn't follow a caster or target that moves later.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>A ray from the caster to its target, there at once.</summary>
[Flight(BulletMoveType.LASER)]
public sealed class BulletLaserMove : Flight
{
    public override void OnInit(BulletNormal bullet)
    {
        var battle = GameBattleManager.Instance;
        if (battle.NodeOf(bullet.Entity)?.GetBelow<LightningBolt>() is not { } bolt)
        {
            bullet.Exit();
            return;
        }
        var (origin, target) = (battle.PlaceOf(bullet.CasterEntity), bullet.Attrs.targetPosition);
        bolt.UpdatePoints(origin, target);
        ref var place = ref battle.EcsCache.TransformCache.Get(bullet.Entity);
        (place.position, place.rotation) = ((origin + target) / 2, MathCommonFunction.Angle(target, origin));
        // Half the width and half the length, about the midpoint: a bolt 1 wide from (0, 0) to (0,
        // 6) lies at (0, 3) with size (0.5, 3).
        bullet.Attrs.size = new Vector2(bolt.GetWidth(), Vector2.Distance(origin, target)) / 2;
        if (battle.EcsCache.ColliderCache.Has(bullet.Entity))
        {
            ref var body = ref battle.EcsCache.ColliderCache.Get(bullet.Entity);
            (body.Size, body.Offset) = (bullet.Attrs.size, Vector2.Zero);
        }
        // The marker gets the ray's start and not its middle, because BulletWarning itself pushes
        // a directional marker forward by half its length. Its Init reads both values, so they
        // count only if set before that.
        if (bullet.Warning is { } warning)
            (warning.Position, warning.Direction) = (origin, MathCommonFunction.Direction(target, origin));
    }

    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet) { }
}
