namespace GameConfig.Internal;

public sealed class EffectReviveCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public float HealPre { get; init; }

    [Optional]
    public Resource? Res { get; init; }

    public EffetInfo[] Effects { get; init; } = [];

    public float Delay { get; init; }
}
