/*
 * Checks the chapter map: which chapters are open, which stars are lit and paid, and which stops a
 * route has. Play hands AreaChapterModule the result of a run as a SettleInfo, and the tests then
 * read the module, the profile or the growth fund. Where a result has to survive saving, or a save
 * has to look different, the test goes through Save and Restart.
 */
using GameConfig.Enum;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Player;

public sealed class AreaChapterTests : PlayerFixture
{
    private static AreaChapterModule Map => Player.AreaChapterModule;

    /// <summary>
    /// The tasks are the run's stars in order; fewer than three may be given, and those left out
    /// light nothing.
    /// </summary>
    private static void Play(int chapter, bool pass, params bool[] tasks) => Map.Record(new SettleInfo
    {
        EchoInfo = new EchoInfo { Type = WarType.AreaChapter, Index = chapter }, Pass = pass, TaskInfo = tasks,
    });

    [Fact]
    public void Only_a_win_opens_the_next_chapter()
    {
        var opened = 0;
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.UnlcokChapterAddEvent, () => opened++);
        Assert.Equal(1, Map.GetUnLockChapterId());
        Play(1, pass: false);
        Assert.Equal(1, Map.GetUnLockChapterId());
        Play(1, pass: true);
        Play(2, pass: false);
        // Winning chapter 1 again neither moves the open chapter nor raises the event, which stays
        // at one call.
        Play(1, pass: true);
        Profile.Record(new SettleInfo { EchoInfo = new EchoInfo { Type = WarType.Level, Index = 2, Tag = BattleType.Def | BattleType.Task }, Pass = true });
        Assert.Equal((2, 2, 1, 2), (Map.GetUnLockChapterId(), Map.selectChatper, opened, Profile.GetRealUnLockChapter()));
        Play(0, pass: true);
        Assert.Equal(2, Map.GetUnLockChapterId());
    }

    /// <summary>Funds and chests count them.</summary>
    [Fact]
    public void Chapters_that_a_run_leaves_out_count_as_passed()
    {
        Play(1, pass: true);
        Play(4, pass: true);
        Assert.Equal((5, 4), (Map.GetUnLockChapterId(), GrowthFundViewModule.CompareValue()));
        // Former versions have not counted them.
        var save = Save();
        // The pattern has to match the stored text exactly, or Replace changes nothing. With 3
        // instead of 5 in the player's data, the expected 4 cannot come from that number alone.
        save["ModuleData_PlayerModule"] = save["ModuleData_PlayerModule"].Replace("\"UnLockChapter\":5", "\"UnLockChapter\":3");
        Restart(save);
        Assert.Equal(4, GrowthFundViewModule.CompareValue());
    }

    [Fact]
    public void The_last_chapter_stays_selected()
    {
        var last = Tables.TbAreaChapter.DataList[^1].ID;
        Play(last - 1, pass: true);
        Assert.Equal(last, Map.selectChatper);
        // There is no chapter after this one to open, so both numbers stay at the last ID.
        Play(last, pass: true);
        Assert.Equal((last, last), (Map.selectChatper, Map.GetUnLockChapterId()));
    }

    [Fact]
    public void Stars_stay_and_each_pays_once()
    {
        Play(1, pass: true, true, false, false);
        Play(1, pass: true, false, false, true);
        Assert.Equal([true, false, true], Map.GetChapterTaskData(1).Status);
        Restart(Save());
        // Stars count from 1. Refused are star 2, which is unlit, a star of chapter 2, which has
        // not been played, and chapter 0.
        Assert.Equal([false, false, false], new[] { Map.ChapterStarTaskReward(1, 2), Map.ChapterStarTaskReward(2, 1), Map.ChapterStarTaskReward(0, 1) });
        // The second call for star 3 finds it paid; star 1 is the last one due, which brings
        // RewardCount to 0.
        Assert.Equal([true, false, true], new[] { Map.ChapterStarTaskReward(1, 3), Map.ChapterStarTaskReward(1, 3), Map.ChapterStarTaskReward(1, 1) });
        Assert.Equal((0, true, false), (Map.GetChapterTaskData(1).RewardCount, Map.CheckRewarded(1, 3), Map.CheckRewarded(1, 2)));
    }

    [Fact]
    public void The_chest_in_the_town_gives_once_what_stars_have_earned_anywhere()
    {
        Play(1, pass: true, false, true, true);
        Play(2, pass: true, false, true, false);
        Assert.True(Map.ChapterStarTaskReward(1, 3));
        // Star 3 of chapter 1 is already taken, so star 2 of both chapters remains; its reward has
        // index 1 in ChestPropRewards. The second collection must add nothing.
        var (diamonds, both) = (Profile.Diamonds.Value, Tables.TbAreaChapter[1].ChestPropRewards[1].Concat(Tables.TbAreaChapter[2].ChestPropRewards[1]).Sum(static gift => gift.Count));
        Map.CollectAllChests();
        Map.CollectAllChests();
        Assert.Equal(diamonds + both, Profile.Diamonds.Value);
        Assert.Equal((0, 0), (Map.GetChapterTaskData(1).RewardCount, Map.GetChapterTaskData(2).RewardCount));
    }

    [Fact]
    public void A_chapter_that_an_update_took_away_takes_no_other_chest_along()
    {
        // Both lists get known + 1 entries. The second star is lit in all of them and unpaid in
        // the first and last; chapter 1 pays, while the last entry adds nothing and does not hold
        // up the first.
        var (save, known) = (Save(), Tables.TbAreaChapter.DataList.Count - 1);
        save[$"ModuleData_{nameof(AreaChapterModule)}"] = Utility.Json.ToJson(new AreaChapterData
        {
            chapterStar = [.. Enumerable.Repeat(1010, known + 1)], chapterReward = [1000, .. Enumerable.Repeat(1010, known - 1), 1000],
        });
        Restart(save);
        var diamonds = Profile.Diamonds.Value;
        Map.CollectAllChests();
        Assert.Equal(diamonds + Tables.TbAreaChapter[1].ChestPropRewards[1].Single().Count, Profile.Diamonds.Value);
    }

    [Fact]
    public void A_lost_run_lights_stars_of_its_own_chapter()
    {
        Play(2, pass: true, true);
        Play(2, pass: false, false, true);
        Play(3, pass: false, false, true);
        Assert.Equal([true, true, false], Map.GetChapterTaskData(2).Status);
        // A star put one chapter too low by the lost run of chapter 2 would show here.
        Assert.DoesNotContain(true, Map.GetChapterTaskData(1).Status);
        Assert.Equal(3, Map.GetUnLockChapterId());
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(5, 3)]
    [InlineData(9, 4)]
    [InlineData(10, 5)]
    [InlineData(13, 2)]
    public void A_start_from_the_map_joins_the_route_where_the_chapter_lies(int chapter, int stops)
    {
        Map.JoinRoute(Tables.TbAreaChapter[chapter]);
        Assert.Equal(stops, Map.LevelNodes.Count);
        Assert.False(Map.UserSelectOneChapterInLevel(Map.LevelNodes[0]));
    }

    [Fact]
    public void Each_stop_pays_what_its_signpost_promises()
    {
        foreach (var stop in Tables.TbAreaChapterInSwitch.DataList)
        {
            var gains = Player.UnPackPropInfo(Map.GetPassReward(new SettleInfo { EchoInfo = new EchoInfo { Index = stop.ChapterIds[0] }, Pass = true }));
            // One gain of the promised kind is enough. Gold counts as COIN, both equipment types
            // as EQUIP, and anything else, other currencies included, as NO_HAVE.
            Assert.Contains(gains, gain => stop.RewardType == (Tables.TbExternalPropItem[gain.PropID].PropType switch
            {
                PropType.Currency when gain.PropID == (int)PropDefine.GoldCoin => ChapterSwitch.COIN,
                PropType.Equipment or PropType.EquipmentS => ChapterSwitch.EQUIP,
                _ => ChapterSwitch.NO_HAVE,
            }));
        }
    }

    [Fact]
    public void A_stop_chosen_on_the_way_is_kept()
    {
        var second = Tables.TbAreaChapterInSwitch.DataList.First(static stop => stop is { SubArea: 1, Group: 2 });
        Map.JoinRoute(Tables.TbAreaChapter[1]);
        Assert.True(Map.UserSelectOneChapterInLevel(second.ID));
        // Joining at a chapter of the chosen stop keeps the choice and does not add it twice, so
        // two stops remain.
        Map.JoinRoute(Tables.TbAreaChapter[second.ChapterIds[0]]);
        Assert.Equal(second.ID, Map.LevelNodes[^1]);
        Assert.Equal(2, Map.LevelNodes.Count);
    }
}
