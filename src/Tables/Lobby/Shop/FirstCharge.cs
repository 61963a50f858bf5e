namespace GameConfig.Shop;

public sealed class FirstCharge : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("rank")]
    public int Rank { get; init; }

    [JsonPropertyName("unLockDay")]
    public int UnLockDay { get; init; }

    public EquipmentGetParam[] EquipRewards { get; init; } = [];

    public PropInfo[] PropRewards { get; init; } = [];
}
