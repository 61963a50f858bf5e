/*
 * Chooses where a curving summon starts, whether it turns with the caster and which point it makes
 * for; the base class applies all three in Init.
 */
using CTools;
using static Vexa.Game.Actors.KovraStructManager;
using static Vexa.Game.Actors.KovraStructManager.SUMMON_CASTING_START_POINT;

namespace Vexa.Game.Actors;

/// <summary>Finds its way round by a curve of its own.</summary>
public sealed class KovraSkillSummonRandomCurveControl() : KovraSummonPlacedControl(EventEnum.E.EFFECT_RANDOM_CURVE_ENTER)
{
    protected override Vector2 PlaceOf(SUMMON_CASTING_START_POINT start) => start switch
    {
        SELF_FOOT or SELF_CASTING or TARGET_FOOT => Player.Place,
        TARGET_BATTLE_SCENE_MIN_POS => TargetPoint with { X = 0 },
        _ => Vector2.Zero,
    };

    protected override bool TurnsWithCaster(SUMMON_CASTING_START_POINT start) =>
        start is SELF_FOOT or SELF_CASTING or TARGET_FOOT || start == TARGET_BATTLE_SCENE_MIN_POS && Target is not null;

    /// <summary>
    /// Uses the place aimed at when the summon was made, not where the target stands now, as
    /// TargetPoint would.
    /// </summary>
    protected override Vector2[] PointsOf(SUMMON_CASTING_START_POINT start) => start switch
    {
        SELF_FOOT or SELF_CASTING => [Player.Place],
        TARGET_FOOT or TARGET_BATTLE_SCENE_MIN_POS or SCENE_BATTLE_CENTER => [TargetPos],
        _ => [Vector2.Zero],
    };
}
