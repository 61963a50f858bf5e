namespace GameConfig.Internal;

/// <summary>Lightning to several enemies at once.</summary>
public sealed class EffectChainCfg : Lightning
{
    /// <summary>Seconds between two hits; 0 hits in each frame.</summary>
    public float Interval { get; init; } = 0.5f;

    /// <summary>Played at the start.</summary>
    [Asset("Sound/Battle/{0}")]
    public string EnterSound { get; init; } = "";
}
