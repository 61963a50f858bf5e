namespace GameConfig.Internal;

public sealed class EffectCarnivorousMeatCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("time")]
    public float Time { get; init; }
}
