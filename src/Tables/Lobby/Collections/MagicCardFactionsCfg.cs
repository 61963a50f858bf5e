namespace GameConfig.External;

public sealed class MagicCardFactionsCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Icon { get; init; } = "";

    public string Name { get; init; } = "";

    public string Desc { get; init; } = "";

    public string Recommend { get; init; } = "";

    public string RecommendDesc { get; init; } = "";

    public int[] Star { get; init; } = [];
}
