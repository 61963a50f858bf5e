namespace GameConfig.Internal;

/// <summary>How an attribute is shown; the key is the attribute's number.</summary>
public sealed class AttrTypeCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    public string EnumKey { get; init; } = "";

    [Unused]
    public string Tag { get; init; } = "";

    /// <summary>The attribute's name.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Key { get; init; } = "";

    /// <summary>A line of the list: {0} is the name, {1} the value.</summary>
    public string Format { get; init; } = "{0} +{1}";

    /// <summary>Stored values are divided by this.</summary>
    [AtLeast(1)]
    public int Scale { get; init; } = 1;
}
