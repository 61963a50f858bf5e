/*
 * Checks that items a player gains, spends or unpacks are counted correctly. The tests call
 * AddProp and CostProp on the fixture's player and compare the outcome with GetPropCount, the
 * events sent, the restarted profile or the equipment module's cache. Start amounts are read
 * first, as a new player may already own something.
 */
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Framework;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Player;

public sealed class PropTests : PlayerFixture
{
    private const int Gold = (int)PropDefine.GoldCoin;
    private const int Key = (int)PropDefine.NormalKey;

    [Theory]
    [InlineData(Gold)]
    [InlineData(Key)]
    public void What_is_granted_can_be_counted_and_spent_but_not_more(int item)
    {
        var had = Player.GetPropCount(item);
        // Takes one entry per event, so the last check also proves that the two refused payments
        // sent nothing. With 3 at the start it must hold (item, 8, 5) and (item, 0, -8).
        var news = new List<(int, int, int)>();
        GameEventMgr.Instance.AddEventListener<int, int, int>(LobbyEventDefine.PropChange, (id, count, change) => news.Add((id, count, change)));
        Player.AddProp(item, 5);
        Assert.False(Player.CostProp(item, had + 6));
        Assert.False(Player.CostProp(item, -1));
        Assert.True(Player.CostProp(item, had + 5));
        Assert.Equal((0, false, true), (Player.GetPropCount(item), Player.EnoughProp(item, 1), Player.EnoughProp(item, 0)));
        Assert.Equal([(item, had + 5, 5), (item, 0, -had - 5)], news);
    }

    [Fact]
    public void A_price_of_several_items_is_paid_whole_or_not_at_all()
    {
        var (gold, keys) = (Player.GetPropCount(Gold), Player.GetPropCount(Key));
        // Key is listed twice, so the price has to be added up per item: with 4 keys, the entries
        // 4 and 1 are affordable one by one, yet together they ask for 5.
        Assert.False(Player.CostProp([new PropInfo(Gold, 10), new PropInfo(Key, keys), new PropInfo(Key, 1)]));
        Assert.Equal((gold, keys), (Player.GetPropCount(Gold), Player.GetPropCount(Key)));
        Assert.True(Player.CostProp([new PropInfo(Gold, 10), new PropInfo(Key, keys)]));
        Assert.Equal((gold - 10, 0), (Player.GetPropCount(Gold), Player.GetPropCount(Key)));
    }

    [Fact]
    public void A_rich_player_notices_a_single_coin()
    {
        // At this size a 32-bit float moves in steps of 128, so a count kept that way would lose
        // the single coin.
        Player.AddProp(Gold, 2_000_000_000);
        Player.CostProp(Gold, 1);
        Restart(Save());
        Assert.Equal(Tables.TbNewPlayer.DataList[0].FreeProp[0].Count + 1_999_999_999, Profile.GoldCoin.Value);
    }

    [Fact]
    public void Patrol_hours_pay_in_gold()
    {
        var gold = Player.GetPropCount(Gold);
        Player.AddProp(PropDefine.PatrolGold, 2);
        Assert.Equal(gold + 2 * Tables.TbPatrolRevenue[1].GoldCoin, Player.GetPropCount(Gold));
    }

    [Fact]
    public void A_reward_window_sees_only_what_came_in_for_its_reason()
    {
        var bag = Player.EquipmentAndBagModule;
        // Granted before the reason is set, so this key must stay out of the cache.
        Player.AddProp(Key, 1);
        bag.curReason = ChangeReason.DrawCard;
        Player.AddProp([new PropInfo(Key, 2), new PropInfo(Gold, 3)], ChangeReason.DrawCard);
        Player.CostProp(Gold, 1);
        Assert.Equal(new() { [Key] = 2, [Gold] = 3 }, bag.GetCachePropInfoDic());
        bag.ClearCacheInfo();
        Assert.Equal(ChangeReason.Normal, bag.curReason);
        // The reason is set again so that the empty result is due to the clearing and not to a
        // different reason.
        bag.curReason = ChangeReason.DrawCard;
        Assert.Empty(bag.GetCachePropInfoDic());
    }

    [Fact]
    public void Packs_are_opened_and_equal_items_shown_together_but_each_piece_of_equipment_by_itself()
    {
        const int Blade = 3999001;
        const int Pack = 3999002;
        AddRow(nameof(Tables.TbExternalPropItem), $"{{ \"ID\": {Blade}, \"PropType\": {(int)PropType.Equipment} }}", like: Key);
        AddRow(nameof(Tables.TbExternalRandomProp), $$"""
            { "ID": {{Pack}}, "PropWeight": [
                { "WeightID": 0, "PropID": {{Gold}}, "Quality": 0, "Weight": 9, "Job": {{(int)Job.ARCHER}} },
                { "WeightID": 0, "PropID": {{Key}}, "Quality": 0, "Weight": 1, "Job": {{(int)Job.SWORDSMAN}} }] }
            """);
        // The five packs give five keys although gold has the greater weight, because the gold
        // entry is for another job. With the 2 loose keys that makes 7.
        Assert.Equal(
            [new(Blade, 1), new(Blade, 1), new(Key, 7), new(Gold, 1)],
            Player.UnPackPropInfo([new(Key, 2), new(Blade, 1), new(Gold, 1), new(Blade, 1), new(Pack, 5)]));
    }
}
