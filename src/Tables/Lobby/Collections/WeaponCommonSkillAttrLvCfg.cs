namespace GameConfig.External;

public sealed class WeaponCommonSkillAttrLvCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int UnlockLv { get; init; }

    public int SkillLv { get; init; }

    public string Name { get; init; } = "";

    public string Desc { get; init; } = "";

    [JsonPropertyName("icon")]
    public string Icon { get; init; } = "";

    public int GSkill { get; init; }

    public string UpgradeItem { get; init; } = "";
}
