namespace GameConfig.Shop;

/// <summary>Prices and promises of a pool.</summary>
public sealed class PoolInfo : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The pool's type.</summary>
    public DrawCardPoolType PoolType { get; init; }

    /// <summary>Hours between two draws for an advert; 0 allows none.</summary>
    public int ADGetCDTime { get; init; }

    /// <summary>Draws a day, as shown.</summary>
    public int DailyGetMaxTimes { get; init; }

    /// <summary>Its prices: one draw, then ten; empty leaves only the key.</summary>
    [Length(0, 2)]
    public PoolPriceInfo[] PriceInfo { get; init; } = [];

    /// <summary>Its key; 0 means none.</summary>
    [Row(nameof(Tables.TbExternalPropItem), OrNone = true)]
    public int KeyID { get; init; }

    /// <summary>What is sure to come after some draws.</summary>
    [Filled]
    public MustHitInfo[] MustHitCfg { get; init; } = [];

    /// <summary>What a new player is sure to get; only the first entry counts.</summary>
    public GreenerHitInfo[] GreenerHitInfo { get; init; } = [];

    /// <summary>Draws after which the purple limit starts anew.</summary>
    public int HitCircleTime { get; init; }

    /// <summary>Purple finds within that; 0 sets no limit.</summary>
    public int HitMaxTime { get; init; }
}
