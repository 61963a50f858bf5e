namespace GameConfig.External;

public sealed class HeroMaxStarEntryCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int ActiveCount { get; init; }

    public int[] ActiveEntry { get; init; } = [];
}
