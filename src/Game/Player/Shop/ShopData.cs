using GameConfig.Declaring;

namespace Vexa.Game.Player;

/// <summary>The saved state of the shop; each part keeps its own.</summary>
public sealed class ShopData : IModuleData
{
    public ShopRewardGet RewardGet { get; set; } = new();

    /// <summary>The draw pools.</summary>
    [Row(nameof(Tables.TbShopPoolOpen))]
    public Dictionary<int, NoramlDrawCardInfo> PoolInfoDic { get; set; } = [];

    /// <summary>Which chapter packs were bought; the first belongs to chapter 1.</summary>
    public List<bool> ChapterPackList { get; set; } = [];

    /// <summary>When the daily shop was last filled.</summary>
    public DateTime DailyShopLastRefreshTime { get; set; }
    public List<DailyShopGoodsInfo> DailyGoodsInfo { get; set; } = [];
    public ShopGoldCoinInfo ShopGoldCoinInfo { get; set; } = new();
    public List<FirstChargeInfo> FirstChargeInfo { get; set; } = [];
    public List<PackLimitedInfo> PackLimitedInfo { get; set; } = [];
    public AccChargeDayInfo AccChargeInfo { get; set; } = new();

    /// <summary>The limited packages that are open, by their rows.</summary>
    public List<LimitPurchasePackageInfo> LimitPurchasePacakgeList { get; set; } = [];
    public List<int> FirstChargePackage { get; set; } = [];

    /// <summary>The place of the weapon that the player has chosen for the second of them.</summary>
    public int FirstChargePick { get; set; }
}
