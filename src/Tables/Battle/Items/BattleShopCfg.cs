namespace GameConfig.Internal;

/// <summary>An offer of the merchant in battle.</summary>
public sealed class BattleShopCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What the player gets.</summary>
    [JsonPropertyName("propItemId")]
    [Row(nameof(Tables.TbExternalPropItem))]
    public int PropItemId { get; init; }

    /// <summary>How many.</summary>
    [JsonPropertyName("count")]
    [AtLeast(1)]
    public int Count { get; init; } = 1;

    /// <summary>Battle coins.</summary>
    [JsonPropertyName("price")]
    public int Price { get; init; }

    /// <summary>How likely it is offered.</summary>
    [JsonPropertyName("widget")]
    [Above(0, Or = "it is never offered")]
    public float Widget { get; init; }
}
