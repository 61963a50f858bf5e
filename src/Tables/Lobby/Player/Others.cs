namespace GameConfig.Player;

/// <summary>Numbers that hold for the whole game; only row 1 counts.</summary>
public sealed class Others : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Energy comes back up to this value.</summary>
    [NotAbove(nameof(EnegryStorageMax))]
    public int EnegryReplyMax { get; init; }

    /// <summary>Most energy that a player can hold.</summary>
    [AtLeast(30, Or = "a new player's energy does not fit")]
    public int EnegryStorageMax { get; init; }

    /// <summary>Seconds for one point of energy.</summary>
    [AtLeast(1)]
    public int EnegryReplyTime { get; init; }

    /// <summary>Purchases of energy a day.</summary>
    public int EnegryDailyBuyTimes { get; init; }

    /// <summary>Diamonds for the first, second … of them.</summary>
    [Filled]
    public int[] EnegryBuyPrice { get; init; } = [];

    /// <summary>Adverts for energy a day.</summary>
    public int EnegryDailyADTimes { get; init; }

    /// <summary>Energy of a purchase.</summary>
    public int EnegryBuyReplyCount { get; init; }

    /// <summary>Energy of an advert.</summary>
    public int EnegryADReplyCount { get; init; }

    /// <summary>Minutes of patrol that are saved up.</summary>
    public int PatrolMaxTime { get; init; }

    /// <summary>Minutes that a fast patrol is worth.</summary>
    public int PatrolFastTime { get; init; }

    /// <summary>Fast patrols a day for adverts.</summary>
    public int PatrolDailyFastADTimes { get; init; }

    /// <summary>Fast patrols a day that are paid.</summary>
    public int PatrolDailyFastEnegryTimes { get; init; }

    /// <summary>Energy for a fast patrol.</summary>
    public int PatrolFastEnegryCount { get; init; }

    /// <summary>Price of the first, second … of them.</summary>
    [Filled]
    public int[] PatrolFastPropCount { get; init; } = [];

    /// <summary>Minutes between two looks at the income.</summary>
    public int PatrolRefreshTime { get; init; }

    /// <summary>Minutes before it can be collected.</summary>
    public int PatrolCollectLimtTime { get; init; }

    [Unused]
    public int MonthCardBuyGem { get; init; }

    [Unused]
    public int MonthCardDaliyGem { get; init; }

    [Unused]
    public int MonthCardProBuyGem { get; init; }

    [Unused]
    public int MonthCardProDaliyGem { get; init; }

    /// <summary>Rewards for having both monthly cards.</summary>
    public PropInfo[] TwoMonthlyCardRewards { get; init; } = [];

    /// <summary>Rewards of a monthly card each day.</summary>
    public PropInfo[] DailyRewards { get; init; } = [];

    /// <summary>Pages outside the game, which whoever publishes it fills in; an empty one has no button.</summary>
    public string Feedback { get; init; } = "";

    public string Terms { get; init; } = "";

    public string Privacy { get; init; } = "";

    /// <summary>The game's page in the store.</summary>
    public string StorePage { get; init; } = "";
}
