namespace GameConfig.Player;

/// <summary>A gift that is offered for some minutes.</summary>
public sealed class LimitedTimeGift : BeanBase
{
    [Key]
    [JsonPropertyName("id")]
    public int Id { get; init; }

    /// <summary>1 for an advert, 2 paid.</summary>
    [JsonPropertyName("type")]
    [Between(1, 2)]
    public int Type { get; init; } = 1;

    /// <summary>Its title.</summary>
    [JsonPropertyName("title")]
    [Row(nameof(Tables.LocalzationUI))]
    public string Title { get; init; } = "";

    /// <summary>The goods, at most four.</summary>
    [JsonPropertyName("reward")]
    [Length(0, 4)]
    public PropInfo[] Reward { get; init; } = [];

    /// <summary>Minutes that it is open.</summary>
    [Above(0, Or = "it never opens")]
    public int LimitTime { get; init; }

    /// <summary>The product of a paid one, which holds no goods.</summary>
    [Row(nameof(Tables.TbShopSkus), OrNone = true)]
    public int ShopId { get; init; }

    /// <summary>Equipment of which one piece can be picked.</summary>
    [Length(0, 4)]
    public EquipmentGetParam[] PickEquipment { get; init; } = [];
}
