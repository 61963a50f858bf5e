namespace GameConfig.Struct;

/// <summary>A find for new players.</summary>
public sealed class GreenerHitInfo : BeanBase
{
    /// <summary>After so many draws at the latest.</summary>
    public int Times { get; init; }

    /// <summary>Qualities that will do; the first is that of a fixed item.</summary>
    public PropQuality[] Quality { get; init; } = [];

    /// <summary>Places on the body that will do.</summary>
    public BackpackType[] Type { get; init; } = [];

    /// <summary>A fixed item; -1 draws one.</summary>
    [Row(nameof(Tables.TbExternalPropItem), OrNone = true)]
    public int PropID { get; init; } = -1;

    /// <summary>Draws that fill empty places first; -1 means none.</summary>
    [AtLeast(-1)]
    public int GreenerTimes { get; init; } = -1;
}
