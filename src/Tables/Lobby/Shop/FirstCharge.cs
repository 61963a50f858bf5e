namespace GameConfig.Shop;

/// <summary>A reward for buying anything at all.</summary>
public sealed class FirstCharge : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The purchase that opens it.</summary>
    [JsonPropertyName("rank")]
    public int Rank { get; init; }

    /// <summary>Days after it.</summary>
    [JsonPropertyName("unLockDay")]
    public int UnLockDay { get; init; }

    /// <summary>Equipment.</summary>
    public EquipmentGetParam[] EquipRewards { get; init; } = [];

    /// <summary>Items.</summary>
    public PropInfo[] PropRewards { get; init; } = [];
}
