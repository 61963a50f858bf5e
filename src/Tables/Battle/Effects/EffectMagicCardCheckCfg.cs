namespace GameConfig.Internal;

public sealed class EffectMagicCardCheckCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public EffetInfo[] Effects { get; init; } = [];

    public int LimitCount { get; init; }

    public MagicGroup LimitCardType { get; init; }
}
