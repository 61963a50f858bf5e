namespace GameConfig.Internal;

public sealed class BattleShopCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("propItemId")]
    public int PropItemId { get; init; }

    [JsonPropertyName("count")]
    public int Count { get; init; }

    [JsonPropertyName("price")]
    public int Price { get; init; }

    [JsonPropertyName("widget")]
    public float Widget { get; init; }
}
