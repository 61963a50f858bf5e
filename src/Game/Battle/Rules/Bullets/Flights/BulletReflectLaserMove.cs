/*
 * Traces a ray and its reflections in OnInit, but builds it on a later update, once the bullet's
 * art has a bolt. That update draws the bolt through the points and gives each leg an entity of
 * its own with the bullet as parent. The entities in childs also mark the ray as built, so later
 * updates return at once. Clear takes them out of the collision and deletes them.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>A ray that the edges of the view throw back.</summary>
[Flight(BulletMoveType.LASER_REFLECT)]
public sealed class BulletReflectLaserMove : Flight
{
    private readonly List<Vector2> positions = [];
    private readonly List<int> childs = [];

    public override void OnInit(BulletNormal bullet)
    {
        // Clear leaves the points of the last ray standing, so they have to go here.
        positions.Clear();
        positions.Add(bullet.Attrs.position);
        var (way, rest) = (bullet.Attrs.direction, Param(bullet, 0, 100));
        var camera = GameBattleManager.Instance.SceService.CameraService;
        // Each leg starts at the last edge, in the direction that the reflection left in way. The
        // rest is checked before a leg and doesn't cut it short: with 100 left and legs of 60, the
        // second is still laid and the ray is 120 long.
        for (var legs = (int)Param(bullet, 0, 5); legs > 0 && rest > 0 && camera.CalculateReflect(positions[^1], ref way, out var length, out var edge); legs--)
        {
            positions.Add(edge);
            rest -= length;
        }
        if (bullet.Warning is not { } warning || positions.Count < 2)
            return;
        (warning.Position, warning.Direction) = (positions[0], MathCommonFunction.Direction(positions[1], positions[0]));
        // Fits the marker to the first leg, since BulletWarning takes its scale from this size
        // when its row gives none.
        bullet.Attrs.size = bullet.Attrs.size with { Y = Vector2.Distance(positions[0], positions[1]) / 2 };
    }

    /// <summary>It strikes when it can be seen, not while its warning fills.</summary>
    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet)
    {
        if (childs.Count > 0 || GameBattleManager.Instance.NodeOf(bullet.Entity)?.GetBelow<LightningBolt>() is not { } bolt)
            return;
        bolt.UpdatePoints([.. positions]);
        for (var i = 1; i < positions.Count; i++)
            AddLeg(positions[i - 1], positions[i], bolt.GetWidth(), bullet);
    }

    public override void Clear()
    {
        foreach (var leg in childs)
        {
            GameCollision.RemoveEntity(leg);
            GameBattleManager.Instance.Delete(leg);
        }
        // Left filled, the list would make a reused flight take its ray for built and draw
        // nothing.
        childs.Clear();
    }

    private void AddLeg(Vector2 from, Vector2 to, float width, BulletNormal bullet)
    {
        var (battle, cache) = (GameBattleManager.Instance, GameBattleManager.Instance.EcsCache);
        var leg = battle.theEcsWorld.NewEntity();
        childs.Add(leg);
        ref var place = ref cache.TransformCache.Add(leg);
        (place.position, place.rotation) = ((from + to) / 2, MathCommonFunction.Angle(to, from));
        // Without a collider on the bullet the leg has just its transform, yet it stays in childs
        // and is deleted with the others.
        if (!cache.ColliderCache.TryGet(bullet.Entity, out var body))
            return;
        (body.Size, body.Offset) = (new Vector2(width, Vector2.Distance(from, to)) / 2, Vector2.Zero);
        // The leg takes over the bullet's collider, with its own size and offset.
        cache.ColliderCache.Add(leg) = body;
        cache.RigbodyCache.Add(leg).Mass = bullet.Config.Mass;
        cache.CollisionCache.Add(leg).parent = bullet.Entity;
    }
}
