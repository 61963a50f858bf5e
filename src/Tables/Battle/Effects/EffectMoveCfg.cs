namespace GameConfig.Internal;

/// <summary>Moves the caster for a while.</summary>
public sealed class EffectMoveCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Seconds.</summary>
    [Above(0, Or = "it never ends")]
    public float Duration { get; init; } = 1;

    /// <summary>Units a second.</summary>
    [Above(0, Or = "nobody moves")]
    public float Speed { get; init; }

    /// <summary>Where to.</summary>
    public EmitterDir EmitterDir { get; init; }

    /// <summary>The direction follows as it goes.</summary>
    public bool IsUpdateDir { get; init; }
}
