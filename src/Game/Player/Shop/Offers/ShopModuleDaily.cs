/*
 * Fills one place per row of TbShopDailyOpen by weighted draws, then gives goods away free, for
 * adverts or for a price. A place stores positions in the weight tables, not items or prices, so
 * GetDailyGoodsBuyInfo works out item, count and price from the tables at each call.
 * RefreshGoodsInfo replaces all places once a day; the listing, taking and buying methods call it
 * before they look up a place. Free and advert takes go through Take and count in ADGetTimes,
 * purchases count in BuyTimes, and both end in Give.
 */
using GameConfig.Shop;

namespace Vexa.Game.Player;

/// <summary>A handful of goods, drawn anew every day.</summary>
public sealed class ShopModuleDaily : ShopModulePartBase
{
    private List<DailyShopGoodsInfo> Goods => data.DailyGoodsInfo;

    /// <summary>An update may have changed the places since they were filled, or what lies there.</summary>
    public override void InitData()
    {
        RefreshGoodsInfo();
        if (Goods.All(IsKnown))
            return;
        // The dictionary is built before Clear, because a lazy query would read the emptied list.
        // Kept places retain their indices and today's counts; the others are filled anew with
        // counts of 0.
        var kept = Goods.Where(IsKnown).ToDictionary(static place => place.ID);
        Goods.Clear();
        Goods.AddRange(Rows.TbShopDailyOpen.DataList.Select(row => kept.GetValueOrDefault(row.ID) ?? Fill(row)));
        SetDirty();
    }

    /// <summary>Fills the shop for a new day.</summary>
    public void RefreshGoodsInfo()
    {
        // Makes repeated calls on the same day harmless, so callers need not check the date
        // themselves.
        if (!ShopModule.IsNewDay(data.DailyShopLastRefreshTime))
            return;
        Goods.Clear();
        Goods.AddRange(Rows.TbShopDailyOpen.DataList.Select(Fill));
        data.DailyShopLastRefreshTime = Now;
        SetDirty();
        TAMgr.Track(TAEventName.store_refresh, (TAPropertyName.store_refresh, Goods.Select(Describe).ToArray()));
    }

    /// <summary>
    /// Asking for the list brings in a new day's goods; GetDailyInfoByID reads the places as they
    /// stand.
    /// </summary>
    public IReadOnlyList<int> GetGoodsIDList()
    {
        RefreshGoodsInfo();
        return [.. Goods.Select(static place => place.ID)];
    }

    public DailyItemInfo GetDailyInfoByID(int id)
    {
        var (place, row) = (Find(id), Rows.TbShopDailyOpen[id]);
        var discount = DiscountOf(place);
        // With waits of [-1, 30] and one take made, one take is left, it opens 30 minutes after
        // the last, and the place is not free. When the takes are used up, next is null and "next
        // < 0" is false.
        var next = NextTake(place, row);
        return new DailyItemInfo(
            place.ShopType, id, discount.Discount, discount.TagSource, GetDailyGoodsBuyInfo(place), Math.Max(0, row.ADGetCDTimeArr.Length - place.ADGetTimes),
            next is null ? default : place.LastGetTimes.AddMinutes(next.Value), row.BuyTimes - place.BuyTimes, next < 0);
    }

    /// <summary>Takes what is free at a place; false when it costs an advert or money.</summary>
    public bool GetDailyGoodsByAD(int id)
    {
        RefreshGoodsInfo();
        var place = Find(id);
        // The negation matters: a comparison with null is false, so this refuses used-up places as
        // well as those with a wait of 0 or more. Testing ">= 0" would let null through.
        if (!(NextTake(place, Rows.TbShopDailyOpen[id]) < 0))
            return false;
        Take(place);
        return true;
    }

    /// <summary>Buys at a place what was shown there; false when the shop has been filled anew, nothing is left, or the price is too high.</summary>
    public bool GetDailyGoodsByCurrency(int id, BuyItemInfo shown)
    {
        RefreshGoodsInfo();
        var place = Find(id);
        // Compares before any payment, so a price seen yesterday is not charged for today's goods.
        if (GetDailyGoodsBuyInfo(place) != shown || place.BuyTimes >= Rows.TbShopDailyOpen[id].BuyTimes)
            return false;
        // A cost ID of 0 or less skips payment.
        if (shown.CostID > 0 && !Player.CostProp(shown.CostID, shown.CostCount, ChangeReason.GetDailyGoods))
        {
            GameDataManager.ShowMessageTip(shown.CostID == (int)PropDefine.Diamonds ? MessageTip.DiamondsLimit : MessageTip.GoldCoinLimit);
            return false;
        }
        place.BuyTimes++;
        place.LastGetTimes = Now;
        SetDirty();
        Give(place);
        Player.AddDataField(DataFieldName.DailyShopBuy, 1);
        return true;
    }

    /// <summary>Whether an advert may open the first place now.</summary>
    public bool ADGetDiamondsAvailable() => Goods.Count > 0 && IsDue(Goods[0]);

    /// <summary>The first place, for an advert that was watched.</summary>
    public void ADGetDiamonds()
    {
        // Refills first, so that the take counts on today's place. Take does not test whether one
        // is due; ADGetDiamondsAvailable does.
        RefreshGoodsInfo();
        Take(Goods[0]);
        Player.AddDataField(DataFieldName.FreeDailyShop, 1);
    }

    /// <summary>
    /// The discount is the fraction taken off: 3 pieces at 100 with 0.2 off cost 0.8 * 300 = 240.
    /// Halves round to the even number, so 2.5 becomes 2.
    /// </summary>
    public BuyItemInfo GetDailyGoodsBuyInfo(DailyShopGoodsInfo place)
    {
        var goods = KindOf(place);
        var prop = GetPropWeight(place.ShopType)[place.PropIndex - 1];
        var count = GetCountWeight(place.ShopType)[place.CountIndex - 1].Count;
        var price = (1 - DiscountOf(place).Discount) * (count * goods.CostCount);
        return new BuyItemInfo(prop.PropID, count, prop.Quality, goods.CostID, (int)MathF.Round(price));
    }

    public override void OnNextDay() => RefreshGoodsInfo();

    public override void UpdateRedState() => RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.DailyDiamond, Goods.Exists(IsDue) ? 1 : 0);

    /// <summary>
    /// The order of the tests matters: a removed row or changed type fails first, before the weight
    /// lists are searched with First, which throws when a type has no row.
    /// </summary>
    private static bool IsKnown(DailyShopGoodsInfo place) => Rows.TbShopDailyOpen.GetOrDefault(place.ID)?.ShopType == place.ShopType
        && GetGoodsWeight(place.ShopType).ElementAtOrDefault(place.GoodsIndex - 1) is { } kind
        && GetPropWeight(place.ShopType).ElementAtOrDefault(place.PropIndex - 1) is { } prop && IsPriceOf(kind, prop)
        && place.DiscountIndex <= GetDiscountWeight(place.ShopType).Length && place.CountIndex <= GetCountWeight(place.ShopType).Length;

    /// <summary>A price is meant for goods of one kind and quality.</summary>
    private static bool IsPriceOf(DailyShopGoodsWeight kind, DailyShopPropWeight prop) => prop.Quality == kind.Quality && prop.Type == kind.Type;

    private static DailyShopGoodsWeight KindOf(DailyShopGoodsInfo place) => GetGoodsWeight(place.ShopType)[place.GoodsIndex - 1];

    /// <summary>
    /// Each shop type in TbShopDailyOpen needs a row in this table and in those for discounts,
    /// counts and props, or First throws.
    /// </summary>
    private static DailyShopGoodsWeight[] GetGoodsWeight(DailyShopType type) => Rows.TbShopDailyGoods.DataList.First(row => row.ShopType == type).GoodsWeight;

    private static DailyShopDiscountWeight[] GetDiscountWeight(DailyShopType type) => Rows.TbShopDailyDiscount.DataList.First(row => row.ShopType == type).DiscountWeight;

    private static DailyShopCountWeight[] GetCountWeight(DailyShopType type) => Rows.TbShopDailyCount.DataList.First(row => row.ShopType == type).CountWeight;

    private static DailyShopPropWeight[] GetPropWeight(DailyShopType type) => Rows.TbShopDailyProp.DataList.First(row => row.ShopType == type).PropWeight;

    private static DailyShopDiscountWeight DiscountOf(DailyShopGoodsInfo place) => GetDiscountWeight(place.ShopType)[place.DiscountIndex - 1];

    /// <summary>Minutes after the last take at which the next one opens, below 0 for at once; none when the day's takes are used up.</summary>
    private static int? NextTake(DailyShopGoodsInfo place, DailyOpen row) => place.ADGetTimes < row.ADGetCDTimeArr.Length ? row.ADGetCDTimeArr[place.ADGetTimes] : null;

    /// <summary>
    /// A take last made at 10:00 with a wait of 30 is due from 10:30 on; a used-up place is never
    /// due.
    /// </summary>
    private static bool IsDue(DailyShopGoodsInfo place) =>
        NextTake(place, Rows.TbShopDailyOpen[place.ID]) is { } minutes && place.LastGetTimes.AddMinutes(minutes) <= Now;

    /// <summary>
    /// RandWeight's result serves as a position from 0 in choices, so the weights are passed in the
    /// same order.
    /// </summary>
    private static T Draw<T>(IReadOnlyList<T> choices, Func<T, int> weightOf) =>
        choices[MathCommonFunction.RandWeight([.. choices.Select(weightOf)])];

    private static DailyShopGoodsInfo Fill(DailyOpen row)
    {
        var type = row.ShopType;
        var goods = Draw(GetGoodsWeight(type), static choice => choice.Weight);
        // Goods are drawn first because they limit the props. The prop's WeightID is stored, not
        // its position in this filtered array: if entries 4 and 7 fit and the second wins,
        // PropIndex is 7. Lookups use WeightID - 1 in the full list, so IDs must match positions
        // from 1.
        var props = GetPropWeight(type).Where(prop => IsPriceOf(goods, prop)).ToArray();
        // Dating the last take a day back means that a first wait of up to 1440 minutes is already
        // over.
        return new DailyShopGoodsInfo
        {
            ID = row.ID, ShopType = type, LastGetTimes = Now.AddDays(-1), GoodsIndex = goods.WeightID,
            PropIndex = Draw(props, static choice => choice.Weight).WeightID,
            DiscountIndex = Draw(GetDiscountWeight(type), static choice => choice.Weight).WeightID,
            CountIndex = Draw(GetCountWeight(type), static choice => choice.Weight).WeightID,
        };
    }

    private DailyShopGoodsInfo Find(int id) => Goods.Find(place => place.ID == id) ?? throw new ArgumentException($"The daily shop has no place {id}.");

    private TAStructDefine.DailyShopInfo Describe(DailyShopGoodsInfo place)
    {
        // The last value reported is the price of one piece before the discount.
        var goods = GetDailyGoodsBuyInfo(place);
        return new TAStructDefine.DailyShopInfo(
            place.ID, (int)place.ShopType, goods.PropID, goods.PropCount, (int)goods.Quality, (int)DiscountOf(place).Discount, goods.CostID, KindOf(place).CostCount);
    }

    private void Take(DailyShopGoodsInfo place)
    {
        // Counting up moves NextTake on to the next wait, which the badge update at the end relies
        // on.
        place.ADGetTimes++;
        place.LastGetTimes = Now;
        SetDirty();
        Give(place);
        UpdateRedState();
    }

    /// <summary>
    /// Neither charges nor counts; callers do that first. Free takes are tracked as store_buy too.
    /// </summary>
    private void Give(DailyShopGoodsInfo place)
    {
        var goods = GetDailyGoodsBuyInfo(place);
        Player.AddProp(goods.PropID, goods.PropCount, goods.Quality);
        TAMgr.Track(TAEventName.store_buy, (TAPropertyName.store_type, nameof(DataFieldName.DailyShopBuy)), (TAPropertyName.goods_id, place.ID), (TAPropertyName.goods_num, goods.PropCount));
    }
}
