namespace GameConfig.Struct;

/// <summary>Something that may be inside a pack.</summary>
public sealed class RandomPropWeight : BeanBase
{
    [Unused]
    public int WeightID { get; init; }

    /// <summary>The item.</summary>
    [Row(nameof(Tables.TbExternalPropItem))]
    public int PropID { get; init; }

    /// <summary>Its quality.</summary>
    public PropQuality Quality { get; init; }

    /// <summary>How likely it is.</summary>
    [Above(0, Or = "it never comes")]
    public int Weight { get; init; } = 1;

    /// <summary>Only for heroes of this job.</summary>
    public Job Job { get; init; }
}
