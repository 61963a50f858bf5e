/*
 * Covers what opens up for a new player: the daily and chapter gifts of the recruits report, tasks
 * that wait for their feature, and the seven-day tasks. The tests win chapters through WinUntil
 * until a door opens and compare what was there before and after. Days go by in two ways: the gift
 * test sends NextDayTrigger, the others move the clock. The last test loads a far advanced save
 * instead.
 */
using GameConfig;
using GameConfig.Enum;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Samples;
using State = Vexa.Game.Player.RecruitsReportModule.ClaimState;

namespace Vexa.Game.Tests.Player;

/// <summary>A newcomer gets a gift a day, each twice, and a few for his first chapters.</summary>
public sealed class NewcomerTests : PlayerFixture
{
    private const FunctionUnlockMgr.FunctionType Door = FunctionUnlockMgr.FunctionType.RecruitsReport;

    private static RecruitsReportModule Report => Player.RecruitsReportModule;

    /// <summary>
    /// Worked out anew at each reading, so the same expression can be compared before and after a
    /// day or a restart.
    /// </summary>
    private static State[] FirstDays => [.. Enumerable.Range(0, 3).Select(Report.GetStateById)];

    [Fact]
    public void Each_day_brings_a_gift_that_can_be_taken_twice()
    {
        Assert.False(Report.IsHaveRewards());
        Open();
        Assert.Equal([State.Claim, State.Time, State.Lock], FirstDays);
        // The calls run from left to right: two claims for day 0 succeed and the third fails. Day
        // 1 cannot be claimed early, so no reward is left until the next day.
        Assert.Equal((true, true, false), (Report.ClaimRewards(0), Report.ClaimRewards(0), Report.ClaimRewards(0)));
        Assert.Equal((false, false), (Report.ClaimRewards(1), Report.IsHaveRewards()));
        GameEventMgr.Instance.Send(ModuleEvent.NextDayTrigger);
        Assert.Equal([State.Claimed, State.Claim, State.Time], FirstDays);
        Restart(Save());
        Assert.Equal([State.Claimed, State.Claim, State.Time], FirstDays);
    }

    [Fact]
    public void A_chapters_gift_comes_once_and_only_after_the_chapter()
    {
        var gift = TableManager.Instance.Config.TbRecruitsChapter.DataList[0];
        Open();
        Assert.False(Report.ClaimChapterRewards(gift));
        // Which chapter the gift asks for comes from the table, so chapters are won until IsPassed
        // agrees.
        while (!RecruitsReportModule.IsPassed(gift))
            WinChapter();
        Assert.Equal((true, false), (Report.ClaimChapterRewards(gift), Report.ClaimChapterRewards(gift)));
    }

    [Fact]
    public void A_task_comes_once_the_player_can_do_it()
    {
        const int EveryDay = 1;
        const int EmptySack = 101;
        // The Task door must open before the Patrol door, or the first check would find the patrol
        // task already listed.
        WinUntil(FunctionUnlockMgr.FunctionType.Task);
        Assert.DoesNotContain(EmptySack, Tasks());
        WinUntil(FunctionUnlockMgr.FunctionType.Patrol);
        Assert.Contains(EmptySack, Tasks());

        static IEnumerable<int> Tasks() => Player.TaskModule.GetGroupDetailById(EveryDay)!.GetSortTaskDetails().Select(static task => task.GetTaskId());
    }

    [Fact]
    public void What_cannot_be_seen_yet_has_no_mark()
    {
        const int OpenChests = 403;
        WinUntil(FunctionUnlockMgr.FunctionType.SevenTask);
        Pass(TimeSpan.FromMinutes(1));
        // The chests are counted while the task is still hidden. Once the Shop door opens, the
        // mark appears without another chest, so progress made in hiding is kept.
        Player.AddDataField(DataFieldName.OpenChest, 2);
        Assert.Equal((false, 0), Waits());
        WinUntil(FunctionUnlockMgr.FunctionType.Shop);
        Assert.Equal((true, 1), Waits());

        (bool IsOpen, int Mark) Waits()
        {
            // The game runs for a second first, so that the mark is read after it has had time to
            // follow the change.
            Play(1);
            return (Player.TaskModule.GetGroupDetailById(4)!.GetTaskDetail(OpenChests)!.IsOpen, RedotMgr.Instance.GetNodeValue(RedotMgr.RedPathType.ActivityBtn));
        }
    }

    [Fact]
    public void The_seven_days_begin_with_their_door_and_each_counts_once()
    {
        const int SevenDays = 4;
        const int PlayTwoDays = 404;
        // This day goes by before the door opens and must not count: progress starts at 1 with the
        // door, not at 2. The restart a day later makes it 2.
        Pass(TimeSpan.FromDays(1));
        Assert.Null(Player.TaskModule.GetGroupDetailById(SevenDays));
        WinUntil(FunctionUnlockMgr.FunctionType.SevenTask);
        Assert.Equal(1, Progress());
        Restart(Save(), TimeSpan.FromDays(1));
        Assert.Equal(2, Progress());

        static float Progress() => Player.TaskModule.GetGroupDetailById(SevenDays)!.GetTaskDetail(PlayTwoDays)!.Progress.Value;
    }

    [Fact]
    public void Nobody_is_a_newcomer_for_ever()
    {
        Load(SavedPlayers.Rich);
        Assert.False(FunctionUnlockMgr.Instance.IsAction(Door));
    }

    private static void Open() => WinUntil(Door);
}
