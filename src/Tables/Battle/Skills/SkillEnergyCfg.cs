namespace GameConfig.Internal;

/// <summary>The energy of a weapon that fires in bursts; the key is the id of its skill.</summary>
public sealed class SkillEnergyCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Shots of a full weapon.</summary>
    [AtLeast(1)]
    public int Count { get; init; } = 1;

    /// <summary>Seconds between two shots.</summary>
    public float Interval { get; init; }
}
