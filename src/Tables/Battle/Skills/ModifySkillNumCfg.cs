namespace GameConfig.Internal;

/// <summary>A change of how many casts a skill saves up: some more, or a new number.</summary>
public sealed class ModifySkillNumCfg : SkillNumberChange;
