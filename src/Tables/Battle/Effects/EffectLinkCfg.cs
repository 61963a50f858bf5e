namespace GameConfig.Internal;

/// <summary>Lightning that jumps from enemy to enemy.</summary>
public sealed class EffectLinkCfg : Lightning
{
    /// <summary>Seconds that it is seen.</summary>
    public float Duration { get; init; }

    /// <summary>Seconds from one bolt to the next.</summary>
    [Above(0, Or = "it never ends")]
    public float Interval { get; init; } = 1;

    /// <summary>Reaches the nearest first.</summary>
    public bool IsSort { get; init; }

    [Unused]
    public string EnterSound { get; init; } = "";
}
