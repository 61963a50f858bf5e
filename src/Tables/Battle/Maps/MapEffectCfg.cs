namespace GameConfig.Internal;

public sealed class MapEffectCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Name { get; init; } = "";

    public string Desc { get; init; } = "";

    public string DebuffIcon { get; init; } = "";

    public string[] DescValue { get; init; } = [];

    public EffetInfo[] Effects { get; init; } = [];
}
