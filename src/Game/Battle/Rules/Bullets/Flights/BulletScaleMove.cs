/*
 * Grows the bullet evenly from its scale at launch, for the seconds that parameter 2 gives.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Grows where it lies.</summary>
[Flight(BulletMoveType.SCALE)]
public sealed class BulletScaleMove : Flight
{
    private Vector2 originScale;
    private float _time;

    public override void OnInit(BulletNormal bullet)
    {
        originScale = GameBattleManager.Instance.EcsCache.TransformCache.Get(bullet.Entity).scale;
        _time = 0;
    }

    public override void OnUpdate(float dt, ref TransformComponent transform, BulletNormal bullet)
    {
        _time += dt;
        var time = Param(bullet, 2, 1);
        // Reckoned from originScale and not from the present scale, so growth doesn't pile up:
        // with the usual numbers, half a second adds 0.5 to each axis.
        if (_time <= time && bullet.Config.Shape != CollisionShape.NONE)
            bullet.Resize(originScale + new Vector2(Param(bullet, 0, 1), Param(bullet, 1, 1)) * _time / time);
    }
}
