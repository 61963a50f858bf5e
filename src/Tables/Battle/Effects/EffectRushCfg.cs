namespace GameConfig.Internal;

/// <summary>A dash over a set distance.</summary>
public sealed class EffectRushCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Where to.</summary>
    public EmitterDir EmitterDir { get; init; }

    /// <summary>Seconds before it starts.</summary>
    public float Delay { get; init; }

    /// <summary>Seconds that it takes.</summary>
    [Above(0, Or = "it never ends")]
    public float Duration { get; init; } = 1;

    /// <summary>How far it goes.</summary>
    [Above(0, Or = "nobody moves")]
    public float Distance { get; init; }

    /// <summary>Played when it starts.</summary>
    [Asset("Sound/Battle/{0}")]
    public string Sound { get; init; } = "";

    /// <summary>Turns on the way.</summary>
    public int ChangeDirCount { get; init; }
}
