/*
 * Covers what time gives to a player in the shop: patrol income, fast patrols, bought energy and
 * monthly cards. The tests move the clock with Pass while the game runs, or with Restart while it
 * is off, and compare the player's items with amounts worked out from the tables. Cards tie these
 * together, since they raise both the patrol income and the energy limit. Midnight matters
 * throughout, as daily limits start again and cards end there.
 */
using GameConfig.Enum;
using Vexa.Framework;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Card = Vexa.Game.Player.MonthlyCardModule.MonthlyCardType;

namespace Vexa.Game.Tests.Player;

public sealed class PatrolTests : PlayerFixture
{
    private const int Gold = (int)PropDefine.GoldCoin;
    private const int Diamonds = (int)PropDefine.Diamonds;

    private static readonly TimeSpan Minute = TimeSpan.FromMinutes(1);

    private static ShopModuleRewardGet Patrol => Player.ShopModule.RewardGetPart;

    private static GameConfig.Patrol.Revenue Income => Tables.TbPatrolRevenue[1];

    [Theory]
    [InlineData(0)]
    [InlineData(59)]
    [InlineData(119)]
    [InlineData(5000)]
    public void A_patrol_gathers_gold_by_the_minute_and_finds_things_by_the_hour_until_it_is_full(int away)
    {
        // Past PatrolMaxTime nothing more is gathered, so the expected time is cut there.
        var minutes = Math.Min(away, PlayerModule.GetOthersCfg().PatrolMaxTime);
        Restart(Save(), away * Minute);
        var find = Income.Rewards[0][0];
        var (gold, finds) = (Player.GetPropCount(Gold), Player.GetPropCount(find.PropID));
        Patrol.GetPatrolReward();
        // Gold counts minutes, finds count full hours. 59 minutes bring 59/60 of the hourly gold
        // and no find; 119 bring 119/60 of it and one hour's finds. Afterwards the sack must be
        // empty.
        Assert.Equal((Income.GoldCoin * minutes / 60, minutes / 60 * find.Count), (Player.GetPropCount(Gold) - gold, Player.GetPropCount(find.PropID) - finds));
        Assert.Empty(Patrol.CalPatrolReward());
    }

    [Fact]
    public void A_card_that_ends_takes_nothing_out_of_the_sack()
    {
        // Goes to eight in the morning of the next day, so that the hours below fall on known
        // sides of midnight.
        Pass(Now.Date.AddHours(32) - Now);
        // With 0 days the card ends at the coming midnight.
        Player.MonthlyCardModule.ActionCard(Card.Height, 0);
        Patrol.GetPatrolReward();
        Pass(TimeSpan.FromHours(15));
        var found = Patrol.CalPatrolReward();
        // The first count is at 23:00, this one at 01:00, after the card has ended. The contents
        // are the same because the sack was already full, and the lost bonus must not shrink them.
        // The next 15 hours run without the card and bring less gold.
        Pass(TimeSpan.FromHours(2));
        Assert.Equal(found, Patrol.CalPatrolReward());
        Patrol.GetPatrolReward();
        Pass(TimeSpan.FromHours(15));
        Assert.True(Patrol.CalPatrolReward()[Gold] < found[Gold]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_energy_that_a_card_brings_on_its_last_day_is_there_the_next_morning(bool isAway)
    {
        Pass(Now.Date.AddHours(32) - Now);
        Player.MonthlyCardModule.ActionCard(Card.Norm, 0);
        // Read while the card still raises the limit. By the next morning EnegryReplyMax has
        // fallen, and the check below compares the two.
        var most = PlayerModule.EnegryReplyMax;
        if (isAway)
            Restart(Save(), TimeSpan.FromDays(1));
        // Someone who stays sees 24 separate hours go by, someone away sees one leap. Both must
        // end with the same energy.
        for (var hour = 0; !isAway && hour < 24; hour++)
            Pass(TimeSpan.FromHours(1));
        Assert.Equal((most, true), (Player.GetPropCount((int)PropDefine.Enegry), most > PlayerModule.EnegryReplyMax));
        // The 5 points do not come back, because what is left is still not below the ordinary
        // limit.
        Player.CostProp((int)PropDefine.Enegry, 5);
        Restart(Save(), TimeSpan.FromDays(1));
        Assert.Equal(most - 5, Player.GetPropCount((int)PropDefine.Enegry));
    }

    [Fact]
    public void Fast_patrols_cost_more_each_time_until_midnight()
    {
        var prices = new List<int>();
        var limit = PlayerModule.GetOthersCfg().PatrolDailyFastEnegryTimes;
        // Each price is noted before the purchase that raises it. The loop ends when the daily
        // purchases are used up, so the player must be able to pay for all of them.
        for (; Patrol.GetPatrolFastViewInfo().EnegryLeftTimes > 0; Patrol.FastPatrolByProp())
            prices.Add(Patrol.FastPatrolPrice);
        Assert.Equal(PlayerModule.GetOthersCfg().PatrolFastPropCount.Take(limit), prices);
        Patrol.GetPatrolFastByAD();
        Assert.Equal(0, Patrol.GetPatrolFastViewInfo().ADLeftTimes);
        Pass(TimeSpan.FromDays(1));
        Patrol.GetPatrolFastByAD();
        Assert.Equal((prices[0], limit, 0), (Patrol.FastPatrolPrice, Patrol.GetPatrolFastViewInfo().EnegryLeftTimes, Patrol.GetPatrolFastViewInfo().ADLeftTimes));
        // The paid patrols of the first day and one ad patrol on each of the two days.
        Assert.Equal(limit + 2, Player.DataFieldModule.GetDataField(DataFieldName.AllFastPatrol));
    }

    [Fact]
    public void Energy_can_be_bought_as_often_as_the_day_allows_and_the_purse_holds()
    {
        Player.CostProp(Diamonds, Player.GetPropCount(Diamonds));
        Assert.False(Patrol.BuyEngryByDiamonds());
        Player.AddProp(Diamonds, 10_000);
        var constants = PlayerModule.GetOthersCfg();
        var energy = Player.GetPropCount((int)PropDefine.Enegry);
        // A day passes after each round, which makes the purchases available again. The expected
        // energy holds purchases alone, so the player must not be below the limit while the days
        // go by.
        for (var day = 0; day < 2; day++, Pass(TimeSpan.FromDays(1)))
        {
            for (var purchase = 0; purchase < constants.EnegryDailyBuyTimes; purchase++)
                Assert.True(Patrol.BuyEngryByDiamonds());
            Assert.False(Patrol.BuyEngryByDiamonds());
        }
        Assert.Equal(10_000 - 2 * constants.EnegryBuyPrice.Sum(), Player.GetPropCount(Diamonds));
        Assert.Equal(energy + 2 * constants.EnegryDailyBuyTimes * constants.EnegryBuyReplyCount, Player.GetPropCount((int)PropDefine.Enegry));
    }

    [Fact]
    public void A_card_lasts_thirty_days_and_pays_once_a_day()
    {
        var cards = Player.MonthlyCardModule;
        Assert.False(cards.ClaimTodayReward(Card.Norm));
        cards.ActionCard(Card.Norm, MonthlyCardModule.BoughtDays);
        var claims = 0;
        // Forty days are more than the card lasts, so the claims stop by themselves at 30.
        for (var day = 0; day < 40; day++)
        {
            claims += cards.ClaimTodayReward(Card.Norm) ? 1 : 0;
            Assert.False(cards.ClaimTodayReward(Card.Norm));
            if (day == 20)
                Assert.Equal(MonthlyCardModule.MonthlyCardState.Claimed, cards.GetMonthlyCardState(Card.Norm));
            // Today's reward was claimed just above, as on day 20, but near the end Renew takes
            // the place of Claimed.
            if (day == 26)
                Assert.Equal(MonthlyCardModule.MonthlyCardState.Renew, cards.GetMonthlyCardState(Card.Norm));
            Pass(TimeSpan.FromDays(1));
        }
        Assert.Equal((30, MonthlyCardModule.MonthlyCardState.UnBuy, 0f), (claims, cards.GetMonthlyCardState(Card.Norm), cards.GetPatrolAddtionReward(Now)));
    }

    [Fact]
    public void Cards_bought_again_add_up_and_the_third_one_stays_for_good()
    {
        // A purchase reported by the store event must count like a direct ActionCard. Two Norm
        // cards add up to 58 remaining days, while Pro reports 1000 however often it is bought.
        GameEventMgr.Instance.Send(LoginPayDefine.OnIAPBuySuccess, MonthlyCardModule.GetCfg(Card.Norm).ShopID);
        Player.MonthlyCardModule.ActionCard(Card.Norm, MonthlyCardModule.BoughtDays);
        Player.MonthlyCardModule.ActionCard(Card.Pro, MonthlyCardModule.BoughtDays);
        Player.MonthlyCardModule.ActionCard(Card.Pro, MonthlyCardModule.BoughtDays);
        Restart(Save());
        var cards = Player.MonthlyCardModule;
        Assert.Equal((58, 1000, true, true), (cards.GetRemainingDays(Card.Norm), cards.GetRemainingDays(Card.Pro), cards.CheckPrivilege(Privilege.RemoveInnerAds), cards.IsProCard()));
        // The limit grows by the bonus of the Norm card; Pro adds nothing to it here.
        Assert.Equal(PlayerModule.GetOthersCfg().EnegryReplyMax + MonthlyCardModule.GetCfg(Card.Norm).AddtionStength, PlayerModule.EnegryReplyMax);
    }
}
