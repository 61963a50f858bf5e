namespace GameConfig.External;

public sealed class HeroActiveSkillGroupCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public Job Job { get; init; }

    public string Name { get; init; } = "";

    public int PointLimit { get; init; }

    public int[] Skills { get; init; } = [];

    public int[] Recommend { get; init; } = [];
}
