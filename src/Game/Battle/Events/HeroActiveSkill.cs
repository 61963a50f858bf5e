namespace Vexa.Game.Battle;

/// <summary>What a skill button shows.</summary>
public readonly record struct HeroActiveSkill(
    float fillAmount, int chargeTimes, int chargeTimesMax, float lessSeceonds, int skillId, bool isNormalAttack);
