namespace GameConfig.Shop;

/// <summary>When the first purchase of each pack doubles again; rows run from 1 without a gap.</summary>
public sealed class DoubleDiamond : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>From this date on; the first row needs none.</summary>
    public string RefreshTime { get; init; } = "";
}
