/*
 * Blends its direction towards destDirection on each update, while Look sets that anew from a
 * search at every interval; when a search finds nobody, the old one stays and the bullet flies on.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Turns towards the nearest enemy, again and again.</summary>
[Flight(BulletMoveType.FOLLOW_ENEMY)]
public sealed class BulletFollowEnemyMove : Flight
{
    private readonly List<int> found = [];
    private Vector2 direction;
    private Vector2 destDirection;
    private float time;
    private int searches;

    public override void OnInit(BulletNormal bullet)
    {
        direction = destDirection = bullet.Attrs.direction;
        (time, searches) = (0, 0);
    }

    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet)
    {
        time += dt;
        if (time >= Param(bullet, 0, 1))
            Look(transform.position, bullet);
        direction += (destDirection - direction) * Param(bullet, 1, 2) * dt;
        var step = direction * bullet.Attrs.moveSpeed * dt;
        transform.position += step;
        // At 0 the art is mirrored by the side it flies to; otherwise it turns with the direction,
        // unless the bullet has a spin of its own that this would overwrite.
        if (Param(bullet, 5, 0) == 0)
            transform.isFlipX = step.X > 0;
        else if (bullet.Attrs.RotateSpeed == 0)
            transform.rotation = MathCommonFunction.Angle(direction);
    }

    private void Look(Vector2 place, BulletNormal bullet)
    {
        time = 0;
        // A parameter above 0 limits the searches: with 3, the fourth call stops here and the last
        // heading stays for good.
        if (Param(bullet, 6, -1) is > 0 and var most && ++searches > most)
            return;
        var box = AABB.New(new Vector2(Param(bullet, 3, 10), Param(bullet, 4, 10)), place);
        if (bullet.GetNearestTarget(box, found))
            destDirection = MathCommonFunction.Direction(GameBattleManager.Instance.PlaceOf(found[Param(bullet, 2, 0) == 0 ? 0 : ^1]), place);
        box.Release();
    }
}
