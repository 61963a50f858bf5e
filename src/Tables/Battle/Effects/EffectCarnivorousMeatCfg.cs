namespace GameConfig.Internal;

/// <summary>Stops the whole game for a blink, so that a hit feels heavy.</summary>
public sealed class EffectCarnivorousMeatCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Real seconds.</summary>
    [JsonPropertyName("time")]
    [Above(0)]
    [Share]
    public float Time { get; init; }
}
