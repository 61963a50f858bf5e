namespace GameConfig.Internal;

public sealed class EffectCondEnemyGetBuffCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int[] Group { get; init; } = [];
}
