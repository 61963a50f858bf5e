namespace GameConfig.Internal;

/// <summary>A jump to somewhere near an enemy.</summary>
public sealed class EffectJumpCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    public EmitterDir EmitterDir { get; init; }

    /// <summary>Seconds in the air.</summary>
    [Above(0, Or = "it never ends")]
    public float Duration { get; init; } = 1;

    /// <summary>How high it goes.</summary>
    public float Height { get; init; }
}
