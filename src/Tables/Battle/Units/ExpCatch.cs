namespace GameConfig.Struct;

/// <summary>From one moment on: more experience for few skills, less for many.</summary>
public sealed class ExpCatch : BeanBase
{
    /// <summary>Second of the battle from which it holds.</summary>
    public int Time { get; init; }

    /// <summary>Up to so many skills the higher factor holds.</summary>
    [NotAbove(nameof(MaxLevel))]
    public int MinLevel { get; init; }

    /// <summary>From so many skills the lower factor holds.</summary>
    public int MaxLevel { get; init; }

    /// <summary>Factor on experience for few skills.</summary>
    public float MaxMul { get; init; } = 1;

    /// <summary>Factor on experience for many skills.</summary>
    [NotAbove(nameof(MaxMul))]
    public float MinMul { get; init; } = 1;
}
