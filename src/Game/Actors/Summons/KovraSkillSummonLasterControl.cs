/*
 * Keeps a ray on its target. Begin hands the look its first points and starts a looping timer,
 * whose Follow sends fresh points through Tell. The timer must be held in Pause and stopped in
 * RecoverManager together with the summon.
 */
using CManager;
using CTools;
using static Common.CommonEnum;
using static Vexa.Game.Actors.KovraStructManager;
using static Vexa.Game.Actors.KovraStructManager.SUMMON_CASTING_START_POINT;

namespace Vexa.Game.Actors;

/// <summary>A ray from the caster that follows its target.</summary>
public sealed class KovraSkillSummonLasterControl() : KovraSummonPlacedControl(EventEnum.E.EFFECT_LASTER_ENTER)
{
    private TimerManager.TimerStateInfo? lasterTimer;

    public override void RecoverManager()
    {
        base.RecoverManager();
        lasterTimer?.Stop(ref lasterTimer);
    }

    internal override void Pause(bool isPaused)
    {
        base.Pause(isPaused);
        lasterTimer?.IsPause = isPaused;
    }

    protected override Vector2 PlaceOf(SUMMON_CASTING_START_POINT start) =>
        start is SELF_FOOT or SELF_CASTING or TARGET_FOOT ? Player.Place : Vector2.Zero;

    /// <summary>
    /// A start at the target's foot turns with the caster only while the target is on the stage.
    /// </summary>
    protected override bool TurnsWithCaster(SUMMON_CASTING_START_POINT start) => Show.SummonFinishEffectRotationByPlayer
        && (start is SELF_FOOT or SELF_CASTING || start == TARGET_FOOT && Target is not null);

    /// <summary>The target first, then the caster's weapon.</summary>
    protected override Vector2[] PointsOf(SUMMON_CASTING_START_POINT start) =>
        [Target!.PlayerModelControl.GetModelPointPos(ModelPoint.Center), Player.PlayerModelControl.GetModelPointPos(ModelPoint.WeaponEmit)];

    /// <summary>Without a living target there is no ray.</summary>
    protected override void Begin()
    {
        // PointsOf reads Target without a test, so nothing may call Tell before this check.
        if (Target is null || Target.PlayerStateControl.CheckHaveState(PlayerState.DEATH))
            return;
        base.Begin();
        TimerManager.Instance.AddAction(this, Follow, 0, ref lasterTimer, isLoop: true, "激光计时器"); // not shown
    }

    private void Follow()
    {
        // Target is asked for anew each time, since he may leave the stage; the look then keeps
        // the last points it was given.
        if (IsActivity && Target is not null)
            Tell();
    }
}
