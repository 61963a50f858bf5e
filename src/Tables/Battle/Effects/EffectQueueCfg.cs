namespace GameConfig.Internal;

/// <summary>Runs effects one after the other.</summary>
public sealed class EffectQueueCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The effects, in order.</summary>
    [Filled(Or = "it does nothing")]
    public EffetInfo[] Effects { get; init; } = [];

    /// <summary>Seconds between them.</summary>
    public float Interval { get; init; }
}
