using System.Numerics;
using GameConfig.Enum;
using GameConfig.Internal;

namespace Vexa.Game.Battle.Rules;

/// <summary>A dash over a set distance.</summary>
[Effect(EffectType.RUSH)]
public sealed class RushShow : BaseShow
{
    private const float Tolerance = 0.1f;

    private EffectRushCfg config = null!;
    private bool isInit;
    private float delayTime;
    private float time;
    private float totalTime;
    private int directionChangeCount;

    private float Speed => config.Distance / config.Duration;

    public override void OnInit()
    {
        config = Rows.InEffectRush.Get(Id);
        (isInit, delayTime, time, totalTime, directionChangeCount) = (false, 0, 0, 0, 0);
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        delayTime += dt;
        if (delayTime <= config.Delay)
            return;
        if (!isInit)
        {
            Begin();
            return;
        }
        time += dt;
        totalTime += dt;
        if (directionChangeCount < config.ChangeDirCount && time >= config.Duration / (config.ChangeDirCount + 1))
            ChangeDirection();
        if (totalTime >= config.Duration)
            Exit();
    }

    /// <summary>However it ends, he stands and can be steered again; unless something faster carries him by now.</summary>
    public override void OnExit()
    {
        if (!isInit || !Battle.EcsCache.RigbodyCache.Has(Caster))
            return;
        ref var body = ref Battle.EcsCache.RigbodyCache.Get(Caster);
        if (body.Velocity.Length() <= Speed + Tolerance)
            body.Velocity = Vector2.Zero;
        Battle.AttributesOf(Caster)?.SetValue(AttrType.IS_CTRL_ENABLE, true);
    }

    private void Begin()
    {
        ref var body = ref Battle.EcsCache.RigbodyCache.Get(Caster);
        if (body.Velocity.Length() > Speed)
        {
            Exit();
            return;
        }
        isInit = true;
        body.TryMoveNoSqrt(GetDir(config.EmitterDir, Battle.PlaceOf(ownerEntity)), Speed);
        Battle.AttributesOf(Caster)!.SetValue(AttrType.IS_CTRL_ENABLE, false);
        Battle.PlaySound(config.Sound);
    }

    private void ChangeDirection()
    {
        var direction = GetDir(config.EmitterDir, Battle.PlaceOf(ownerEntity));
        Battle.AttributesOf(ownerEntity)?.SetValue(AttrType.DIRECTION, direction);
        Battle.EcsCache.RigbodyCache.Get(Caster).TryMoveNoSqrt(direction, Speed);
        Battle.EcsCache.TransformCache.Get(ownerEntity).isFlipX = direction.X > 0;
        time = 0;
        directionChangeCount++;
    }
}
