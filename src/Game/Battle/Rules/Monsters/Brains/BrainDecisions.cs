/*
 * The questions that lead a brain from one state to another. The brain asks them in order at its
 * decision interval, and the first whose answer names a state wins. Some also write to the brain:
 * looking for an opponent sets the target and the place to stand, and a lost opponent clears the
 * target, so their order within a state matters. Those that wait draw their time on entry and
 * compare it with the time in the state.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Somebody to fight is near; says where to stand for the next skill.</summary>
public sealed class AreaCheck : VexaAIDecisionBase
{
    /// <summary>
    /// Keeps the chosen place a little inside the skill's reach, or small shifts would put the
    /// target out of it again.
    /// </summary>
    private const float Margin = 0.2f;
    private const float Stride = 2;

    [Setting] public float radius { get; set; } = 5;

    public override bool Decide() => vexaAIBrain.entityType == MonsterType.FRIEND ? LookForEnemy() : LookForHero();

    private bool LookForEnemy()
    {
        var place = vexaAIBrain.Place;
        var nearest = Battle.NearestMonster(place);
        if (nearest < 0)
            return false;
        var enemy = Battle.PlaceOf(nearest);
        var away = place - enemy;
        if (away.Length() >= radius)
            return false;
        // On its own side of the enemy, and never further off than now: with a reach of 1.5 and a
        // gap of 4 it goes to 1.3 away; with a gap of 1 it stays.
        vexaAIBrain.moveToPos = enemy + MathCommonFunction.Normalize(away) * Math.Min(away.Length(), Reach() - Margin);
        vexaAIBrain.targetEntity = nearest;
        return true;
    }

    private bool LookForHero()
    {
        var place = vexaAIBrain.Place;
        if (Vector2.Distance(Hero.HeroPosition, place) >= radius)
        {
            // Forgotten here, so that later decisions and move orders don't go on with a hero who
            // is out of range.
            vexaAIBrain.targetEntity = -1;
            return false;
        }
        var distances = vexaAIBrain.ai.Config.CastSkillDistance;
        if (vexaAIBrain.currSkillIndex >= distances.Length)
        {
            Log.Error($"skillDistance：{distances.Length} vexaAIBrain.currSkillIndex :{vexaAIBrain.currSkillIndex} 严重错误，长度不足。");
            return false;
        }
        // Aims for a spot to the right of the hero, but goes at most one stride towards it for
        // each time this holds: 5 away, the goal is 2 ahead. Within 0.1 the old goal is kept, so
        // that the random height doesn't make it fidget.
        var way = Hero.HeroPosition + new Vector2(Reach() - Margin, Luck.Between(-0.3f, 0.3f)) - place;
        if (way.Length() > 0.1f)
            vexaAIBrain.moveToPos = place + MathCommonFunction.Normalize(way) * Math.Min(way.Length(), Stride);
        vexaAIBrain.targetEntity = Hero.heroEntity;
        return true;
    }

    private float Reach() => MathCommonFunction.GetArrayValue(vexaAIBrain.ai.Config.CastSkillDistance, vexaAIBrain.currSkillIndex, 0);
}

/// <summary>Its last cast is over, and a moment more has passed.</summary>
public sealed class CheackSkillTime : VexaAIDecisionBase
{
    [NotCopied] private float skillTime;

    [Setting] public float expandWaitMin { get; set; }

    [Setting] public float expandWaitMax { get; set; }

    /// <summary>
    /// Decisions are entered before actions, so this reads the hold of a cast made before this
    /// state began. A hold of 2 and a draw of 0.5 give 2.5 seconds.
    /// </summary>
    public override void OnEnterState() => skillTime = Luck.Between(expandWaitMin, expandWaitMax) + vexaAIBrain.skillTime;

    /// <summary>
    /// The time is only an upper limit: once the skill is gone it holds at once.
    /// </summary>
    public override bool Decide() => vexaAIBrain.ai.currSkill is null || vexaAIBrain.TimeInThisState >= skillTime;
}

/// <summary>Enough time has passed.</summary>
public sealed class CheackTime : VexaAIDecisionBase
{
    [NotCopied] private float intervalTime;

    [Setting] public float randomMin { get; set; }

    [Setting] public float randomMax { get; set; }

    /// <summary>
    /// Drawn once for each visit; drawn in Decide, it would change with each question.
    /// </summary>
    public override void OnEnterState() => intervalTime = Luck.Between(randomMin, randomMax);

    public override bool Decide() => vexaAIBrain.TimeInThisState >= intervalTime;
}

/// <summary>The target is in reach of the next skill.</summary>
public sealed class IsDistanceCanAttack : VexaAIDecisionBase
{
    public override bool Decide()
    {
        if (vexaAIBrain.targetEntity == -1)
            return false;
        var distances = vexaAIBrain.ai.Config.CastSkillDistance;
        // Without a distance for the skill, a foe of the hero counts as in reach, while a friend
        // counts as out of it. Both tests also keep IsInReach from reading past the end.
        if (vexaAIBrain.entityType != MonsterType.FRIEND)
            return vexaAIBrain.currSkillIndex >= distances.Length || IsInReach(distances);
        // The monster may have died since it was chosen; the target is dropped, so that AreaCheck
        // can find another.
        if (!Battle.CheackHaveMomonster(vexaAIBrain.targetEntity))
        {
            vexaAIBrain.targetEntity = -1;
            return false;
        }
        return vexaAIBrain.currSkillIndex < distances.Length && IsInReach(distances);
    }

    private bool IsInReach(float[] distances) =>
        distances[vexaAIBrain.currSkillIndex] >= Vector2.Distance(Battle.PlaceOf(vexaAIBrain.targetEntity), vexaAIBrain.Place);
}

/// <summary>It has strayed from home.</summary>
public sealed class IsLeavedBornPos : VexaAIDecisionBase
{
    public override bool Decide() => Vector2.Distance(vexaAIBrain.Place, vexaAIBrain.bornPos) > 0.5f;
}

/// <summary>It has lost the hero whom it follows.</summary>
public sealed class IsLeavedFllowPlayer : VexaAIDecisionBase
{
    /// <summary>
    /// Less than the tether of MoveFllowPlayer, which still closes such a gap because it approaches
    /// on entry.
    /// </summary>
    public override bool Decide() => Vector2.Distance(vexaAIBrain.Place, Hero.HeroPosition) > 3;
}

/// <summary>Whom it fights is still alive.</summary>
public sealed class IsLive : VexaAIDecisionBase
{
    public override bool Decide() => vexaAIBrain.entityType != MonsterType.FRIEND ? Hero.IsLive
        : vexaAIBrain.targetEntity != -1 && Battle.AttributesOf(vexaAIBrain.targetEntity)?.IsLive == true;
}

/// <summary>It has arrived.</summary>
public sealed class IsMoveEndToPosistion : VexaAIDecisionBase
{
    /// <summary>
    /// Must stay above the 0.04 at which BarinAIMonster stops walking, or it could stand still
    /// without ever having arrived.
    /// </summary>
    public override bool Decide() => Vector2.Distance(vexaAIBrain.Place, vexaAIBrain.moveToPos) < 0.05f;
}

/// <summary>The next skill is ready.</summary>
public sealed class IsSkillCdFinish : VexaAIDecisionBase
{
    /// <summary>
    /// The times start at 0, so each skill is ready from the beginning until its first rest.
    /// </summary>
    public override bool Decide() =>
        vexaAIBrain.currSkillIndex < vexaAIBrain.skillsCDArr.Length && GameState.Now > vexaAIBrain.skillsCDArr[vexaAIBrain.currSkillIndex];
}

/// <summary>Nothing keeps it from casting.</summary>
public sealed class IsStateCanUserSkill : VexaAIDecisionBase
{
    public override bool Decide() => !vexaAIBrain.ai.IsHeld() && !Battle.IsIn(vexaAIBrain.entity, State.DO_SKILL);
}

/// <summary>By chance, each time that it is asked.</summary>
public sealed class RandomCheck : VexaAIDecisionBase
{
    /// <summary>Percent.</summary>
    [Setting] public float random { get; set; } = 50;

    /// <summary>
    /// The draw is a whole number from 0 to 99, so 50 holds for half of them, 0 never and 100
    /// always. It is drawn anew with each question, about ten times a second at the usual interval,
    /// so even a small percentage soon comes true.
    /// </summary>
    public override bool Decide() => random > Luck.Below(100);
}
