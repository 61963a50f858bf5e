namespace GameConfig.Player;

/// <summary>What makes such a gift appear.</summary>
public sealed class LimitedTimeGiftTrigger : BeanBase
{
    [Key]
    [JsonPropertyName("id")]
    public int Id { get; init; }

    /// <summary>1 a chapter, 2 challenges, 3 a piece of equipment.</summary>
    [JsonPropertyName("unlockType")]
    [Between(1, 3)]
    public int UnlockType { get; init; } = 1;

    /// <summary>Which.</summary>
    [JsonPropertyName("condition")]
    public LimitedTimeGiftItem Condition { get; init; } = new();

    /// <summary>The gifts that it brings.</summary>
    [JsonPropertyName("giftId")]
    [Row(nameof(Tables.TbLimitedTimeGiftCfg))]
    [Filled]
    public int[] GiftId { get; init; } = [];

    /// <summary>How often in a player's life; -1 sets no limit.</summary>
    [JsonPropertyName("maxCount")]
    [AtLeast(-1)]
    public int MaxCount { get; init; } = 1;
}
