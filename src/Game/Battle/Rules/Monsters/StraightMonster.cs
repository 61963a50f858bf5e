namespace Vexa.Game.Battle.Rules;

/// <summary>Goes straight on until it has covered its distance, and is gone then: nobody's kill.</summary>
[Mind(MonsterAIType.REMOTELY)]
public class RemoteMonster : MonsterBase
{
    private Vector2 position;
    private float distance;

    public override void OnInit(MonsterCfg config, int entity, Attrs attributes)
    {
        base.OnInit(config, entity, attributes);
        distance = config.Distance;
    }

    public override void OnUpdate(float dt, ref TransformComponent transform, ref RigBodyComponent rigbody)
    {
        base.OnUpdate(dt, ref transform, ref rigbody);
        var direction = Attrs.GetValue<Vector2>(AttrType.DIRECTION);
        rigbody.TryMove(direction, IsLive && !IsHeld() ? Speed : 0);
        Face(ref transform, direction);
        distance -= Vector2.Distance(transform.position, position);
        position = transform.position;
        if (distance <= 0 && IsLive)
            Services.MonsterService.RemoveMonster(Entity);
    }

    protected override void OnStart()
    {
        base.OnStart();
        position = bronPosition;
    }

    protected virtual void Face(ref TransformComponent transform, Vector2 direction) => transform.isFlipX = direction.X > 0;
}

/// <summary>The same by another name, which no row uses.</summary>
public sealed class DirectionMonster : RemoteMonster;

/// <summary>The same, but looks at the hero from the beginning and never turns.</summary>
[Mind(MonsterAIType.RUSH)]
public sealed class RushMonster : RemoteMonster
{
    public override void OnInit(MonsterCfg config, int entity, Attrs attributes)
    {
        base.OnInit(config, entity, attributes);
        ref var transform = ref Battle.EcsCache.TransformCache.Get(entity);
        transform.isFlipX = Hero.HeroPosition.X >= transform.position.X;
    }

    protected override void Face(ref TransformComponent transform, Vector2 direction) { }
}
