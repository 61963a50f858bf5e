namespace GameConfig.Patrol;

/// <summary>What an hour of patrol brings, by the player's chapter.</summary>
public sealed class Revenue : BeanBase
{
    /// <summary>The chapter.</summary>
    [Key]
    [JsonPropertyName("chapter")]
    [Row(nameof(Tables.TbAreaChapter))]
    public int Chapter { get; init; }

    /// <summary>Gold.</summary>
    [JsonPropertyName("gold_coin")]
    public int GoldCoin { get; init; }

    /// <summary>Experience.</summary>
    [JsonPropertyName("exp")]
    public int Exp { get; init; }

    /// <summary>Items.</summary>
    public PropInfo[][] Rewards { get; init; } = [];

    /// <summary>Factor on the number of items.</summary>
    [Above(0)]
    public float PropMultiple { get; init; } = 1;
}
