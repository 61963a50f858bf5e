/*
 * Keeps a unit in a control state for a number of seconds and then lets it go. HoldingShow does
 * the common work: OnInit picks the target and refuses some, OnUpdate keeps it in place and counts
 * the time, and OnExit takes the state away. Its subclasses only say how long it lasts and which
 * Battle call adds or removes their state. SlowTimeShow stands apart: it hands its work to the
 * time scale manager and ends at once.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Holds its target still in one of the control states.</summary>
public abstract class HoldingShow : BaseShow
{
    private float duration;
    private float currTime;
    private int targetEntity;

    /// <summary>Seconds, from the row.</summary>
    protected abstract float Seconds { get; }

    public override void OnInit()
    {
        GetUserParmas(out EffectParmas.TargetInfo hit);
        (duration, currTime, targetEntity) = (Seconds, 0, hit.target);
        // A target that is gone, neutral or immune to control is turned away before Hold, so the
        // state is never added to it.
        if (!Battle.EcsCache.CasterCache.TryGet(targetEntity, out var target) || target.camp == CharacterCamp.NEUTRAL
            || target.attributes?.GetValue<bool>(AttrType.IMMUNE_CTRL) == true)
        {
            Exit();
            return;
        }
        // Battle gets a moment on the clock, not a length: five seconds of sleep begun at 12 run
        // until 17. OnUpdate measures the same length separately, by adding up dt.
        Hold(targetEntity, isAdd: true, GameState.Now + duration);
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        currTime += dt;
        // Movement is set to zero anew on each update, so that speed given to the body in between
        // does not carry it off. A target without a body is skipped.
        if (Battle.EcsCache.RigbodyCache.Has(targetEntity))
            Battle.EcsCache.RigbodyCache.Get(targetEntity).TryMove(Vector2.Zero, 0);
        if (currTime >= duration)
            Exit();
    }

    public override bool IsEnableExit() => !isRunning || !Battle.ExistCaster(Caster) || !Battle.EcsCache.RigbodyCache.Has(targetEntity);

    public override void OnExit() => Hold(targetEntity, isAdd: false, 0);

    /// <summary>
    /// Implementations pass their own instance id both when adding and when removing, so the
    /// removal names the same holder as the addition.
    /// </summary>
    protected abstract void Hold(int target, bool isAdd, float until);
}

/// <summary>Stars round the head.</summary>
[Effect(EffectType.DIZZINESS)]
public sealed class DizzinessShow : HoldingShow
{
    protected override float Seconds => Rows.InEffectDizzinees.Get(Id).Time;

    protected override void Hold(int target, bool isAdd, float until) => Battle.AddOrRemoveDizziness(target, GetInstanceId(), isAdd, until);
}

/// <summary>A block of ice.</summary>
[Effect(EffectType.FREEZE)]
public sealed class FreezeShow : HoldingShow
{
    protected override float Seconds => Rows.InEffectFreez.Get(Id).Duration;

    protected override void Hold(int target, bool isAdd, float until) => Battle.AddOrRemoveFreeze(target, GetInstanceId(), isAdd, until);
}

/// <summary>Five seconds of sleep.</summary>
[Effect(EffectType.SLEEP)]
public sealed class SleepShow : HoldingShow
{
    protected override float Seconds => 5;

    protected override void Hold(int target, bool isAdd, float until) => Battle.AddOrRemoveSleep(target, GetInstanceId(), isAdd, until);
}

/// <summary>Staggers after a heavy blow.</summary>
[Effect(EffectType.STIFFNESS)]
public sealed class StiffnessShow : HoldingShow
{
    protected override float Seconds => Rows.InEffectStiffness.Get(Id).Duration;

    protected override void Hold(int target, bool isAdd, float until) => Battle.AddOrRemoveStiffness(target, GetInstanceId(), isAdd, until);
}

/// <summary>Slows everything down for a moment.</summary>
[Effect(EffectType.SLOWTIME)]
public sealed class SlowTimeShow : BaseShow
{
    private const float Speed = 0.2f;
    private const float exitTime = 1.5f;

    public override void OnInit()
    {
        TimeScaleMgr.Instance.Play(exitTime, Speed, igornCd: true);
        Exit();
    }
}
