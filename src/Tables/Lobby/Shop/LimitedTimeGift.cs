namespace GameConfig.Player;

public sealed class LimitedTimeGift : BeanBase
{
    [Key]
    [JsonPropertyName("id")]
    public int Id { get; init; }

    [JsonPropertyName("type")]
    public int Type { get; init; }

    [JsonPropertyName("title")]
    public string Title { get; init; } = "";

    [JsonPropertyName("reward")]
    public PropInfo[] Reward { get; init; } = [];

    public int LimitTime { get; init; }

    public int ShopId { get; init; }

    public EquipmentGetParam[] PickEquipment { get; init; } = [];
}
