/*
 * Gives a thrown summon its starting place and its one landing point, which the base class asks
 * for in Init.
 */
using CManager;
using CTools;
using static Vexa.Game.Actors.KovraStructManager;
using static Vexa.Game.Actors.KovraStructManager.SUMMON_CASTING_START_POINT;

namespace Vexa.Game.Actors;

/// <summary>Is thrown at the target.</summary>
public sealed class KovraSkillSummonParabolaControl() : KovraSummonPlacedControl(EventEnum.E.EFFECT_COLLIDER_PARABOLA)
{
    protected override Vector2 PlaceOf(SUMMON_CASTING_START_POINT start)
    {
        if (start == TARGET_FOOT)
            OutLogManager.Instance.LogError("需要实现");
        // Starts that turn with the caster also stand at his place; the others begin at the
        // origin.
        return TurnsWithCaster(start) ? Player.Place : Vector2.Zero;
    }

    protected override bool TurnsWithCaster(SUMMON_CASTING_START_POINT start) => start is SELF_FOOT or SELF_CASTING;

    /// <summary>
    /// Read once, when the summon begins, so a target who moves later is not followed.
    /// </summary>
    protected override Vector2[] PointsOf(SUMMON_CASTING_START_POINT start) => [TargetPoint];
}
