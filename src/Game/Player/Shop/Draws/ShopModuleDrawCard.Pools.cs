using GameConfig.Shop;

namespace Vexa.Game.Player;

public sealed partial class ShopModuleDrawCard
{
    public static PoolInfo? GetPoolConstant(DrawCardPoolType type) => Rows.TbShopPoolInfo.DataList.FirstOrDefault(row => row.PoolType == type);

    /// <summary>0 when no pool of this type is open.</summary>
    public static int GetPoolIDByType(DrawCardPoolType type) => Rows.TbShopPoolOpen.DataList.FirstOrDefault(row => row.PoolType == type)?.ID ?? 0;

    public static string GetPoolNameByType(DrawCardPoolType type) => Rows.TbShopPoolOpen.DataList.FirstOrDefault(row => row.PoolType == type)?.Desc ?? "";

    /// <summary>All that a pool can hold, for the window with the odds.</summary>
    public static PoolContentShowInfo[] GetPoolContentInfos(DrawCardPoolType type) =>
    [
        .. from item in Rows.TbShopPoolContent.DataList.FirstOrDefault(row => row.PoolType == type)?.PoolContentInfo ?? []
           where EquipmentModule.FitsHero(item.EquipmentID)
           group item.EquipmentID by item.QualityWeightID into items
           let quality = GetQualityWeight(type).First(quality => quality.WeightID == items.Key)
           select new PoolContentShowInfo([.. items], quality.Type, quality.Quality, quality.Probability),
    ];

    /// <summary>The pools, with the counts of today.</summary>
    public IReadOnlyDictionary<int, NoramlDrawCardInfo> GetPoolInfo()
    {
        foreach (var pool in Pools.Values.Where(static pool => ShopModule.IsNewDay(pool.TimesInfo.LastGetTime)))
            pool.TimesInfo.DailyGetTimes = 0;
        return Pools;
    }

    /// <summary>Draws left before the one that keeps a pool's first promise.</summary>
    public static int GetHitCount(NoramlDrawCardInfo pool) => pool.MustHitLeftTime[0];

    /// <summary>The finest equipment that the eternal pool holds.</summary>
    public static int[] GetSEquipmentIDs() =>
        [.. GetEquipmentWeight(DrawCardPoolType.EternalPool).Where(static item => item.Type == PropType.EquipmentS).Select(static item => item.EquipmentID)];

    private static PoolQualityWeight[] GetQualityWeight(DrawCardPoolType type) => Rows.TbShopPoolQuality.DataList.FirstOrDefault(row => row.PoolType == type)?.QualityWeigh ?? [];

    /// <summary>What the present hero can find in a pool.</summary>
    private static PoolEquipmentWeight[] GetEquipmentWeight(DrawCardPoolType type) =>
        [.. (Rows.TbShopPoolEquipment.DataList.FirstOrDefault(row => row.PoolType == type)?.EquipmentWeigh ?? []).Where(static item => EquipmentModule.FitsHero(item.EquipmentID))];

    private static NoramlDrawCardInfo InitPoolInfo(DrawCardPoolType type, PoolInfo constants) => new()
    {
        type = type,
        LastADGetTime = Now.AddHours(-constants.ADGetCDTime),
        MustHitLeftTime = [.. constants.MustHitCfg.Select(static promise => promise.Times - 1)],
        GreenerHitTime = constants.GreenerHitInfo is [var first, ..] ? [first.Times, first.GreenerTimes] : [-1, -1],
        TimesInfo = new DrawCardTimesInfo { LastGetTime = Now },
    };

    /// <summary>A pool may have got other promises since it was saved, and the clock may have been put back.</summary>
    private static void Fit(NoramlDrawCardInfo pool, PoolInfo constants)
    {
        pool.type = constants.PoolType;
        pool.MustHitLeftTime =
            [.. constants.MustHitCfg.Select((promise, place) => Math.Min(promise.Times - 1, place < pool.MustHitLeftTime.Length ? pool.MustHitLeftTime[place] : int.MaxValue))];
        if (constants.GreenerHitInfo.Length == 0)
            pool.GreenerHitTime = [-1, -1];
        if (pool.LastADGetTime > Now)
            pool.LastADGetTime = Now;
    }
}
