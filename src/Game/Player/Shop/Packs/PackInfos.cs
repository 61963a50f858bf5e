using GameConfig.Declaring;

namespace Vexa.Game.Player;

/// <summary>A rank of first-purchase rewards that a purchase has opened.</summary>
public sealed class FirstChargeInfo
{
    public int Rank { get; set; }
    public DateTime OpenTime { get; set; }

    /// <summary>Its rows that were collected.</summary>
    public List<int> CollectReward { get; set; } = [];
}

/// <summary>Days on which something was bought.</summary>
public sealed class AccChargeDayInfo
{
    public DateTime LastAccTime { get; set; }
    public int AccDays { get; set; }
    public List<int> ClaimedList { get; set; } = [];
}

/// <summary>Packs of the day, the week or the month that were taken.</summary>
public sealed class PackLimitedInfo
{
    public LimitedType Type { get; set; }
    public DateTime RefreshTime { get; set; }
    public List<int> InfoList { get; set; } = [];
}

/// <summary>A package that is on offer, and until when.</summary>
public sealed class LimitPurchasePackageInfo
{
    [Row(nameof(Tables.TbShopLimitedPurchasePackage))]
    public int ID { get; set; }
    public DateTime OverTime { get; set; }
}
