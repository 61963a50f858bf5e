namespace GameConfig.Internal;

public sealed class EffectGroupCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public EffetInfo[] Effects { get; init; } = [];

    public float Interval { get; init; }

    public float Duration { get; init; }

    public EffectGroupSelectType SelectType { get; init; }
}
