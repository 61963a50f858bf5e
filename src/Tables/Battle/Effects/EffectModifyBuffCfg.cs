namespace GameConfig.Internal;

public sealed class EffectModifyBuffCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int[] BuffIds { get; init; } = [];

    public float Duration { get; init; }

    public EffetInfo[] Effects { get; init; } = [];

    public bool EffectsIsReplace { get; init; }
}
