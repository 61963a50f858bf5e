namespace Vexa.Game.Battle.Rules;

/// <summary>A dash over a set distance.</summary>
[Effect(EffectType.RUSH)]
public sealed class RushShow : CarryingShow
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
        base.OnInit();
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

    protected override bool IsToStop(in RigBodyComponent body) => body.Velocity.Length() <= Speed + Tolerance;

    private void Begin()
    {
        ref var body = ref BodyOf(Caster);
        if (body.Velocity.Length() > Speed)
        {
            Exit();
            return;
        }
        isInit = true;
        body.TryMoveNoSqrt(GetDir(config.EmitterDir, Battle.PlaceOf(ownerEntity)), Speed);
        Take();
        Battle.PlaySound(config.Sound);
    }

    private void ChangeDirection()
    {
        var direction = GetDir(config.EmitterDir, Battle.PlaceOf(ownerEntity));
        Battle.AttributesOf(ownerEntity)?.SetValue(AttrType.DIRECTION, direction);
        BodyOf(Caster).TryMoveNoSqrt(direction, Speed);
        Battle.EcsCache.TransformCache.Get(ownerEntity).isFlipX = direction.X > 0;
        time = 0;
        directionChangeCount++;
    }
}
