/*
 * Checks the shop: chest draws, daily goods, energy, diamonds, gold, timed packs and gifts for
 * purchases. The tests call the parts of ShopModule directly and compare the player's items and
 * equipment before and after. Purchases with money are played by sending OnIAPBuySuccess with a
 * product ID, as no real store is involved. Pass moves the clock on, and Restart loads a save into
 * a new game, after which objects fetched earlier are stale and must be read again through Shop or
 * Player.
 */
using GameConfig.Enum;
using Vexa.Framework;
using Vexa.Game.Online;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Player;

public sealed class ShopTests : PlayerFixture
{
    private const int GreenPool = 2;
    private const int Diamonds = (int)PropDefine.Diamonds;

    private static readonly TimeSpan Day = TimeSpan.FromDays(1);

    private static ShopModule Shop => Player.ShopModule;

    private static Dictionary<int, EquipmentStructInfo> Bag => Player.EquipmentAndBagModule.EquipmentInfoDic;

    [Fact]
    public void A_draw_takes_its_price_and_gives_as_many_finds()
    {
        var (chests, keys) = (Shop.DrawCardPart, Player.GetPropCount((int)PropDefine.NormalKey));
        // One key too few must refuse the whole draw. The next call with the exact number would
        // fail if this one had taken any keys.
        Assert.False(chests.DrawCardByKey(GreenPool, keys + 1));
        Assert.True(chests.DrawCardByKey(GreenPool, keys));
        // One key gives one piece of equipment here, and the cache lists the same number of new
        // pieces as the bag, which was empty.
        Assert.Equal((0, keys, keys), (Player.GetPropCount((int)PropDefine.NormalKey), Bag.Count, Player.EquipmentAndBagModule.GetCacheEquipmentArr().Count));
        // The first finds fill empty places, and one of them is blue.
        Assert.All(Bag.Values.Where(static piece => piece.Quality == PropQuality.White).GroupBy(static piece => EquipmentHelper.GetBackpackTypeByID(piece.ID)), static place => Assert.Single(place));
        Assert.Contains(Bag.Values, static piece => piece.Quality == PropQuality.Blue);
        // With no diamonds left, neither of the two calls may draw, so the bag keeps its size.
        Player.CostProp(Diamonds, Player.GetPropCount(Diamonds));
        Assert.False(chests.DrawCardByDiamonds(GreenPool, 0));
        Assert.False(chests.DrawCardByDiamonds(GreenPool, 9));
        Assert.Equal(keys, Bag.Count);
    }

    [Fact]
    public void A_chest_holds_weapons_for_the_hero_who_opens_it()
    {
        const int Mage = 1002;
        Player.HeroModule.UnlockHero(Mage);
        Player.HeroModule.InviteHero(Mage);
        Player.AddProp(PropDefine.NormalKey, 100);
        Assert.True(Shop.DrawCardPart.DrawCardByKey(GreenPool, 100));
        // GetOrDefault finds no row for equipment that is not a weapon, and OfType drops the
        // resulting null. If no weapon were found at all, the comparison with [MAGIC] would fail,
        // hence the 100 draws.
        var weapons = Player.EquipmentAndBagModule.GetCacheEquipmentArr().Select(static uid => Tables.InWeapon.GetOrDefault(Bag[uid].ID)?.Job).OfType<Job>().ToArray();
        Assert.Equal([Job.MAGIC], weapons.Distinct());
    }

    [Fact]
    public void An_advert_opens_a_chest_every_few_hours()
    {
        var chests = Shop.DrawCardPart;
        // The calls run from left to right: the first uses up the advert and the second must be
        // refused until the wait is over.
        Assert.Equal((true, false), (chests.DrawCardByAD(GreenPool), chests.DrawCardByAD(GreenPool)));
        Pass(TimeSpan.FromHours(Tables.TbShopPoolInfo[GreenPool].ADGetCDTime));
        Assert.True(chests.ADGetLowBoxAvailable());
        Assert.True(chests.DrawCardByAD(GreenPool));
        Assert.Equal(2, Bag.Count);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Promises_are_kept_and_the_odds_are_those_that_the_window_shows(int pool)
    {
        // Enough draws for the tolerance of 0.025 below: for independent draws with odds of one
        // half, the standard deviation is about 0.0065, so the limit is nearly four times that.
        const int Draws = 6000;
        var constants = Tables.TbShopPoolInfo[pool];
        var (promise, sinceFind) = (constants.MustHitCfg[0], 0);
        var found = new Dictionary<PropQuality, int>();
        // Removes the listeners so that nothing reacts to the thousands of draws. Code in this
        // test must therefore not count on events.
        GameEventMgr.Instance.Clear();
        Player.AddProp(constants.KeyID, Draws);
        for (var draw = 0; draw < Draws; draw++)
        {
            Shop.DrawCardPart.DrawCardByKey(pool, 1);
            // A draw gives either one piece of equipment or one kind of item. The list pattern
            // matches exactly one new piece, and otherwise the quality comes from the item's row.
            // This relies on the cache holding just the latest draw.
            var quality = Player.EquipmentAndBagModule.GetCacheEquipmentArr() is [var uid] ? Bag[uid].Quality
                : (PropQuality)Tables.TbExternalPropItem[Player.EquipmentAndBagModule.GetCachePropInfoDic().Keys.Single()].Quality;
            // Must come after the quality is read, since that looks the piece up in the bag.
            Bag.Clear();
            found[quality] = found.GetValueOrDefault(quality) + 1;
            // Counts the draws in a row without a promised quality. With Times at 10, ten misses
            // pass and an eleventh fails.
            sinceFind = promise.Quality.Contains(quality) ? 0 : sinceFind + 1;
            Assert.True(sinceFind < promise.Times + 1);
        }
        // The share found is compared with the share shown to players: 1500 finds in 6000 draws
        // would be 0.25.
        foreach (var shown in ShopModuleDrawCard.GetPoolContentInfos(constants.PoolType))
            Assert.Equal(shown.probability, found.GetValueOrDefault(shown.quality) / (float)Draws, 0.025f);
    }

    [Fact]
    public void What_an_update_no_longer_promises_or_sells_stops_no_draw_and_no_shop()
    {
        const int Gems = 4, Gone = 989;
        // The save below holds GreenerHitTime for this pool, so the case needs a pool whose table
        // has no such entries.
        Assert.Empty(Tables.TbShopPoolInfo[Gems].GreenerHitInfo);
        Restart(new()
        {
            ["ModuleData_ShopModule"] = $$"""{ "PoolInfoDic": { "{{Gems}}": { "GreenerHitTime": [2, 3], "MustHitLeftTime": [{{Gone}}] }, "{{Gone}}": { "type": "GreenPool" } }, "LimitPurchasePacakgeList": [{ "ID": {{Gone}}, "OverTime": "9999-01-01T00:00:00Z" }] }""",
        });
        Player.AddProp(Tables.TbShopPoolInfo[Gems].KeyID, 1);
        Assert.True(Shop.DrawCardPart.DrawCardByKey(Gems, 1));
        // The save claims 989 draws left, so the count has to be brought back into the range of
        // the table's promise, which for Times at 10 is 0 to 9.
        Assert.InRange(ShopModuleDrawCard.GetHitCount(Shop.DrawCardPart.GetPoolInfo()[Gems]), 0, Tables.TbShopPoolInfo[Gems].MustHitCfg[0].Times - 1);
        Assert.DoesNotContain(Gone, Shop.DrawCardPart.GetPoolInfo());
        // OverTime lies in the far future, so the package must go because its row is missing and
        // not because it has run out.
        Assert.DoesNotContain(Shop.LimitPurcsagePackage.LimitPurchasePacakgeList, static package => package.ID == Gone);
    }

    [Fact]
    public void The_daily_shop_gives_once_sells_once_and_is_new_each_day()
    {
        var shop = Shop.DailyPart;
        var gifts = shop.GetDailyInfoByID(1);
        Assert.True(gifts.FreeGet);
        // The free gift is taken by the first call, and a second one straight after it must wait.
        Assert.Equal((true, false), (shop.GetDailyGoodsByAD(1), shop.GetDailyGoodsByAD(1)));
        Player.AddProp(Diamonds, 10_000);
        var shown = shop.GetDailyInfoByID(3).BuyItemInfo;
        var rich = Player.GetPropCount(Diamonds);
        // The offer as shown is handed back with the purchase. The second call is refused because
        // the single purchase of the day is used up.
        Assert.Equal((true, false), (shop.GetDailyGoodsByCurrency(3, shown), shop.GetDailyGoodsByCurrency(3, shown)));
        Assert.Equal((rich - shown.CostCount, 0), (Player.GetPropCount(Diamonds), shop.GetDailyInfoByID(3).BuyGetLeftTimes));
        // Restarting at the same time must not refill the shop, while the restart a day later
        // must.
        Restart(Save());
        Assert.Equal(0, Shop.DailyPart.GetDailyInfoByID(3).BuyGetLeftTimes);
        Restart(Save(), Day);
        Assert.Equal((true, 1), (Shop.DailyPart.GetDailyInfoByID(1).FreeGet, Shop.DailyPart.GetDailyInfoByID(3).BuyGetLeftTimes));
        Assert.Equal(Tables.TbShopDailyOpen.DataList.Count, Shop.DailyPart.GetGoodsIDList().Count);
    }

    [Fact]
    public void The_next_gift_of_the_daily_shop_can_be_had_as_soon_as_its_wait_is_over()
    {
        Assert.True(Shop.DailyPart.GetDailyGoodsByAD(1));
        var next = Shop.DailyPart.GetDailyInfoByID(1).NextADGetTime;
        // The span is one second shorter than the wait, and the check below expects the clock to
        // stand exactly at next. With 3600 seconds to go, 3599 are asked for.
        Pass(next - Now - TimeSpan.FromSeconds(1));
        Assert.Equal((next, true), (Now, Shop.DailyPart.ADGetDiamondsAvailable()));
    }

    /// <summary>
    /// For each item that sends the player to the daily shop there must be a place where every
    /// possible good is that item. A place that merely may offer it on some days is not enough.
    /// </summary>
    [Fact]
    public void Who_lacks_something_is_led_to_the_daily_shop_only_for_what_it_has_every_day() =>
        Assert.All(Tables.TbInsufficientNavigation.DataList.Where(static lack => lack.NavigateType.Contains(NavigateType.ShopDailyShop)),
            static lack => Assert.Contains(Tables.TbShopDailyProp.DataList, place => Array.TrueForAll(place.PropWeight, good => good.PropID == lack.ID)));

    [Fact]
    public void A_place_that_an_update_took_away_leaves_the_others_as_they_were()
    {
        // The gift is taken first so that the last check can tell whether the repaired place still
        // remembers it.
        Shop.DailyPart.GetDailyGoodsByAD(1);
        Shop.GetShopData().DailyGoodsInfo[1].ID = 99;
        // An index far beyond the list of goods, which loading has to replace with a valid one.
        Shop.GetShopData().DailyGoodsInfo[2].PropIndex = 99;
        Restart(Save());
        // The place whose ID was spoiled must be back, in the order of the table and without a 99
        // among them.
        Assert.Equal(Tables.TbShopDailyOpen.DataList.Select(static row => row.ID), Shop.DailyPart.GetGoodsIDList());
        Assert.All(Shop.DailyPart.GetGoodsIDList(), static id => Assert.True(Shop.DailyPart.GetDailyInfoByID(id).BuyItemInfo.PropID > 0));
        Assert.False(Shop.DailyPart.GetDailyInfoByID(1).FreeGet);
    }

    [Fact]
    public void What_an_update_has_moved_in_the_lists_is_not_sold_at_the_price_of_another_quality()
    {
        var gear = Shop.GetShopData().DailyGoodsInfo[3];
        var (prices, goods) = (Tables.TbShopDailyGoods.DataList.First(row => row.ShopType == gear.ShopType).GoodsWeight, Tables.TbShopDailyProp.DataList.First(row => row.ShopType == gear.ShopType).PropWeight);
        // A price for purple gear, and something green.
        (gear.GoodsIndex, gear.PropIndex) = (prices.Length, 1);
        // Loading has to notice that the two indexes point at different qualities. They count from
        // 1, so the last price is prices.Length and the check below subtracts 1.
        Restart(Save());
        gear = Shop.GetShopData().DailyGoodsInfo[3];
        Assert.Equal(prices[gear.GoodsIndex - 1].Quality, goods[gear.PropIndex - 1].Quality);
    }

    [Fact]
    public void Energy_is_sold_only_as_long_as_there_is_room_for_it()
    {
        Player.AddProp(Diamonds, 1000);
        // Far more than there is room for, so both the purchase and the advert must be refused,
        // and no diamonds may be taken.
        Player.AddProp(PropDefine.Enegry, 10_000);
        var rich = Player.GetPropCount(Diamonds);
        Assert.Equal((false, false, rich), (Shop.RewardGetPart.BuyEngryByDiamonds(), Shop.RewardGetPart.ADGetEnegryAvailable(), Player.GetPropCount(Diamonds)));
        // Using up this amount is enough to make room for one purchase.
        Player.CostProp((int)PropDefine.Enegry, PlayerModule.GetOthersCfg().EnegryBuyReplyCount);
        Assert.True(Shop.RewardGetPart.BuyEngryByDiamonds());
    }

    [Fact]
    public void What_was_shown_before_midnight_is_not_sold_after_it()
    {
        Player.AddProp(Diamonds, 10_000);
        for (var day = 0; day < 20; day++)
        {
            // The offer is read before the day changes and used after it, like a window left open
            // over midnight.
            var shown = Shop.DailyPart.GetDailyInfoByID(3).BuyItemInfo;
            Pass(Day);
            var rich = Player.GetPropCount(Diamonds);
            // The new day may happen to have the same offer, so a sale is allowed, but only at the
            // price shown. A refusal must cost nothing. Twenty days give many chances for the
            // goods to differ.
            if (Shop.DailyPart.GetDailyGoodsByCurrency(3, shown))
                Assert.Equal(rich - shown.CostCount, Player.GetPropCount(Diamonds));
            else
                Assert.Equal(rich, Player.GetPropCount(Diamonds));
        }
    }

    [Fact]
    public void The_first_pack_of_diamonds_counts_twice_once_a_season()
    {
        var pack = Tables.TbShopDiamonds[1];
        // The tuple is evaluated from left to right, so the first purchase is the doubled one.
        Assert.Equal((2 * pack.Count, pack.Count), (Buy(), Buy()));
        // Many seasons have begun when he comes back.
        Restart(Save(), 60 * 365 * Day);
        Assert.Equal(2 * pack.Count, Buy());
        // A restart without any time passing must not bring the doubling back.
        Restart(Save());
        Assert.Equal(pack.Count, Buy());

        // Returns the gain and not the total, so results do not depend on earlier purchases.
        // PayMgr is activated on each call, as the game may have been restarted since the last
        // one.
        int Buy()
        {
            PayMgr.Instance.Active();
            var had = Player.GetPropCount(Diamonds);
            GameEventMgr.Instance.Send(LoginPayDefine.OnIAPBuySuccess, pack.ShopID);
            return Player.GetPropCount(Diamonds) - had;
        }
    }

    [Fact]
    public void The_free_gold_comes_once_a_day()
    {
        var offers = Shop.GoldCoinPart;
        var gold = Player.GetPropCount((int)PropDefine.GoldCoin);
        // The free gift is used up after the first call, but the offer for an advert is counted
        // separately and is still open.
        Assert.Equal((true, false, true), (offers.GetGoldCoinByAD(1), offers.GetGoldCoinByAD(1), offers.ADGetGoldCoinAvailable()));
        offers.ADGetGoldCoin();
        // Twice the amount: once for the free gift and once for the advert.
        Assert.Equal((gold + 2 * (int)offers.GetGoldCoinInfoByID(1).Amount, false), (Player.GetPropCount((int)PropDefine.GoldCoin), offers.ADGetGoldCoinAvailable()));
        Pass(Day);
        Assert.True(offers.GetGoldCoinInfoByID(1).FreeGet);
    }

    /// <summary>Seven days have a gift. Whoever takes the last one a day late may have bought something again.</summary>
    [Theory]
    [InlineData(7, 0)]
    [InlineData(8, 1)]
    public void Each_day_with_a_purchase_counts_for_a_gift(int days, int next)
    {
        WinUntil(FunctionUnlockMgr.FunctionType.LimitedPack);
        for (var day = 1; day <= days; day++)
        {
            Pass(Day);
            GameEventMgr.Instance.Send(LoginPayDefine.OnIAPBuySuccess, Tables.TbShopDiamonds[1].ShopID);
        }
        // Claims the gifts on the day of the last purchase, before the day changes.
        Assert.All(ShopModuleAccChargeDay.GetConfigList(), static gift => Assert.True(Shop.AccChargePart.ClaimNodeReward(gift.ID)));
        Pass(Day);
        // A new round starts with the purchases beyond the seventh: 7 days leave 0, and 8 days
        // leave 1 with a gift to take.
        Assert.Equal((next, next > 0), (Shop.AccChargePart.GetAccDays(), Shop.AccChargePart.HasReward()));
    }

    [Fact]
    public void A_pack_that_is_paid_for_as_its_time_runs_out_brings_the_next_one_once()
    {
        var packs = Shop.LimitPurcsagePackage;
        // A pack that nothing follows when it runs out, but that has a successor when bought.
        // Without the purchase the list would end here.
        var last = Tables.TbShopLimitedPurchasePackage.DataList.First(static pack => pack.UnPurchaseNext == 0 && pack.PurchaseNext > 0);
        // Follows the chain of unbought packs until this one is offered.
        while (packs.LimitPurchasePacakgeList[0].ID != last.ID)
            LetRunOut();
        // Its time runs out as well, and the payment arrives only afterwards. The successor must
        // still appear, and just once.
        LetRunOut();
        GameEventMgr.Instance.Send(LoginPayDefine.OnIAPBuySuccess, last.ShopID);
        Assert.Equal(last.PurchaseNext, Assert.Single(packs.LimitPurchasePacakgeList).ID);

        void LetRunOut()
        {
            // Goes a minute past the end, so that CheckPackList finds the pack expired.
            Pass(packs.LimitPurchasePacakgeList[0].OverTime - Now + TimeSpan.FromMinutes(1));
            packs.CheckPackList();
        }
    }

    [Fact]
    public void Whatever_is_bought_first_brings_its_gift()
    {
        WinUntil(FunctionUnlockMgr.FunctionType.Shop);
        GameEventMgr.Instance.Send(LoginPayDefine.OnIAPBuySuccess, Tables.TbShopDiamonds[1].ShopID);
        // A pack of diamonds is enough, as the first-purchase gift does not depend on the product.
        Assert.Equal(1, Shop.FirstChargePart.GetReceivableCount());
    }

    [Fact]
    public void Packages_for_beginners_bring_what_was_picked_also_when_their_window_is_closed()
    {
        var shop = Player.ShopModule.FirstChargePart;
        var bag = Player.EquipmentAndBagModule;
        // A copy of the IDs, so that pieces brought by the packages can be told from those owned
        // before.
        var before = bag.EquipmentInfoDic.Keys.ToArray();
        // The game is closed before the store has answered.
        shop.PickIndex = 2;
        Restart(Save());
        (shop, bag) = (Player.ShopModule.FirstChargePart, Player.EquipmentAndBagModule);
        // The payments are announced with no window open, so the pick has to come from the save.
        foreach (var product in new[] { ShopModuleFirstCharge.ProductID_2, ShopModuleFirstCharge.ProductID_4 })
        {
            Assert.True(shop.IsPackageOpen(product));
            GameEventMgr.Instance.Send(LoginPayDefine.OnIAPBuySuccess, product);
        }
        Assert.Equal([3001003], bag.EquipmentInfoDic.Values.Where(piece => !before.Contains(piece.UID)).Select(static piece => piece.ID));
        Assert.True(Player.HeroModule.HasHero(ShopModuleFirstCharge.PackageHero));

        Restart(Save());
        shop = Player.ShopModule.FirstChargePart;
        // The four product IDs follow one another. The second and fourth were bought and must stay
        // closed after a restart.
        Assert.Equal([true, false, true, false], Enumerable.Range(ShopModuleFirstCharge.ProductID_1, 4).Select(shop.IsPackageOpen));
    }
}
