namespace GameConfig.Internal;

public sealed class EffectStiffnessCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public float Duration { get; init; }
}
