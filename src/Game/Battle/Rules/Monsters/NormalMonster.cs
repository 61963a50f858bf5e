/*
 * Steers by a MoveDirectionComponent that belongs to the entity: each turn OnUpdate writes
 * targetPosition into it and moves by the value and speedSqr found there. The target is the
 * defended place in defence mode, else the hero, or the next point of a path that is asked for
 * about once a second. HoldTheLine then cuts the direction down in defence mode, before it reaches
 * the body.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Runs after the hero, or at what he defends, round whatever stands in the way.</summary>
[Mind(MonsterAIType.NORMAL)]
public sealed class NormalMonster : MonsterBase
{
    private const float PathInterval = 1;

    /// <summary>A monster right above the hero doesn't turn to and fro.</summary>
    private const float DeadBand = 0.01f;

    /// <summary>From the middle of what is defended to where attackers stop.</summary>
    private const float WallHeight = 0.6f;

    private Vector2 pathTargetPosition;
    private float pathTime;
    /// <summary>
    /// Counts the lives of this pooled object and is not reset, since AskForPath tells by it
    /// whether an answer still belongs to the present life.
    /// </summary>
    private int life;

    public override void OnInit(MonsterCfg config, int entity, Attrs attributes)
    {
        base.OnInit(config, entity, attributes);
        life++;
        (pathTargetPosition, pathTime) = (Hero.HeroPosition, float.NegativeInfinity);
        Battle.EcsCache.MonsterDirectionCache.Add(entity).roundThr =
            Services.MapService.HasMap && Services.MapService.Component.mapType == MapType.SliceUpDown ? 1 : 0.1f;
    }

    public override void OnUpdate(float dt, ref TransformComponent transform, ref RigBodyComponent rigbody)
    {
        base.OnUpdate(dt, ref transform, ref rigbody);
        if (!IsLive || IsHeld())
        {
            rigbody.TryMoveNoSqrt(Vector2.Zero, 0);
            return;
        }
        ref var way = ref Battle.EcsCache.MonsterDirectionCache.Get(Entity);
        way.targetPosition = TargetFrom(transform.position);
        if (GameBattleSetting.Instance.IsDefenceMode)
            HoldTheLine(ref way, transform);
        // Tested after HoldTheLine, which can clear both parts. The DIRECTION attribute then keeps
        // the last real heading instead of a zero one.
        if (way.value == Vector2.Zero)
        {
            rigbody.TryMoveNoSqrt(Vector2.Zero, 0);
            return;
        }
        rigbody.TryMoveNoSqrt(way.value, Speed * way.speedSqr);
        Attrs.SetValue(AttrType.DIRECTION, way.value);
        var aside = Hero.HeroPosition.X - transform.position.X;
        if (MathF.Abs(aside) >= DeadBand)
            transform.isFlipX = aside > 0;
    }

    private Vector2 TargetFrom(Vector2 place)
    {
        if (GameBattleSetting.Instance.IsDefenceMode)
            return GameBattleSetting.Instance.PlayerFirstPosition;
        if (!Services.MapService.Config.OpenAstarPath)
            return Hero.HeroPosition;
        // OnInit sets pathTime to minus infinity, so the first turn asks at once; asked at 5, it
        // asks again after 6. Until an answer comes the old target stays, which at first is where
        // the hero stood at OnInit.
        if (GameState.Now > pathTime + PathInterval)
        {
            pathTime = GameState.Now;
            AskForPath(place, life);
        }
        return pathTargetPosition;
    }

    /// <summary>A pooled monster may have begun another life when the answer comes.</summary>
    private void AskForPath(Vector2 place, int asked) => PathFindingManager.Instance.StartPath(place, Hero.HeroPosition, path =>
    {
        // The first point is skipped, as the path begins where the monster stood. A path of fewer
        // than two points leaves the target unchanged.
        if (asked == life && path.Length >= 2)
            pathTargetPosition = path[1];
    });

    private void HoldTheLine(ref MoveDirectionComponent way, in TransformComponent transform)
    {
        // Attackers come straight down, so nothing is left of the sideways part. With the guarded
        // object at height -3 and a collider 1 high, the monster stops below -3 + 0.6 + 1 = -1.4.
        way.value.X = 0;
        if (Hero.DefenceSceneObject.OrNone() is { } guarded
            && transform.position.Y - Battle.EcsCache.ColliderCache.Get(Entity).Size.Y < guarded.Position.Y + WallHeight)
            way.value.Y = 0;
    }
}
