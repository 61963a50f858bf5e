/*
 * Moves units by velocity, by impulse or by writing their position. Effects built on CarryingShow
 * call Take to lock the caster's steering, and OnExit gives it back; the number of effects
 * carrying him is kept on his caster component, so overlapping ones share it. The strike and the
 * pull do their work in one go and read their Id as a strength, not as the key of a row. The
 * flight to the hero's old place writes the position itself and leaves steering alone.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Moves its caster, who cannot steer meanwhile.</summary>
public abstract class CarryingShow : BaseShow
{
    private bool isCarrying;

    protected static ref RigBodyComponent BodyOf(int unit) => ref Battle.EcsCache.RigbodyCache.Get(unit);

    /// <summary>
    /// Overrides call this before Take. Called after it, it would forget that the caster was taken,
    /// and OnExit would leave him locked.
    /// </summary>
    public override void OnInit() => isCarrying = false;

    public override void OnExit()
    {
        if (!isCarrying)
            return;
        isCarrying = false;
        // Only the last carrier frees him: with two at work the first exit leaves 1 and returns,
        // the second leaves 0 and goes on. The count drops inside the condition, so it must be
        // evaluated just once.
        if (Battle.EcsCache.CasterCache.Has(Caster) && --Battle.EcsCache.CasterCache.Get(Caster).carriers > 0)
            return;
        if (Battle.EcsCache.RigbodyCache.Has(Caster) && IsToStop(BodyOf(Caster)))
            BodyOf(Caster).Velocity = Vector2.Zero;
        Battle.AttributesOf(Caster)?.SetValue(AttrType.IS_CTRL_ENABLE, true);
    }

    /// <summary>From now on he goes where the effect says.</summary>
    protected void Take()
    {
        // Counted once for each effect, however often Take is called, to match the single
        // decrement in OnExit.
        if (!isCarrying)
            Battle.EcsCache.CasterCache.Get(Caster).carriers++;
        isCarrying = true;
        Battle.AttributesOf(Caster)!.SetValue(AttrType.IS_CTRL_ENABLE, false);
    }

    /// <summary>He stands at the end, unless something else carries him by now.</summary>
    protected virtual bool IsToStop(in RigBodyComponent body) => true;
}

/// <summary>Moves the caster for a while.</summary>
[Effect(EffectType.MOVE)]
public sealed class MoveShow : CarryingShow
{
    private EffectMoveCfg config = null!;
    private Vector2 dir;
    private float time;

    public override void OnInit()
    {
        base.OnInit();
        config = Rows.InEffectMove.Get(Id);
        (time, dir) = (0, GetDir(config.EmitterDir, Battle.PlaceOf(ownerEntity)));
        Take();
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        time += dt;
        // Checked before moving, so the update that ends the effect gives no more push.
        if (time >= config.Duration)
        {
            Exit();
            return;
        }
        if (config.IsUpdateDir)
            dir = GetDir(config.EmitterDir, Battle.PlaceOf(ownerEntity));
        BodyOf(Caster).TryMove(dir, config.Speed);
    }
}

/// <summary>A run that keeps steering.</summary>
[Effect(EffectType.RAMPAGE)]
public sealed class RampageShow : CarryingShow
{
    private EffectRampageCfg config = null!;
    private float time;

    public override void OnInit()
    {
        base.OnInit();
        (config, time) = (Rows.InEffectRampage.Get(Id), 0);
        Take();
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        time += dt;
        // Aims anew in each update and moves before the time is checked, so even a Duration of 0
        // gives one push.
        BodyOf(Caster).TryMove(GetDir(config.EmitterDir, Battle.PlaceOf(ownerEntity)), config.Speed);
        if (time >= config.Duration)
            Exit();
    }
}

/// <summary>Pushes its caster away from whoever struck him; its number is how hard.</summary>
[Effect(EffectType.STRIKE)]
public sealed class StrikeShow : BaseShow
{
    private const float Strength = 0.3f;

    public override void OnInit()
    {
        Exit();
        // The TargetInfo must be there, though its content is not used.
        if (!GetUserParmas(out EffectParmas.TargetInfo _) || !GetUserParmas(out EffectParmas.StrikeInfo strike)
            || !Battle.EcsCache.RigbodyCache.Has(Caster))
            return;
        ref var body = ref Battle.EcsCache.RigbodyCache.Get(Caster);
        // Direction points from its second argument to its first, here from the striker to the
        // struck. An Id of 10 gives a strength of 3, and it replaces an impulse already set. A
        // body with a higher level than the strike stays put.
        if (strike.collisionLevel >= body.CollisionLevel)
            body.Impulse = MathCommonFunction.Direction(Battle.PlaceOf(Caster), strike.casterPosition) * Id * Strength;
    }
}

/// <summary>Pulls its target towards a bullet; its number is how fast.</summary>
[Effect(EffectType.TRACTION)]
public sealed class TractionShow : BaseShow
{
    public override void OnUpdate(float dt)
    {
        Exit();
        // The comparison with false also turns away a target that has no attributes.
        if (!GetUserParmas(out EffectParmas.TargetInfo hit) || !GetUserParmas(out EffectParmas.BulletInfo bullet)
            || Battle.AttributesOf(hit.target)?.GetValue<bool>(AttrType.IMMUNE_CTRL) != false)
            return;
        ref var place = ref Battle.EcsCache.TransformCache.Get(hit.target).position;
        // Covers a share of the remaining way: an Id of 5 at a dt of 0.02 takes a tenth. The cap
        // at 1 keeps it from shooting past the bullet.
        place += (Battle.PlaceOf(bullet.entity) - place) * Math.Min(Id * dt, 1);
    }
}

/// <summary>Flies to where the hero stood.</summary>
[Effect(EffectType.RANGER)]
public sealed class HangerShow : BaseShow
{
    private const float hookSpeed = 12;
    private const float stopDistance = 0.5f;
    private const float delay = 0.4f;

    private float time;
    /// <summary>
    /// Taken once in OnInit, so the hero can get away during the delay and the flight.
    /// </summary>
    private Vector2 targetPos;

    public override void OnInit()
    {
        (time, targetPos) = (0, Hero.HeroPosition);
        if (!GetUserParmas(out EffectParmas.TargetInfo _))
            Exit();
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        time += dt;
        if (time < delay)
            return;
        ref var place = ref Battle.EcsCache.TransformCache.Get(Caster).position;
        // At a dt of 0.02 a step is 0.24, and the flight ends as soon as the rest is no more than
        // stopDistance.
        if (Vector2.Distance(place, targetPos) > stopDistance)
            place += MathCommonFunction.Direction(targetPos, place) * hookSpeed * dt;
        else
            Exit();
    }
}

/// <summary>Digs towards the hero and strikes where it comes up.</summary>
[Effect(EffectType.BURROW)]
public sealed class BurrowShow : CarryingShow
{
    private const float speed = 2;
    private const float step = 1;
    private const float maxFindTime = 10;
    private const float Reach = 0.2f;

    private float time;
    private float checkTime;

    public override void OnInit()
    {
        base.OnInit();
        (time, checkTime) = (0, 0);
        Take();
        Aim();
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        time += dt;
        // Asked before the time limit, so reaching the hero wins if both fall into one update.
        if (Vector2.Distance(Battle.PlaceOf(ownerEntity), Hero.HeroPosition) < Reach)
            ComeUp(0.85f);
        else if (time > maxFindTime)
            ComeUp(0.95f);
        else if (time - checkTime > step)
        {
            checkTime = time;
            Aim();
        }
    }

    /// <summary>The end of the clip that began with the digging; who has found nobody strikes no more.</summary>
    private void ComeUp(float share)
    {
        // Without an actor or animator the clip is skipped, but the effect still ends.
        Battle.ActorOf(Caster)?.Get<Engine.Animator>()?.Play("attack1", 1, share);
        Exit();
    }

    /// <summary>
    /// Called at the start and then about once a second; in between the heading is not corrected,
    /// which gives the hero time to step aside.
    /// </summary>
    private void Aim() => BodyOf(Caster).TryMoveNoSqrt(GetDir(EmitterDir.LOCKED_IM, Battle.PlaceOf(ownerEntity)), speed);
}
