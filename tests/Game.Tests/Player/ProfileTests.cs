/*
 * Covers the player's own values: level and experience, energy that refills with time, and the
 * chests of the chapters. Several tests depend on the clock, which runs in 1970 here, so they can
 * rewrite a saved year to 1999 and make it look as if the clock had been put back. Points turns a
 * number of energy points into the time they need, and Most is the limit without cards.
 */
using GameConfig.Enum;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Online;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Player;

public sealed class ProfileTests : PlayerFixture
{
    private static int Most => PlayerModule.GetOthersCfg().EnegryReplyMax;

    private static TimeSpan Points(double count) => TimeSpan.FromSeconds(count * PlayerModule.GetOthersCfg().EnegryReplyTime);

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(1, 2, 1)]
    public void A_level_needs_more_than_its_experience_and_the_rest_counts_on(int more, int level, int left)
    {
        var ups = 0;
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.PlayLvUpEvent, () => ups++);
        var need = (int)Tables.TbPlayerUpgrade[1].Exp;
        Player.AddProp(PropDefine.Exp, need + more);
        // Exactly the needed experience leaves level 1 with all of it kept. One point more gives
        // level 2, one event, two talent points and 1 experience left over.
        Assert.Equal((level, level - 1, 2 * (level - 1)), (Profile.Level.Value, ups, Profile.TalentPoint.Value));
        Assert.Equal(level == 1 ? need : left, Profile.Exp.Value);
        // What a level brings is not part of the next reward.
        Assert.Equal([(int)PropDefine.Exp], Player.EquipmentAndBagModule.GetCachePropInfoDic().Keys);
    }

    [Fact]
    public void Energy_comes_back_up_to_its_limit_here_and_while_away()
    {
        Profile.Enegry.SetValue(Most);
        // Time spent at the limit is not saved up: after 10 points are spent, 2.5 intervals give 2
        // points, not more.
        Pass(Points(3));
        Assert.Equal(Most, Profile.Enegry.Value);
        Assert.True(Player.CostProp((int)PropDefine.Enegry, 10));
        Pass(Points(2.5));
        Assert.Equal(Most - 8, Profile.Enegry.Value);
        // The half interval from before counts on: 0.5 and 1.6 make 2.1, so two points come.
        // Without it there would be one, and the result would be Most - 7.
        Restart(Save(), Points(1.6));
        Assert.Equal(Most - 6, Profile.Enegry.Value);
        Restart(Save(), Points(100));
        Assert.Equal(Most, Profile.Enegry.Value);
        // Energy above the limit is allowed. It does not grow with time, and it is not cut down
        // either.
        Player.AddProp(PropDefine.Enegry, 20);
        Restart(Save(), Points(100));
        Assert.Equal(Most + 20, Profile.Enegry.Value);
    }

    [Fact]
    public void A_clock_that_was_put_back_takes_no_energy()
    {
        Player.CostProp((int)PropDefine.Enegry, 10);
        var left = Profile.Enegry.Value;
        var save = Save();
        // The last refill now lies far in the future. It must neither take energy away nor hold
        // back the next point until 1999, so one interval after the restart brings one point.
        save["ModuleData_PlayerModule"] = save["ModuleData_PlayerModule"].Replace("\"LastReplyEnegryTime\":\"1970", "\"LastReplyEnegryTime\":\"1999");
        Restart(save);
        Assert.Equal(left, Profile.Enegry.Value);
        Pass(Points(1));
        Assert.Equal(left + 1, Profile.Enegry.Value);
    }

    [Fact]
    public void After_a_clock_was_put_back_days_go_on_as_usual()
    {
        const int FirstDays = 4;
        // The seven days and the first purchase are started before saving, so that their dates are
        // in the save and get moved too.
        WinUntil(FunctionUnlockMgr.FunctionType.SevenTask);
        DataMgr.Instance.AddUnlockFun(FunctionUnlockMgr.FunctionType.FirstCharge);
        GameEventMgr.Instance.Send(LoginPayDefine.OnIAPBuySuccess, ShopModuleFirstCharge.ProductID_1);
        var save = Save().ToDictionary(static record => record.Key, static record => record.Value.Replace("\"1970-", "\"1999-"));
        Restart(save);
        // Read after the restart, so that just the day that passes next is measured.
        var days = Player.DataFieldModule.GetDataField(DataFieldName.LoginDay);
        Pass(TimeSpan.FromDays(1));
        Assert.Equal(days + 1, Player.DataFieldModule.GetDataField(DataFieldName.LoginDay));
        var shop = Player.ShopModule;
        Assert.NotEmpty(shop.RewardGetPart.CalPatrolReward());
        Assert.True(shop.DrawCardPart.ADGetLowBoxAvailable());
        Assert.NotEqual(0, shop.FirstChargePart.GetReceivableCount());
        Assert.True(shop.DailyPart.GetDailyInfoByID(1).FreeGet);
        Assert.True(Player.DaliyChallengeModule.EnableChallenge());
        Assert.True(Player.TaskModule.GetGroupDetailById(FirstDays)!.TaskGroupOpen());
    }

    [Fact]
    public void Chests_come_with_survived_time_and_all_three_with_a_win()
    {
        var times = Tables.TbChapterMain[1].TimeArr;
        // Surviving until the second time in the table earns two of the three chests.
        Player.AreaChapterModule.Record(new SettleInfo { EchoInfo = new EchoInfo { Type = WarType.AreaChapter, Index = 1 }, SurvivalTime = times[1] });
        Assert.Equal(2, Profile.IsHaveChapterChest());
        Profile.CollectReward();
        // One chest was taken, and a win gives all three even after a mere 10 seconds. That leaves
        // 2, with the next at rank 1.
        Profile.OnSurvival(10, pass: true);
        Assert.Equal((2, 1), (Profile.IsHaveChapterChest(), Profile.GetRewardRank()));
        var keys = Player.GetPropCount((int)PropDefine.NormalKey);
        Restart(Save());
        Profile.CollectAllReward();
        // The second call finds nothing, so the key is paid once. Collecting has moved on to
        // chapter 2, rank 0.
        Profile.CollectAllReward();
        Assert.Equal((0, 2, 0), (Profile.IsHaveChapterChest(), Profile.GetRewardChapter(), Profile.GetRewardRank()));
        Assert.Equal(keys + 1, Player.GetPropCount((int)PropDefine.NormalKey));
    }

    [Fact]
    public void Chests_end_with_the_last_chapter()
    {
        // Five wins beyond the last chapter must add no chests: the count stays at three for each
        // chapter.
        for (var chapter = 0; chapter < PlayerModule.GetAllChapterCount() + 5; chapter++)
            Profile.PassChapter();
        Assert.Equal(3 * PlayerModule.GetAllChapterCount(), Profile.IsHaveChapterChest());
        var gains = new List<int>();
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.PropChange, (item, _, _) => gains.Add(item));
        Profile.CollectAllReward();
        // Every item may be reported once, so the rewards of all chests have to be summed up
        // before they are paid out.
        Assert.Equal(gains.Distinct(), gains);
        Assert.Equal(0, Profile.IsHaveChapterChest());
    }
}
