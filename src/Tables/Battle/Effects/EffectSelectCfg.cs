namespace GameConfig.Internal;

public sealed class EffectSelectCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public EffetInfo[] Effects { get; init; } = [];

    public int LimitBuffId { get; init; }

    public int LimitBuffLayer { get; init; }

    public bool IsFriend { get; init; }

    public int Count { get; init; }

    public bool RealCountIsFor { get; init; }

    public bool ExcludeParamTarget { get; init; }
}
