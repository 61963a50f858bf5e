namespace GameConfig.External;

public sealed class MagicCardListCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public MagicGroup Type { get; init; }

    public string Icon { get; init; } = "";

    public string Name { get; init; } = "";

    public string SubDesc { get; init; } = "";

    public string Desc { get; init; } = "";

    public string[] DescParams { get; init; } = [];

    public int[] Star0SkillExt { get; init; } = [];

    public int[] Star1SkillExt { get; init; } = [];

    public int[] Star2SkillExt { get; init; } = [];

    public int[] Star3SkillExt { get; init; } = [];

    public PropInfo[] UpStarMaterial { get; init; } = [];

    public int[] ActiveLimit { get; init; } = [];

    public PropQuality Quality { get; init; }
}
