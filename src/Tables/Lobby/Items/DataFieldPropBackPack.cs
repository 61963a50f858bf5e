namespace GameConfig.External;

/// <summary>The counters for what is worn in one place.</summary>
public sealed class DataFieldPropBackPack : BeanBase
{
    /// <summary>The place.</summary>
    [Key]
    public BackpackType Backpack { get; init; }

    /// <summary>Counter of the highest level worn there.</summary>
    public DataFieldName LevelName { get; init; }

    /// <summary>Counter of the highest quality worn there, plus 1.</summary>
    public DataFieldName QualityName { get; init; }
}
