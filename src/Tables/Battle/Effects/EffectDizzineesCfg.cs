namespace GameConfig.Internal;

public sealed class EffectDizzineesCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public float Time { get; init; }
}
