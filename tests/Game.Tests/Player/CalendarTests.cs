/*
 * Checks everything that depends on the date by moving the game's clock and looking at what can
 * still be claimed. Pass and Play let time go by while the game runs, whereas Restart loads a
 * save, optionally at a shifted time, which may also lie in the past. The typical path is to earn
 * something, claim it, move the clock or restart, and claim again to see that it is refused or
 * open anew. Modules are fetched from Player again after a restart, because a reference from
 * before would show the old state. StartSeason begins with an empty save, so it has to come before
 * anything a test wants to keep.
 */
using Common;
using GameConfig.Enum;
using Vexa.Framework;
using Vexa.Game.Lobby;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Fund = Vexa.Game.Player.GrowthFundViewModule.GrowthFundType;
using Grade = Vexa.Game.Player.GrowthFundViewModule.Grade;

namespace Vexa.Game.Tests.Player;

/// <summary>What comes with the days: the calendar, the seasons, the funds and the tasks.</summary>
public sealed class CalendarTests : PlayerFixture
{
    private static readonly TimeSpan Day = TimeSpan.FromDays(1);

    /// <summary>A task of the first seven days.</summary>
    private const int KillMany = 402;

    private static MainSignInModule Calendar => Player.MainSignInModule;

    /// <summary>
    /// The group can be missing until enough chapters are won, so BeginFirstDays has to run before
    /// this is used.
    /// </summary>
    private static TaskGroupDetail FirstDays => Player.TaskModule.GetGroupDetailById(4)!;

    private static bool IsNewcomer => FunctionUnlockMgr.Instance.IsAction(FunctionUnlockMgr.FunctionType.RecruitsReport);

    [Fact]
    public void One_day_is_collected_a_day_and_missed_days_cost_nothing()
    {
        Open(FunctionUnlockMgr.FunctionType.Sign);
        // The calls run from left to right: day 2 is refused while day 1 is open, day 1 is paid,
        // and day 2 is refused again because it is still the same day.
        Assert.Equal([false, true, false], new[] { Calendar.TryGetReward(2), Calendar.TryGetReward(1), Calendar.TryGetReward(2) });
        Restart(Save());
        Assert.False(Calendar.TryGetReward(2));
        // Five days later the next one to collect is day 2 and not day 6, since the calendar
        // counts what was collected and not what went by.
        Restart(Save(), 5 * Day);
        Assert.True(Calendar.TryGetReward(2));
    }

    [Fact]
    public void After_thirty_days_the_calendar_begins_anew_with_all_its_chests()
    {
        Open(FunctionUnlockMgr.FunctionType.Sign);
        // The clock moves on after each round, so every day is collected on a date of its own. On
        // day 30 the restart comes before that step, to show that a full calendar survives being
        // saved.
        for (var day = 1; day <= 30; day++, Pass(Day))
        {
            Assert.True(Calendar.TryGetReward(day));
            Assert.Equal(day % 5 == 0, Calendar.CanTakeBigReward(day));
            if (day == 30)
                Restart(Save());
        }
        // The thirty days are over by now, yet the six chests of that round can still be opened,
        // each of them once, before day 1 is collected again.
        for (var chest = 5; chest <= 30; chest += 5)
            Assert.Equal((true, false), (Calendar.CostBigRewardDayListCount(chest), Calendar.CostBigRewardDayListCount(chest)));
        Assert.Equal(1, Calendar.GetCanClaimDay());
        Assert.True(Calendar.TryGetReward(1));
    }

    [Fact]
    public void Chests_of_the_calendar_pay_once()
    {
        Open(FunctionUnlockMgr.FunctionType.Sign);
        for (var day = 1; day <= 5; day++, Pass(Day))
            Calendar.TryGetReward(day);
        // Five days are collected, so chest 5 pays once. Day 4 has no chest and the chest of day
        // 10 is not reached.
        Assert.Equal([true, false, false, false], new[]
        {
            Calendar.CostBigRewardDayListCount(5), Calendar.CostBigRewardDayListCount(5), Calendar.CostBigRewardDayListCount(4), Calendar.CostBigRewardDayListCount(10),
        });
    }

    [Fact]
    public void A_fund_pays_each_line_once_when_it_is_bought_and_reached()
    {
        var funds = Player.GrowthFundViewModule;
        var step = GrowthFundViewModule.GetCfgList(Fund.Growth)[0];
        // Stops one chapter short of the level that the line asks for, so the claim below is
        // refused and a single further chapter opens it.
        for (var chapter = 1; chapter < step.Lv; chapter++)
            Profile.PassChapter();
        Assert.False(funds.ClaimReward(step.ID, Grade.Free));
        Profile.PassChapter();
        Assert.Equal([true, false, false], new[] { funds.ClaimReward(step.ID, Grade.Free), funds.ClaimReward(step.ID, Grade.Free), funds.ClaimReward(step.ID, Grade.Medium) });
        // Stands for a finished purchase of the Medium grade. That line can then be claimed once
        // even after a restart, while Primary, which was not bought, stays closed.
        GameEventMgr.Instance.Send(LoginPayDefine.OnIAPBuySuccess, GrowthFundViewModule.GetShopId(Fund.Growth, Grade.Medium));
        Restart(Save());
        funds = Player.GrowthFundViewModule;
        Assert.Equal([true, false, false], new[] { funds.ClaimReward(step.ID, Grade.Medium), funds.ClaimReward(step.ID, Grade.Medium), funds.ClaimReward(step.ID, Grade.Primary) });
    }

    [Fact]
    public void Daily_tasks_count_from_midnight_and_pay_once()
    {
        const int Group = 9001;
        const int Task = 9_000_001;
        AddRow("TbTaskOpen", $$"""{ "ID": {{Group}}, "TaskGroupType": 0, "TaskUnlock": -1, "TriggerType": 0, "RedotId": 3000411, "StartTime": "1970-01-01", "EndTime": "2970-01-01", "Duration": 24, "PointProp": 0, "PointTaskId": 0, "IsReset": true }""");
        // The task has two steps: 10 kills pay 50 gold and 20 kills pay 70, which gives the 120
        // expected in the end.
        AddRow("TbTaskDetailInfo", $$"""
            { "ID": {{Task}}, "GroupId": {{Group}}, "TaskUnlock": -1, "TaskType": 16, "Desc": "", "NodeType": 0, "GetDataType": 1, "CenterWidget": 0, "Navigate": 0,
              "DataFields": [{{(int)DataFieldName.MonsterKill}}], "RewardPropId": [{{(int)PropDefine.GoldCoin}}], "RewardEquip": [],
              "NodeInfo": [{ "Conditions": [10], "RewardProp": [50], "MetCount": 1 }, { "Conditions": [20], "RewardProp": [70], "MetCount": 1 }] }
            """);
        Restart(Save());
        // Looks the task up at each call, as the restarts in this test would leave a kept
        // reference behind.
        TaskDetail Killing() => Player.TaskModule.GetGroupDetailById(Group)!.GetTaskDetail(Task)!;
        var gold = Player.GetPropCount((int)PropDefine.GoldCoin);
        Player.AddDataField(DataFieldName.MonsterKill, 9);
        Assert.Equal((false, "9/10"), (Killing().ReceiveReward(0), Killing().GetShowPrgStr()));
        // 9 + 12 = 21 kills reach both steps at once. Each is still claimed on its own, and the
        // display shows the count beyond the last goal.
        Player.AddDataField(DataFieldName.MonsterKill, 12);
        Restart(Save());
        Assert.Equal((true, "21/20"), (Killing().ReceiveReward(0), Killing().GetShowPrgStr()));
        Assert.Equal((false, true, false), (Killing().ReceiveReward(0), Killing().ReceiveReward(1), Killing().ReceiveReward(1)));
        Assert.Equal(gold + 120, Player.GetPropCount((int)PropDefine.GoldCoin));
        Pass(Day);
        Assert.Equal("0/10", Killing().GetShowPrgStr());
        Restart(Save(), 3 * Day);
        // One day passed and three more were skipped, so the group that began in phase 1 is now in
        // phase 5, and the kills of earlier days no longer count.
        Assert.Equal((5, "0/10"), (Player.TaskModule.GetGroupDetailById(Group)!.GetPhase(), Killing().GetShowPrgStr()));
    }

    [Fact]
    public void All_chests_of_the_day_open_for_whoever_has_no_talent_left_to_raise()
    {
        var today = Player.TaskModule.GetGroupDetailById(1)!;
        // The talent task is left out, as a player with no talent to raise could not do it. The
        // 600 is enough for each of the other tasks, and their points alone must open all the
        // chests.
        foreach (var task in today.GetExceptPointTask().Where(static task => task.GetTaskValues()[0].FieldName != DataFieldName.TechLevel))
        {
            Player.AddDataField(task.GetTaskValues()[0].FieldName, 600);
            Assert.True(task.ReceiveReward(0));
        }
        Assert.All(today.GetPointTaskDetail()!.GetTaskNodes(), static chest => Assert.Equal(ReceiveState.Receivable, chest.State));
    }

    /// <summary>What was taken by the wrong clock is not paid again when that day comes.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Tasks_go_on_where_they_were_when_a_clock_that_ran_ahead_is_put_back(int group)
    {
        StartSeason(1);
        // Group 1 starts over after a day and group 2 after a week, so the same steps are run with
        // the matching length.
        var round = group == 1 ? Day : 7 * Day;
        Earn(60);
        Assert.True(Points().ReceiveReward(0));
        Restart(Save(), round);
        Assert.Equal((0, 0), (Points().CurPointValue, Points().GetReceivableCount()));
        Earn(20);
        Assert.True(Points().ReceiveReward(0));
        // He plays past another midnight by that clock.
        Pass(round);
        // Going back two rounds leads to the first one, whose 60 points must have been kept: with
        // 20 more they make 80, and its first chest stays taken.
        Restart(Save(), -2 * round);
        Earn(20);
        Assert.Equal((80, 3, false), (Points().CurPointValue, Points().GetReceivableCount(), Points().ReceiveReward(0)));
        Pass(round);
        // This is the second round again, with the 20 points earned while the clock was ahead and
        // its chest already paid. The round after it was reached without earning anything and
        // shows 0.
        Assert.Equal((20, false), (Points().CurPointValue, Points().ReceiveReward(0)));
        Pass(round);
        Assert.Equal(0, Points().CurPointValue);

        TaskDetail Points() => Player.TaskModule.GetGroupDetailById(group)!.GetPointTaskDetail()!;
        void Earn(int points) => Player.AddProp(Player.TaskModule.GetGroupDetailById(group)!.GetPointPropId(), points);
    }

    private static void Open(FunctionUnlockMgr.FunctionType function) => DataMgr.Instance.AddUnlockFun(function);

    [Fact]
    public void Season_coins_are_points_a_tier_pays_once_and_a_season_that_is_over_sends_the_rest_by_letter()
    {
        StartSeason(1);
        Player.AddProp(PropDefine.SeasonCoin, 1200);
        var (season, tiers) = (Player.SeasonModule, Player.SeasonModule.GetSteps());
        Assert.Equal((1200, true), (season.seasonData.point, season.HasReward()));
        // 1200 points reach the first two tiers but not the third. Only the first is claimed here,
        // which leaves the second for the letter.
        Assert.Equal([true, false, false], new[] { season.RequestGetReward(tiers[0].ID), season.RequestGetReward(tiers[0].ID), season.RequestGetReward(tiers[2].ID) });
        Restart(Save());
        Assert.False(Player.SeasonModule.RequestGetReward(tiers[0].ID));

        // The next season begins while he plays.
        Pass(28 * Day);
        season = Player.SeasonModule;
        Assert.Equal((2, 0, false, true), (season.seasonData.idx, season.seasonData.point, season.HasReward(), season.IsOpen()));
        // The tier that was claimed must not be sent again, so the letter has just the reward of
        // the second one.
        var letter = Assert.Single(MailMgr.GetLocalMails());
        Assert.Equal([(tiers[1].Reward[0][0].PropID, (long)tiers[1].Reward[0][0].Count)], letter.RewardProp.Select(static gift => ((int)gift.PropID, gift.Count)));
        var opened = 0;
        // The callback runs only when the letter really opens, so the second try must not count.
        for (var time = 0; time < 2; time++)
            MailMgr.Instance.CheckMail(letter.Id, () => opened++);
        Assert.Equal(1, opened);
    }

    /// <summary>It doesn't know the table, and empties the ranking when it thinks that a season begins.</summary>
    [Fact]
    public void The_back_end_counts_the_same_seasons() => Assert.All(Tables.TbSeason.DataList, static row =>
        Assert.Equal((row.Step, row.Step), (CommonFun.GetSeasonNumberFromTimestamp(row.StartTime), CommonFun.GetSeasonNumberFromTimestamp(row.EndTime))));

    [Fact]
    public void After_the_last_season_points_rest_and_nothing_is_lost()
    {
        StartSeason(Tables.TbSeason.DataList[^1].Step);
        var season = Player.SeasonModule;
        season.RequestAddSeasonPoint(6000);
        // Ends the last season with no other to follow. The points stay at 6000, and coins added
        // afterwards do not raise them.
        Restart(Save(), 28 * Day);
        season = Player.SeasonModule;
        Player.AddProp(PropDefine.SeasonCoin, 50);
        Assert.Equal((false, false, 6000), (season.IsOpen(), season.HasReward(), season.seasonData.point));
        // Several unclaimed tiers can hold the same item, so the letter has to add them up into
        // one entry for each item.
        Assert.Distinct(Assert.Single(MailMgr.GetLocalMails()).RewardProp.Select(static gift => gift.PropID));
        // Another start after the season's end must not write the letter a second time.
        Restart(Save(), Day);
        Assert.Single(MailMgr.GetLocalMails());
    }

    [Fact]
    public void Only_the_last_letters_stay_that_were_read_and_all_others()
    {
        MailMgr.Write("unread", "", []);
        for (var week = 0; week < 60; week++)
        {
            MailMgr.Write($"{week}", "", []);
            // The newest letter is at the end of the list, and checking it marks it as read.
            MailMgr.Instance.CheckMail(MailMgr.GetLocalMails()[^1].Id);
        }
        // Of 60 read letters the last 50 stay, weeks 10 to 59. The unread one is older than all of
        // them and is kept all the same.
        Assert.Equal(["unread", .. Enumerable.Range(10, 50).Select(static week => $"{week}")], MailMgr.GetLocalMails().Select(static mail => mail.Title));
    }

    /// <summary>By the next start it is right again.</summary>
    [Theory]
    [InlineData(40)]
    [InlineData(730)]
    [InlineData(-40)]
    public void A_start_with_a_wrong_clock_ends_nothing_for_good_and_pays_nothing_twice(int days)
    {
        StartSeason(4);
        BeginFirstDays();
        Player.AddProp(PropDefine.SeasonCoin, 1200);
        var step = Player.SeasonModule.GetSteps()[0].ID;
        Assert.Equal((true, true), (Player.SeasonModule.RequestGetReward(step), FirstDays.GetTaskDetail(KillMany)!.ReceiveReward(0)));
        // The first start runs under the wrong clock and its changes are saved, the second puts
        // the clock right. What the wrong start wrote must therefore be harmless or reversible.
        Restart(Save(), days * Day);
        Restart(Save(), -days * Day);
        Assert.Equal((1200, false), (Player.SeasonModule.seasonData.point, Player.SeasonModule.RequestGetReward(step)));
        Assert.Equal((true, 10, false), (FirstDays.TaskGroupOpen(), FirstDays.GetPointTaskDetail()!.Progress.Value, FirstDays.GetTaskDetail(KillMany)!.ReceiveReward(0)));
        Assert.True(IsNewcomer);
        // An offer that took its end from the wrong clock would lie outside the coming day.
        Assert.All(Player.ShopModule.LimitPurcsagePackage.LimitPurchasePacakgeList, static offer => Assert.InRange(offer.OverTime, Now, Now + Day));
        // Shows that the first days were not merely kept open forever: ten real days later they do
        // end.
        Restart(Save(), 10 * Day);
        Assert.Equal((false, false), (FirstDays.TaskGroupOpen(), IsNewcomer));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_began_by_a_clock_from_before_the_game_goes_on_when_it_is_put_right(bool whilePlaying)
    {
        const MonthlyCardModule.MonthlyCardType Card = MonthlyCardModule.MonthlyCardType.Norm;
        StartSeason(1);
        // Starts with an empty save a year before the first season, so all that begins next is
        // dated by that early clock.
        Restart([], -365 * Day);
        BeginFirstDays();
        Player.MonthlyCardModule.ActionCard(Card, MonthlyCardModule.BoughtDays);
        var saved = Save();
        if (whilePlaying)
            Pass(365 * Day);
        // Either the clock was put right during play and the new state is saved, or the old save
        // is loaded a year later. Both must give the same result, with no day of the card used up.
        Restart(whilePlaying ? Save() : saved, whilePlaying ? default : 365 * Day);
        Assert.Equal((true, true, MonthlyCardModule.BoughtDays), (FirstDays.TaskGroupOpen(), IsNewcomer, Player.MonthlyCardModule.GetRemainingDays(Card)));
        Restart(Save(), 10 * Day);
        Assert.Equal((false, false), (FirstDays.TaskGroupOpen(), IsNewcomer));
    }

    [Fact]
    public void The_newcomers_gifts_end_at_the_midnight_that_their_countdown_names()
    {
        BeginFirstDays();
        // Stops ten seconds before the end, so that playing for twelve seconds crosses it while
        // the game runs.
        Pass(Player.RecruitsReportModule.EndTime - Now - TimeSpan.FromSeconds(10));
        Assert.True(IsNewcomer);
        Play(12);
        Assert.False(IsNewcomer);
    }

    [Fact]
    public void The_prize_for_being_first_is_paid_once_a_week()
    {
        var (source, board) = (Tables.TbRankFirstReward.DataList[0].Source, Tables.TbRankFirstReward.DataList[0].RankType);
        // The first claim pays, the repeated one is refused, and so is one for the source -1.
        Assert.Equal([true, false, false], new[] { Player.RankModule.ReqestGetFirstReward(source, board), Player.RankModule.ReqestGetFirstReward(source, board), Player.RankModule.ReqestGetFirstReward(-1, board) });
        Restart(Save());
        Assert.True(Player.RankModule.IsRewarded(source, board));
        Pass(7 * Day);
        Assert.False(Player.RankModule.IsRewarded(source, board));
    }

    [Theory]
    [InlineData(0, 0.13f, 0)]
    [InlineData(300, 0.154f, 0)]
    [InlineData(1000, 0.295f, 0)]
    [InlineData(1250, 0.3575f, 0)]
    [InlineData(3000, 1, 0.204f)]
    [InlineData(3500, 1, 0.213f)]
    [InlineData(9000, 1, 1)]
    public void The_season_climbs_two_lines(int points, float line1, float line2)
    {
        // The tiers are 500, 1000 and so on up to 6000. The first line is full at 3000 points,
        // where the second begins. Within a tier the fill is even: from 1000 to 1250 points it
        // grows by 0.0625, from 0.295 to 0.3575. Points beyond the last tier stay at 1.
        var progress = LandscapeSeasonView.GetProgress(points, [.. Enumerable.Range(1, 12).Select(static tier => 500 * tier)]);
        Assert.Equal((line1, line2), (MathF.Round(progress.Line1, 4), MathF.Round(progress.Line2, 4)));
    }

    [Theory]
    [InlineData(0, 0, 100, 0.001f)]
    [InlineData(150, 100, 200, 0.5f)]
    [InlineData(300, 0, 0, 1)]
    public void The_lobby_names_the_tiers_before_and_after(int points, int before, int next, float fill) =>
        Assert.Equal((before, next, fill), SeasonWidget.GetProgress(points, [100, 200, 300]));

    private static void BeginFirstDays()
    {
        // Both conditions are needed, as the task group and the newcomer's gifts need not open
        // with the same chapter. The kills added afterwards complete the task KillMany.
        while (Player.TaskModule.GetGroupDetailById(4) is null || !IsNewcomer)
            WinChapter();
        Player.AddDataField(DataFieldName.MonsterKill, 500);
    }

    /// <summary>
    /// Restart takes a shift and not a date, so the current time is subtracted. The extra 60
    /// seconds put the start safely inside the season.
    /// </summary>
    private void StartSeason(int number) =>
        Restart([], DateTime.UnixEpoch.AddSeconds(Tables.TbSeason.DataList.First(step => step.Step == number).StartTime + 60) - Now);
}
