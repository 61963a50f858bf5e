namespace GameConfig.Internal;

public sealed class EffectRandomCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public float Random { get; init; }

    public EffetInfo[] Effects { get; init; } = [];
}
