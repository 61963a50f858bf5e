namespace GameConfig.Internal;

public sealed class EffectBulletSplitCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Value { get; init; }

    public int SplitTimes { get; init; }

    public int SplitCount { get; init; }

    public Vector2 Angle { get; init; }
}
