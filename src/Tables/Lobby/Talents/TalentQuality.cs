namespace GameConfig.Player;

/// <summary>How the base talents look from one level on.</summary>
public sealed class TalentQuality : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Number of their frame.</summary>
    public int QualityRes { get; init; }

    [Unused]
    public int QualityLevel { get; init; }

    /// <summary>The level.</summary>
    public int Region { get; init; }

    [Unused]
    public int Cost { get; init; }
}
