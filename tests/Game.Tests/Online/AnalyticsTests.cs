/*
 * Pins down what analytics reports hold, how lists are written into them and when a running level
 * counts as a milestone. The first test sets the Tracked callback, which fills heard, then changes
 * gold, settles a battle and reads the reports back. The others call the helpers directly.
 */
using Vexa.Game.Flow;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Game.Tests.Player;

namespace Vexa.Game.Tests.Online;

public sealed class AnalyticsTests : PlayerFixture
{
    private readonly List<(string Name, IReadOnlyDictionary<TAPropertyName, object> Report)> heard = [];

    [Fact]
    public void A_report_says_what_has_happened_and_to_whom()
    {
        TAMgr.Instance.Tracked = (name, report) => heard.Add((name, report));
        var gold = Player.GetPropCount((int)PropDefine.GoldCoin);
        Player.AddProp((int)PropDefine.GoldCoin, 50, reason: ChangeReason.Mail);
        // One coin more than the gold + 50 held, so the payment is refused; the list below then
        // shows that a refusal is not reported.
        Assert.False(Player.CostProp((int)PropDefine.GoldCoin, gold + 51, ChangeReason.ShopCost));
        Assert.True(Player.CostProp((int)PropDefine.GoldCoin, 20, ChangeReason.ShopCost));
        Assert.Equal([("Mail", 50, gold + 50), ("ShopCost", -20, gold + 30)], heard.Select(static entry =>
            ((string)entry.Report[TAPropertyName.reason], (int)entry.Report[TAPropertyName.change_num], (int)entry.Report[TAPropertyName.change_after])));
        // The boxed values are compared, type included, so tmp_gold has to be a double: gold + 30
        // as an int would fail.
        Assert.Equal((gold + 30.0, Profile.PlayerName), (heard[^1].Report[TAPropertyName.tmp_gold], heard[^1].Report[TAPropertyName.nick_name]));

        AttributeBridgeManager.Instance.OnSettleEcho(new SettleInfo
        {
            EchoInfo = new EchoInfo { Type = WarType.DayChallenge, Index = 1 }, Wave = 4, MonsterKills = 90, TaData = new TAData { DeadNum = 2, DeadTime = [3, 4] },
        });
        var (name, battle) = heard[^1];
        Assert.Equal(("daliy_challenge_settlement", 3, 90, 2), (name, battle[TAPropertyName.result], battle[TAPropertyName.foe_num], battle[TAPropertyName.dead_num]));
    }

    [Fact]
    public void Lists_in_reports_have_texts()
    {
        Assert.Equal("item_id:2001001,item_count:5,item_quality:0", TAHelper.GetItemInfoStringBuilder(new Dictionary<int, int> { [2001001] = 5 }));
        Assert.Equal("id:1001,level:3,star:2", $"{new TAStructDefine.HeroInfo(3, 2, 1001)}");
        Assert.Equal("", TAHelper.GetItemInfoStringBuilder(null));
    }

    /// <summary>
    /// Rank 0 belongs to 300 seconds with some leeway: 298 and 302 count, while 297.9 and 303 do
    /// not and give -1.
    /// </summary>
    [Theory]
    [InlineData(0, -1)]
    [InlineData(297.9f, -1)]
    [InlineData(298, 0)]
    [InlineData(302, 0)]
    [InlineData(303, -1)]
    [InlineData(600.5f, 1)]
    [InlineData(902, 2)]
    public void A_level_reaches_a_milestone_after_five_ten_and_fifteen_minutes(float seconds, int rank) =>
        Assert.Equal(rank, AdjustManager.GetChapterEventRankByTime(seconds));
}
