namespace GameConfig.External;

/// <summary>A task within a battle, worth a star.</summary>
public sealed class InnerTask : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What is to be done.</summary>
    public InnerTaskType Type { get; init; }

    /// <summary>Numbers for that.</summary>
    public int[] Target { get; init; } = [];

    /// <summary>Its text, with places for the values.</summary>
    [Row(nameof(Tables.LocalzationUI))]
    public string Desc { get; init; } = "";

    /// <summary>Values for the places.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string[] DisplayValue { get; init; } = [];
}
