/*
 * Checks the challenge modes by handing finished battles straight to their modules and reading
 * back layers, ranks, floors and chests, with no battle being played. Result builds the least a
 * module needs: the mode, the index and whether it was won. The towers, the daily challenge and
 * its shop also depend on time, so their tests move the clock with Pass, Jump or Restart. Rewards
 * are claimed twice in many places, because a second claim has to be refused.
 */
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Game.Flow;
using Vexa.Game.Online;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Player;

public sealed class ChallengeTests : PlayerFixture
{
    private static EndlessChallengeModule Tower => Player.EndlessChallengeModule;

    private static DaliyChallengeModule Daily => Player.DaliyChallengeModule;

    private static SettleInfo Result(WarType war, int index, bool pass) => new() { EchoInfo = new EchoInfo { Type = war, Index = index }, Pass = pass };

    [Fact]
    public void A_tower_is_climbed_by_victories_until_the_week_ends()
    {
        // Battle 3 is lost, so ten of the eleven are won and the tower climbs from layer 1 to 11.
        // Tower 7 was not played and stays at 1.
        for (var battle = 0; battle < 11; battle++)
            Tower.Record(Result(WarType.EndLess, 1, pass: battle != 3));
        Assert.Equal((11, 1, 10), (Tower.EndlessPassLayer(1), Tower.EndlessPassLayer(7), Tower.GetWaitingChest(1)));
        // There is no chest at layer 5, and the one at 10 pays only the first time.
        Assert.Equal([false, true, false], new[] { Tower.SetRewarded(1, 5), Tower.SetRewarded(1, 10), Tower.SetRewarded(1, 10) });
        Assert.Equal(0, Tower.GetWaitingChest(1));
        var save = Save();
        Restart(save);
        Assert.Equal((11, 10), (Tower.EndlessPassLayer(1), Tower.GetRewarded(1)));
        Restart(save, TimeSpan.FromDays(7));
        Assert.Equal((1, 0), (Tower.EndlessPassLayer(1), Tower.GetRewarded(1)));
        // The same end of the week as above, but during play. No letter comes, as a single layer
        // leaves no chest behind.
        Tower.AddLayer(1);
        Pass(TimeSpan.FromDays(7));
        Assert.Equal(1, Tower.EndlessPassLayer(1));
        Assert.Empty(MailMgr.GetLocalMails());
    }

    [Fact]
    public void A_victory_in_the_first_moment_of_a_week_keeps_no_tower_as_it_was()
    {
        Tower.AddLayer(1);
        Jump(TimeSpan.FromDays(7));
        // The victory comes right after the jump, before Play lets the game run on. In the end
        // neither the old layer nor this one may remain.
        Tower.AddLayer(1);
        Play(1.1);
        Assert.Equal(1, Tower.EndlessPassLayer(1));
    }

    [Fact]
    public void A_chest_that_was_left_in_a_tower_comes_by_letter_after_the_week()
    {
        // A tower starts at layer 1, so one step fewer than LayersAChest reaches the chest, which
        // is then left unclaimed.
        for (var layer = 1; layer < EndlessChallengeModule.LayersAChest; layer++)
            Tower.AddLayer(1);
        Pass(TimeSpan.FromDays(7));
        var chest = EndlessChallengeModule.GetCfgBylayer(1, EndlessChallengeModule.LayersAChest)!.ExpandRewards;
        Assert.Equal(chest.Select(static gift => gift.PropID), Assert.Single(MailMgr.GetLocalMails()).RewardProp.Select(static gift => (int)gift.PropID));
    }

    [Fact]
    public void Who_earns_a_title_in_a_tower_and_comes_home_after_the_week_has_it()
    {
        var title = Tables.TbTitleCfg.DataList.First(static row => row.UnlockLimit[0].Type == RoadLimitType.ENDLESS);
        while (Tower.EndlessPassLayer(1) < title.UnlockLimit[0].Param)
            Tower.Record(Result(WarType.EndLess, 1, pass: true));
        // The title has to be granted even though the layer that earned it is reset by the time
        // the game starts again.
        Restart(Save(), TimeSpan.FromDays(7));
        Assert.True(Player.TitleModule.CheckHaveUnock(title.ID));
    }

    [Theory]
    [InlineData(0, false, 0)]
    [InlineData(5, false, 2)]
    [InlineData(8, true, 4)]
    public void A_daily_challenge_pays_by_waves_and_chests(int waves, bool pass, int chests)
    {
        var row = Tables.TbDailyChallenge[1];
        var rewards = DaliyChallengeModule.GetDaliyChallengeReward(1, waves, pass, out var reached);
        // Points are paid for each wave, even in a lost run, while diamonds come only from the
        // chests reached: 5 waves give 2 chests, and 8 waves with a win give 4.
        Assert.Equal((chests, waves * Count(row.FixedReward, PropDefine.ChallengePoin)), (reached, Paid(PropDefine.ChallengePoin)));
        Assert.Equal(row.ChallengeRewards.Take(chests).Sum(static chest => Count(chest, PropDefine.Diamonds)), Paid(PropDefine.Diamonds));

        int Paid(PropDefine item) => rewards.Find(reward => reward.PropID == (int)item).PropCount;
        static int Count(PropInfo[] props, PropDefine item) => props.Where(prop => prop.PropID == (int)item).Sum(static prop => prop.Count);
    }

    [Fact]
    public void A_daily_challenge_rests_for_hours_and_its_shop_until_tomorrow()
    {
        Assert.True(Daily.EnableChallenge());
        Daily.Record(Result(WarType.DayChallenge, 1, pass: true));
        Assert.Equal([true, false, false], new[] { Daily.Get(1), Daily.Get(1), Daily.HasItem(1) });
        Assert.False(Daily.EnableChallenge());
        Restart(Save(), TimeSpan.FromHours(19));
        Assert.False(Daily.EnableChallenge());
        // 19 + 6 = 25 hours after the battle both the challenge and the shop are open again, while
        // after 19 hours the challenge was still resting.
        Pass(TimeSpan.FromHours(6));
        var news = 0;
        Daily.Changed.Add(() => news++);
        // Listeners must hear of the change once, although Refresh is called and the game then
        // runs on as well.
        Daily.Refresh();
        Play(0.1);
        Assert.Equal((true, true, 1), (Daily.EnableChallenge(), Daily.HasItem(1), news));
    }

    [Fact]
    public void A_harder_day_opens_with_a_victory_or_at_the_end_of_an_area()
    {
        Daily.Record(Result(WarType.DayChallenge, 1, pass: false));
        Assert.Equal(1, Daily.GetUnLockRank());
        Daily.Record(Result(WarType.DayChallenge, 1, pass: true));
        Assert.Equal(2, Daily.GetUnLockRank());
        // The second way to a harder day: passing chapter 120 opens rank 3 without a victory in
        // rank 2.
        while (Player.PlayerModule.GetRealUnLockChapter() <= 120)
            Player.PlayerModule.PassChapter();
        Assert.Equal(3, Daily.GetUnLockRank());
        Daily.Record(Result(WarType.DayChallenge, 5, pass: true));
        Assert.Equal(5, Daily.GetUnLockRank());
    }

    [Fact]
    public void The_treasure_ladder_begins_again_after_its_last_step()
    {
        var rows = Tables.TbEndlessTreasure.DataList;
        var treasure = Player.EndlessTreasureModule;
        foreach (var step in rows)
        {
            treasure.GetRewards(step.ID);
            // A second tap on the same chest.
            treasure.GetRewards(step.ID);
        }
        // After a full round the ladder shows its first steps again. The rows are joined twice so
        // that six can be taken even from a shorter table.
        Assert.Equal(rows.Concat(rows).Take(6), treasure.ShowRewards(6));
        Assert.Equal(rows[0].ShopID < 1, treasure.HasFreeReward());
    }

    [Fact]
    public void Ranks_of_a_chapter_are_won_in_turn_and_each_has_a_chest()
    {
        WinChapter();
        var challenges = Player.ChallengeModule;
        // Dif3 comes too early and is ignored, and the repeated Dif1 does not lower the rank,
        // which leaves 2. These results share their mode with the defended floors, whose count
        // must stay at 0.
        foreach (var rank in (BattleDiff[])[BattleDiff.Dif1, BattleDiff.Dif3, BattleDiff.Dif2, BattleDiff.Dif1])
            challenges.Record(new SettleInfo { EchoInfo = new EchoInfo { Type = WarType.Challenge, Index = 1, Dif = rank, MapID = Tables.TbChapterMain[1].MapID }, Pass = true });
        Assert.Equal((2, 0), (challenges.GetChapterInfoList()[0].CurRank, challenges.GetDefenceChallengeCurrentFloor()));
        Assert.Equal([true, false, true], new[] { challenges.GetChapterReward(1, 0), challenges.GetChapterReward(1, 0), challenges.IsHaveReward() });
    }

    [Fact]
    public void Defended_floors_lead_on_to_the_last_one()
    {
        var last = ChallengeModule.DefenceRow.MaxFloor;
        Player.ChallengeModule.Record(Result(WarType.Challenge, 0, pass: false));
        Assert.Equal(0, Player.ChallengeModule.GetDefenceChallengeCurrentFloor());
        // The last floor is won as well, and the current floor must stay there instead of moving
        // past the end.
        for (var floor = 0; floor <= last; floor++)
            Player.ChallengeModule.Record(Result(WarType.Challenge, floor, pass: true));
        Assert.Equal(last, Player.ChallengeModule.GetDefenceChallengeCurrentFloor());
        Assert.NotEmpty(Player.ChallengeModule.GetDefenceChallengeReward(isPass: true));
    }
}
