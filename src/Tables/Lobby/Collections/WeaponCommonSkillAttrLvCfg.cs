namespace GameConfig.External;

/// <summary>A level of a skill that all collected weapons share.</summary>
public sealed class WeaponCommonSkillAttrLvCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The shared weapon level that opens the skill, and its name for the code.</summary>
    public int UnlockLv { get; init; }

    /// <summary>The skill's level.</summary>
    public int SkillLv { get; init; }

    [Unused]
    public string Name { get; init; } = "";

    [Unused]
    public string Desc { get; init; } = "";

    [Unused]
    [JsonPropertyName("icon")]
    public string Icon { get; init; } = "";

    [Unused]
    public int GSkill { get; init; }

    /// <summary>Price of the next level, as "item,count"; empty at the top.</summary>
    public string UpgradeItem { get; init; } = "";
}
