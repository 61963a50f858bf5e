namespace GameConfig.Internal;

/// <summary>Repeats effects a number of times.</summary>
public sealed class EffectLoopExecuteCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Repetitions after the first run; 0 never ends.</summary>
    public int LoopTimes { get; init; }

    /// <summary>Seconds before each run.</summary>
    public float Duration { get; init; }

    /// <summary>What is repeated.</summary>
    [Filled(Or = "it does nothing")]
    public EffetInfo[] Effects { get; init; } = [];
}
