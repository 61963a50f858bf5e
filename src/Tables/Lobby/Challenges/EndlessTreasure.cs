namespace GameConfig.External;

/// <summary>A step of the endless treasure.</summary>
public sealed class EndlessTreasure : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What it gives.</summary>
    [Filled]
    public PropInfo[] Rewards { get; init; } = [];

    /// <summary>The product that pays for it.</summary>
    [Row(nameof(Tables.TbShopSkus), OrNone = true)]
    public int ShopID { get; init; }

    /// <summary>1 free, 2 for an advert, 3 paid.</summary>
    [Between(1, 3)]
    public int Type { get; init; } = 1;
}
