namespace GameConfig.Patrol;

public sealed class Revenue : BeanBase
{
    [Key]
    [JsonPropertyName("chapter")]
    public int Chapter { get; init; }

    [JsonPropertyName("gold_coin")]
    public int GoldCoin { get; init; }

    [JsonPropertyName("exp")]
    public int Exp { get; init; }

    public PropInfo[][] Rewards { get; init; } = [];

    public float PropMultiple { get; init; }
}
