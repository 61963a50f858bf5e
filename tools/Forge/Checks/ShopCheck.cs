/*
 * Holds the shop tables against each other and against numbers fixed in the code. Run makes three
 * passes that do not depend on each other: the draw pools, the daily shop, and the offers for
 * money or adverts. Each pass states its conditions through the Inspection, where Each hands over
 * one row at a time and Whole the list of rows at once, and a condition that is false becomes a
 * finding with the message beside it. Reaches and Counts test the shapes of number lists that
 * several tables share.
 */
using GameConfig.Enum;
using GameConfig.External;
using GameConfig.Player;
using GameConfig.Shop;

namespace Vexa.Forge;

/// <summary>Finds goods and draws that could not be shown, bought or given.</summary>
internal static class ShopCheck
{
    /// <summary>
    /// The place in this list is the pool's ID minus one, so the order is part of the rule: ID 2
    /// must be GreenPool.
    /// </summary>
    private static readonly DrawCardPoolType[] PoolTypes =
    [
        DrawCardPoolType.EternalPool, DrawCardPoolType.GreenPool, DrawCardPoolType.PurplePool, DrawCardPoolType.GemPool, DrawCardPoolType.MagicPool,
        DrawCardPoolType.FirePool, DrawCardPoolType.IcePool, DrawCardPoolType.PoisonPool, DrawCardPoolType.FlashPool, DrawCardPoolType.HolyPool,
    ];

    public static void Run(Inspection on)
    {
        Pools(on);
        DailyShop(on);
        Offers(on);
    }

    private static void Pools(Inspection on)
    {
        // Range takes a start and a count: this asks for 2 to 10 when MagicCardListCfg has rows,
        // otherwise for 2 to 4.
        on.Needs<PoolOpen>("screens ask for them by number", Enumerable.Range(2, on.All<MagicCardListCfg>().Any() ? 9 : 3));
        on.Each<PoolOpen>((pool, must) => must(pool.ID is >= 1 and <= 10 && pool.PoolType == PoolTypes[pool.ID - 1], $"pools 1 to 10 are {string.Join(", ", PoolTypes)}"));
        on.Each<PoolOpen>((pool, must) =>
        {
            must(on.All<PoolInfo>().Any(info => info.PoolType == pool.PoolType),
                $"{pool.PoolType} needs a row in TbShopPoolInfo, or the game does not start");
            must(on.All<PoolQuality>().Any(info => info.PoolType == pool.PoolType), $"{pool.PoolType} needs a row in TbShopPoolQuality");
            must(on.All<PoolEquipment>().Any(info => info.PoolType == pool.PoolType), $"{pool.PoolType} needs a row in TbShopPoolEquipment");
            must(on.All<PoolContent>().Any(info => info.PoolType == pool.PoolType), $"{pool.PoolType} needs a row in TbShopPoolContent");
            // The row is looked up by the pool's own ID here, so one of the right type under
            // another ID passes the first check and fails this one.
            must(on.Find<PoolInfo>(pool.ID)?.PoolType == pool.PoolType, $"TbShopPoolInfo {pool.ID} must be of type {pool.PoolType}");
        });
        on.Each<PoolInfo>((pool, must) =>
        {
            // Take cuts the pattern to the number of prices: none passes, one must be for 1 draw,
            // two for 1 and 10, and three fail because the pattern has only two.
            must(pool.PriceInfo.Select(static price => price.Times).SequenceEqual(new[] { 1, 10 }.Take(pool.PriceInfo.Length)),
                "\"PriceInfo\" holds the price of one draw, then of ten");
            // The comparison rests on the numeric order of DrawCardPoolType: types below MagicPool
            // pass at once, and the others must meet all three conditions, as && binds tighter
            // than ||.
            must(pool.PoolType < DrawCardPoolType.MagicPool || pool.KeyID == 1001011 && pool.PriceInfo.All(static price => price.CostID == 1001011) && pool.MustHitCfg is [{ Quality: [PropQuality.Purple, ..] }, ..],
                "cards are drawn for 1001011, in \"KeyID\" and \"PriceInfo\", and the first promise is a purple one");
            must(pool.PoolType is not (DrawCardPoolType.GreenPool or DrawCardPoolType.PurplePool) || pool.ADGetCDTime >= 1,
                "a chest opens for adverts: \"ADGetCDTime\" must be at least 1");
        });
        // Without a quality row the chain gives null, and null != false passes; the missing row is
        // told above for pools in PoolOpen.
        on.Each<PoolEquipment>((pool, must) => must(
            on.All<PoolQuality>().FirstOrDefault(quality => quality.PoolType == pool.PoolType)?.QualityWeigh.All(quality => pool.EquipmentWeigh.Any(item => item.Type == quality.Type)) != false,
            "\"EquipmentWeigh\" needs an item for each \"Type\" of the pool's qualities"));
        on.Each<PoolContent>((pool, must) => must(
            on.All<PoolQuality>().FirstOrDefault(quality => quality.PoolType == pool.PoolType) is not { } qualities || pool.PoolContentInfo.All(item => qualities.QualityWeigh.Any(quality => quality.WeightID == item.QualityWeightID)),
            "\"PoolContentInfo\" names a quality by a \"WeightID\" that the pool does not have"));
        on.Each<ActivityLimitedCardDrawCfg>((draw, must) => must(Reaches(draw.AdsPool, draw.AdsTimes) && Reaches(draw.GemPool, draw.GemTimes),
            "the last pair of \"AdsPool\" and \"GemPool\" must reach the last draw"));
    }

    private static void DailyShop(Inspection on)
    {
        on.RunFrom<DailyOpen>(1);
        on.Each<DailyOpen>((place, must) =>
        {
            var type = place.ShopType;
            must(on.All<DailyGoods>().Any(row => row.ShopType == type) && on.All<DailyProp>().Any(row => row.ShopType == type) && on.All<DailyDiscount>().Any(row => row.ShopType == type) && on.All<DailyCount>().Any(row => row.ShopType == type),
                $"{type} needs a row in TbShopDailyGoods, TbShopDailyProp, TbShopDailyDiscount and TbShopDailyCount, or the game does not start");
            must(place.ID == 1 || place.ADGetCDTimeArr.Length == 0, "only the first place has free takes");
        });
        const string Numbered = "the list is not empty, and \"WeightID\" counts 1, 2, 3 and so on";
        on.Each<DailyGoods>((row, must) =>
        {
            must(Counts(row.GoodsWeight.Select(static one => one.WeightID)), Numbered);
            // Quality and Type must match in the same item; one item with the quality and another
            // with the type are not enough.
            must(on.All<DailyProp>().FirstOrDefault(goods => goods.ShopType == row.ShopType) is not { } props
                || row.GoodsWeight.All(kind => props.PropWeight.Any(item => item.Quality == kind.Quality && item.Type == kind.Type)), "each kind of goods needs an item of its quality and section in TbShopDailyProp");
        });
        on.Each<DailyProp>((row, must) => must(Counts(row.PropWeight.Select(static one => one.WeightID)), Numbered));
        on.Each<DailyDiscount>((row, must) => must(Counts(row.DiscountWeight.Select(static one => one.WeightID)), Numbered));
        on.Each<DailyCount>((row, must) => must(Counts(row.CountWeight.Select(static one => one.WeightID)), Numbered));
        on.RunFrom<GoldCoin>(1);
        on.Each<GoldCoin>((offer, must) => must(offer.ID == 1 || offer.ADGetCDTimeArr.Length == 0, "only the first offer has free takes"));
    }

    private static void Offers(Inspection on)
    {
        on.Needs<IapSku>("they are the funds", Enumerable.Range(1004001, 8));
        on.Whole<IapSku>((_, must) =>
        {
            // Product ids of zero or below are dropped, because offers without a product carry
            // them and would otherwise look like one product sold many times.
            var sold = on.All<ChapterPack>().Select(static pack => pack.ShopID)
                .Concat(on.All<HeroPack>().Select(static pack => pack.ShopID))
                .Concat(on.All<LimitedPurchasePackage>().Select(static pack => pack.ShopID))
                .Concat(on.All<PackLimitedGoods>().Select(static pack => pack.ShopID))
                .Concat(on.All<Diamonds>().Select(static pack => pack.ShopID))
                .Concat(on.All<MonthlyCardCfg>().Select(static card => card.ShopID))
                .Concat(on.All<LimitedTimeGift>().Select(static gift => gift.ShopId))
                .Where(static product => product > 0);
            foreach (var twice in sold.GroupBy(static product => product).Where(static offers => offers.Count() > 1))
                must(false, $"product {twice.Key} belongs to two offers; a purchase would be found for one only");
        });
        on.Each<Diamonds>((pack, must) => Shows(pack.ShopID, pack.Count, must));
        on.Each<MonthlyCardCfg>((card, must) => Shows(card.ShopID, card.MonthCardBuyGem, must));
        const string Twice = "its goods stand here, so its product must have no \"Props\": the buyer would get both";
        // The pattern accepts null as well as an empty list, so a product that is not found or has
        // no goods passes.
        on.Each<HeroPack>((pack, must) => must(on.Find<IapSku>(pack.ShopID)?.Props is not { Length: > 0 }, Twice));
        on.Each<LimitedPurchasePackage>((pack, must) => must(on.Find<IapSku>(pack.ShopID)?.Props is not { Length: > 0 }, Twice));
        on.Each<LimitedTimeGift>((gift, must) => must(on.Find<IapSku>(gift.ShopId)?.Props is not { Length: > 0 }, Twice));
        on.Whole<FirstCharge>((days, must) => must(days.GroupBy(static day => day.Rank).All(static rank => rank.Count() <= 3), "a rank has at most three days"));
        on.RunFrom<ChapterPack>(1);
        on.Whole<ChapterPack>((packs, must) => must(packs.Count <= 40, "there are at most 40 packs"));
        on.RunFrom<AccChargeDay>(1);
        on.Whole<AccChargeDay>((days, must) => must(days.Count <= 8, "there are at most 8 days"));
        on.RunFrom<DoubleDiamond>(1);
        on.Each<PackLimitedGoods>((pack, must) =>
        {
            // Together with the next condition this ties three things: ADGet is true exactly when
            // ShopID is 0 or below, and exactly when Props has goods.
            must(pack.ADGet == (pack.ShopID <= 0), "a pack is for an advert or has a product");
            must(pack.ADGet == pack.Props.Length > 0,
                "the goods stand here for an advert and in the product otherwise");
        });
        on.Whole<PackLimitedGoods>((packs, must) => must(System.Enum.GetValues<LimitedType>().All(kind => packs.Count(pack => pack.Type == kind && pack.ADGet) == 1),
            "day, week and month have one pack each for an advert"));
        on.Needs<MonthlyCardCfg>("each purchase asks for all three", 0, 1, 2);
        on.Each<GrowthFund>((step, must) =>
            must(step.Rewards.All(static list => list.Length == 1), "each list of \"Rewards\" holds one item"));
        // Ids fall into blocks by (ID - 1) / 10 in whole numbers: 10 gives 0 and 11 gives 1, so a
        // fund that holds both fails. ID 0 counts to the first block.
        on.Whole<GrowthFund>((steps, must) => must(steps.GroupBy(static step => step.Type).All(static fund => Lists.Rises([.. fund], static step => step.Lv) && fund.DistinctBy(static step => Math.Max(0, step.ID - 1) / 10).Count() == 1),
            "the steps of a fund stand by rising \"Lv\", and their ids in one block: 0 to 10, 11 to 20, 21 to 30 or 31 to 40"));
        on.Whole<CumulativeRewards>((steps, must) => must(steps.Any(static step => step is { LoopTimes: -1, UnlockPrize: > 0 }),
            "one row needs \"LoopTimes\" -1 and \"UnlockPrize\" above 0, or the game does not start"));
        // This reads as (Type == 2) == (ShopId > 0), so type 2 without a product fails, and so
        // does another type with one.
        on.Each<LimitedTimeGift>((gift, must) =>
            must(gift.Type == 2 == gift.ShopId > 0, "\"Type\" 2 has a product in \"ShopId\", 1 has none"));
        on.Each<LimitedTimeGiftTrigger>((trigger, must) =>
        {
            must(trigger.MaxCount is 1 or -1, "\"MaxCount\" is 1, or -1 for always");
            must(trigger.UnlockType != 3 || trigger.Condition.ParameterArrayEuipment.Length > 0, "\"Condition\" must name the piece of equipment");
        });

        void Shows(int product, int diamonds, Must must)
        {
            // A product that is not found falls back to the promised number and passes. One whose
            // goods hold no 1001001 sums to 0, and fails unless 0 was promised.
            var given = on.Find<IapSku>(product)?.Props.Where(static prop => prop.PropID == 1001001).Sum(static prop => prop.Count) ?? diamonds;
            must(given == diamonds, $"players are promised {diamonds} diamonds, but TbShopSkus {product} gives {given}");
        }
    }

    /// <summary>
    /// The list is flat, two numbers to a pair, and pairs[^2] is the first number of the last pair:
    /// 1, 50, 5, 80 reaches draw 5 but not 6. With last at 0 any list passes, even an empty one.
    /// </summary>
    private static bool Reaches(int[] pairs, int last) => last == 0 || pairs.Length >= 2 && pairs.Length % 2 == 0 && pairs[^2] >= last;

    /// <summary>
    /// Any is needed because an empty list would equal the empty range. The order counts: 1, 2, 3
    /// passes and 2, 1, 3 does not.
    /// </summary>
    private static bool Counts(IEnumerable<int> numbers) => numbers.Any() && numbers.SequenceEqual(Enumerable.Range(1, numbers.Count()));
}
