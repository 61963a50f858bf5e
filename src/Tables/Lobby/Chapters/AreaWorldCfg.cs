namespace GameConfig.External;

public sealed class AreaWorldCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Name { get; init; } = "";

    public bool IsMainArea { get; init; }

    public string Def { get; init; } = "";

    public string Desc { get; init; } = "";

    public PropInfo[] ShowReward { get; init; } = [];

    public int Star { get; init; }

    public int Point { get; init; }
}
