namespace GameConfig.Equipment;

/// <summary>The highest level of one quality.</summary>
public sealed class UpperLevel : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The quality.</summary>
    public PropQuality Quality { get; init; }

    /// <summary>The level.</summary>
    public int Upper { get; init; }
}
