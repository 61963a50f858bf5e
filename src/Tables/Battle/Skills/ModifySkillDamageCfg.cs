namespace GameConfig.Internal;

/// <summary>A change of a skill's damage: a share, or a factor.</summary>
public sealed class ModifySkillDamageCfg : SkillNumberChange;
