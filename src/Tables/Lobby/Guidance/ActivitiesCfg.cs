namespace GameConfig.External;

/// <summary>An event that is open for some days.</summary>
public sealed class ActivitiesCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>In the game.</summary>
    public bool Enabled { get; init; }

    /// <summary>What it is.</summary>
    public ActiveType ActiveType { get; init; }

    /// <summary>Hours that it is open.</summary>
    [AtLeast(0)]
    public int DurationHours { get; init; }
}
