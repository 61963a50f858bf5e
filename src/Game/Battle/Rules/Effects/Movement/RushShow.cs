/*
 * Drives the caster at a fixed speed after a delay, with turns at even spaces if the row asks for
 * them. OnUpdate waits out the delay, spends one update on Begin, and only then counts the time of
 * the dash. Begin sets the speed that ChangeDirection and IsToStop use later.
 */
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
    private float speed;

    /// <summary>Frost only numbs the legs, but who has little time also charges slowly.</summary>
    private float Haste => IsHeros ? 1 : 1 + (Battle.AttributesOf(Caster)?.GetValue(AttrType.EXT_PRE_MOVE_SPEED) ?? 0);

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
            Begin(dt);
            return;
        }
        time += dt;
        totalTime += dt;
        // A Duration of 0.9 with 2 changes gives three legs of 0.3; time restarts with each leg,
        // while totalTime runs on to the end.
        if (directionChangeCount < config.ChangeDirCount && time >= config.Duration / (config.ChangeDirCount + 1))
            ChangeDirection();
        if (totalTime >= config.Duration)
            Exit();
    }

    /// <summary>
    /// A body that is clearly faster than this dash was set going by something else and keeps its
    /// speed.
    /// </summary>
    protected override bool IsToStop(in RigBodyComponent body) => body.Velocity.Length() <= speed + Tolerance;

    /// <summary>
    /// A Distance of 6 in 0.5 seconds gives a speed of 12. A Haste of 0.75 makes it 9, and as the
    /// time stays the same, the dash gets only 4.5 far.
    /// </summary>
    private void Begin(float dt)
    {
        ref var body = ref BodyOf(Caster);
        // One that should take no time takes a frame.
        speed = config.Distance / Math.Max(config.Duration, dt) * Haste;
        // Ends before Take, so OnExit has nothing to give back and the faster movement goes on.
        if (body.Velocity.Length() > speed)
        {
            Exit();
            return;
        }
        isInit = true;
        body.TryMoveNoSqrt(GetDir(config.EmitterDir, Battle.PlaceOf(ownerEntity)), speed);
        Take();
        Battle.PlaySound(config.Sound);
    }

    private void ChangeDirection()
    {
        var direction = GetDir(config.EmitterDir, Battle.PlaceOf(ownerEntity));
        Battle.AttributesOf(ownerEntity)?.SetValue(AttrType.DIRECTION, direction);
        BodyOf(Caster).TryMoveNoSqrt(direction, speed);
        Battle.EcsCache.TransformCache.Get(ownerEntity).isFlipX = direction.X > 0;
        time = 0;
        directionChangeCount++;
    }
}
