namespace GameConfig.Internal;

/// <summary>Rewards many active cards of one kind.</summary>
public sealed class EffectMagicCardCheckCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What happens.</summary>
    [Filled(Or = "it does nothing")]
    public EffetInfo[] Effects { get; init; } = [];

    /// <summary>Once for each so many cards.</summary>
    [AtLeast(1)]
    public int LimitCount { get; init; } = 1;

    /// <summary>The kind.</summary>
    public MagicGroup LimitCardType { get; init; }
}
