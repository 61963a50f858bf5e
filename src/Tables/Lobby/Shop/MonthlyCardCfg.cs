namespace GameConfig.External;

/// <summary>A card with privileges: 0 and 1 last a month, 2 is for good.</summary>
public sealed class MonthlyCardCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationUI))]
    public string Name { get; init; } = "";

    [Unused]
    public int Day { get; init; }

    /// <summary>Diamonds that the purchase gives, as shown.</summary>
    public int MonthCardBuyGem { get; init; }

    /// <summary>Diamonds each day.</summary>
    public int MonthCardDaliyGem { get; init; }

    /// <summary>Share by which patrols bring more.</summary>
    [Share(10)]
    public float PatrolAddtionReward { get; init; }

    /// <summary>Hours of patrol that are saved up besides.</summary>
    public int PatrolExtraHours { get; init; }

    /// <summary>Fast patrols a day besides.</summary>
    public int FastPatrolTimes { get; init; }

    /// <summary>Energy that comes back besides.</summary>
    public int AddtionStength { get; init; }

    /// <summary>Free cards of the mystery shop besides.</summary>
    public int ExtraMysteriousTimes { get; init; }

    /// <summary>Share by which the hero picks up from farther away.</summary>
    [Share(10)]
    public float PickRange { get; init; }

    /// <summary>No more adverts.</summary>
    public Privilege Privilege { get; init; }

    /// <summary>The product.</summary>
    [Row(nameof(Tables.TbShopSkus))]
    public int ShopID { get; init; }
}
