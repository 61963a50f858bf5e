namespace GameConfig.Struct;

/// <summary>A find that is sure to come.</summary>
public sealed class MustHitInfo : BeanBase
{
    /// <summary>After so many draws at the latest.</summary>
    [AtLeast(1)]
    public int Times { get; init; }

    /// <summary>Qualities that will do.</summary>
    public PropQuality[] Quality { get; init; } = [];

    /// <summary>Kinds of item that will do.</summary>
    public PropType[] Type { get; init; } = [];
}
