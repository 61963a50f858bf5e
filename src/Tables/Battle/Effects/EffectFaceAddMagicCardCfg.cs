namespace GameConfig.Internal;

public sealed class EffectFaceAddMagicCardCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("cardIds")]
    public int[] CardIds { get; init; } = [];
}
