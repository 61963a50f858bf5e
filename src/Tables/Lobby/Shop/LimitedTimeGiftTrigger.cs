namespace GameConfig.Player;

public sealed class LimitedTimeGiftTrigger : BeanBase
{
    [Key]
    [JsonPropertyName("id")]
    public int Id { get; init; }

    [JsonPropertyName("unlockType")]
    public int UnlockType { get; init; }

    [JsonPropertyName("condition")]
    public LimitedTimeGiftItem Condition { get; init; } = new();

    [JsonPropertyName("giftId")]
    public int[] GiftId { get; init; } = [];

    [JsonPropertyName("maxCount")]
    public int MaxCount { get; init; }
}
