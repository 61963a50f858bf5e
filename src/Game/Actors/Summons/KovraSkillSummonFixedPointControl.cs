/*
 * Supplies the place, the turning and the single working point of a summon that stays put; the
 * base class asks for them in Init and handles the reports.
 */
using CTools;
using static Vexa.Game.Actors.KovraStructManager;
using static Vexa.Game.Actors.KovraStructManager.SUMMON_CASTING_START_POINT;

namespace Vexa.Game.Actors;

/// <summary>Works at one point.</summary>
public sealed class KovraSkillSummonFixedPointControl() : KovraSummonPlacedControl(EventEnum.E.EFFECT_COLLIDER_FIXED_POINT)
{
    /// <summary>
    /// Lets the base pass on a hit with an empty target list.
    /// </summary>
    protected override bool HitsNobody => true;

    /// <summary>
    /// Each named start stands at the caster; a number without a name gives the origin.
    /// </summary>
    protected override Vector2 PlaceOf(SUMMON_CASTING_START_POINT start) => Enum.IsDefined(start) ? Player.Place : Vector2.Zero;

    protected override bool TurnsWithCaster(SUMMON_CASTING_START_POINT start) => Show.SummonFinishEffectRotationByPlayer && Enum.IsDefined(start);

    protected override Vector2[] PointsOf(SUMMON_CASTING_START_POINT start) => start switch
    {
        SELF_FOOT or SELF_CASTING => [Player.Place],
        TARGET_FOOT => [TargetPoint],
        TARGET_BATTLE_SCENE_MIN_POS => [TargetPoint with { X = 0 }],
        _ => [Vector2.Zero],
    };
}
