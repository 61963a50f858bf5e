namespace GameConfig.External;

public sealed class HeroInfoCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Name { get; init; } = "";

    public string JobName { get; init; } = "";

    public Job JobType { get; init; }

    public int Icon { get; init; }

    public int InBattleDefWeapon { get; init; }

    public int ActivateChapter { get; init; }

    [JsonPropertyName("score")]
    public string Score { get; init; } = "";

    public PropInfo[] ActivateProp { get; init; } = [];

    public int ActivateProduct { get; init; }

    public bool LockedHide { get; init; }

    public PropInfo[] UnlockPack { get; init; } = [];

    public int PreviewVideo { get; init; }

    public int DefaultLevel { get; init; }

    public int DefaultStar { get; init; }

    public int MaxStar { get; init; }

    public bool IsShowWeapon { get; init; }

    public int[] SkillGroup { get; init; } = [];

    public int[] StarGroup { get; init; } = [];

    public int[] SkinGroup { get; init; } = [];

    public string Desc { get; init; } = "";
}
