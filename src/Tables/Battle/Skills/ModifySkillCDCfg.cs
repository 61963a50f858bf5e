namespace GameConfig.Internal;

/// <summary>A change of a skill's cooldown: seconds, or a factor.</summary>
public sealed class ModifySkillCDCfg : SkillNumberChange;
