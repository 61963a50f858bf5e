namespace Vexa.Game.Battle;

/// <summary>The health of a boss, or of another monster whose health is shown.</summary>
public readonly record struct BossHPChange(float max, float current, int entityId, string name, bool isBoss, bool isneutral);
