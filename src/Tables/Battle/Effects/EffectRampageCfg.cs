namespace GameConfig.Internal;

/// <summary>A run that keeps steering.</summary>
public sealed class EffectRampageCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Where to.</summary>
    public EmitterDir EmitterDir { get; init; }

    /// <summary>Seconds.</summary>
    [Above(0, Or = "it never ends")]
    public float Duration { get; init; } = 1;

    /// <summary>Units a second.</summary>
    [Above(0, Or = "nobody moves")]
    public float Speed { get; init; }
}
