namespace GameConfig.Internal;

public sealed class EffectCondBuffCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int[] Group { get; init; } = [];
}
