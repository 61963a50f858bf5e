/*
 * Checks how the player's modules come through saving, restarting and the change of days. Most
 * tests hand Restart a save, either one just made or a handwritten set of ModuleData_ records, and
 * then look at the modules or save once more. The handwritten records stand for older, newer or
 * broken saves. The day tests move the clock and read the login counter through Days.
 */
using GameConfig.Enum;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Player;

public sealed class ModuleTests : PlayerFixture
{
    private static readonly TimeSpan Day = TimeSpan.FromDays(1);

    private int Days => (int)Player.DataFieldModule.GetDataField(DataFieldName.LoginDay);

    [Fact]
    public void Everything_a_player_has_is_there_after_a_restart()
    {
        foreach (var item in Tables.TbExternalPropItem.DataList)
            Player.AddProp(item.ID, 3, PropQuality.Blue);
        // Quotes and characters beyond ASCII show that the name is escaped and read back properly.
        Profile.ChaneUserName("凌霄 \"Ada\"");
        Profile.OnSurvival(0, pass: true);
        var result = new SettleInfo
        {
            EchoInfo = new EchoInfo { Type = WarType.AreaChapter, Index = 2, Tag = BattleType.Task }, Pass = true, TaskInfo = [true, false, true],
        };
        Player.AreaChapterModule.Record(result);
        Profile.Record(result);
        var save = Save();
        Restart(save);
        var again = Save();
        // The records are compared as text, so loading must neither drop nor reorder nor add
        // anything before the next save.
        Assert.All(save.Keys.Where(static name => name.StartsWith("ModuleData_")), name => Assert.Equal(save[name], again[name]));
        Assert.Equal("凌霄 \"Ada\"", Profile.PlayerName);
    }

    [Fact]
    public void What_a_save_does_not_know_yet_is_as_for_a_new_player_and_what_the_game_does_not_know_yet_stays()
    {
        // Fields left out here must get a new player's values, such as 30 energy and chapter 1.
        // The Later names belong to nothing the game knows and must be written back with the next
        // save.
        Restart(new()
        {
            ["ModuleData_PlayerModule"] = """{"GoldCoin":12.0,"LaterPoints":{"7":1},"LastOnlineTime":"1970-01-01T00:00:00Z"}""",
            ["ModuleData_DataFieldModule"] = """{"FieldDic":{"LaterCounter":2.0,"MonsterKill":3.0}}""",
            ["ModuleData_EquipmentModule"] = """{"EquipmentInfoDic":{"7":{"UID":7,"ID":3001001,"LaterMark":1},"8":{"UID":8,"ID":3001001,"LaterMark":2}}}""",
            ["ModuleData_LaterModule"] = "{\"a\":1}",
        });
        Assert.Equal((12, 30, 1), (Profile.GoldCoin.Value, Profile.Enegry.Value, Profile.GetUnLockChapter()));
        Assert.Equal(3, Player.DataFieldModule.GetDataField(DataFieldName.MonsterKill));
        // Piece 8 leaves the bag and its unknown mark must go too, while piece 7 keeps its own.
        Player.EquipmentAndBagModule.ConsumeEquipment(8);
        var save = Save();
        Assert.Equal("{\"a\":1}", save["ModuleData_LaterModule"]);
        Assert.Contains("""LaterPoints":{"7":1}""", save["ModuleData_PlayerModule"]);
        Assert.Contains("""LaterCounter":2.0""", save["ModuleData_DataFieldModule"]);
        // What was said of a piece goes with it.
        Assert.Equal((true, false), (save["ModuleData_EquipmentModule"].Contains("\"LaterMark\":1"), save["ModuleData_EquipmentModule"].Contains("\"LaterMark\":2")));
    }

    [Fact]
    public void Who_stood_behind_a_hero_that_is_gone_still_fights_and_steps_that_come_back_are_not_paid_twice()
    {
        // Index 1 meant hero 1002 while 989 still led the list. With 989 dropped, index 1 would be
        // hero 1003, so CurrentID has to decide. For task 301, FormerNodes says that step 4 was
        // already shown, and that wins over the step 1 in Nodes.
        Restart(new()
        {
            ["ModuleData_HeroModule"] = """{"HeroList":[{"ID":989},{"ID":1002},{"ID":1003}],"CurrentIndex":1,"CurrentID":1002}""",
            ["ModuleData_TaskModule"] = """{"GroupDataDic":{"3":{"GroupId":3,"Phase":1,"EndTime":"9999-01-01T00:00:00Z","TaskList":[{"TaskId":301,"Nodes":[{"NodeIndex":1,"State":2}],"FormerNodes":[{"NodeIndex":4}]}]}}}""",
        });
        Assert.Equal(1002, Player.HeroModule.GetCurrentHeroInfo().ID);
        Assert.Equal(4, Player.TaskModule.GetGroupDetailById(3)!.GetTaskDetail(301)!.ShownNode.NodeIndex);
    }

    [Fact]
    public void A_card_that_an_update_has_given_another_kind_keeps_its_stars()
    {
        const int Penguin = 203;
        // Card 203 is saved under kind 1 and must be found by its ID wherever the tables put it
        // now. UnLockMagicCard returns false because the player has the card already.
        Restart(new() { ["ModuleData_MagicCardModule"] = """{"cardDt":{"1":[{"id":203,"star":2}]}}""" });
        Assert.Equal((2, false), (Player.MagicCardModule.GetMagicCardStar(Penguin), Player.MagicCardModule.UnLockMagicCard(Penguin, 0)));
    }

    [Fact]
    public void A_record_that_cannot_be_read_stops_the_game_and_stays()
    {
        // The text breaks off in the middle of an object. Loading must throw and name the record,
        // and must not overwrite it with a fresh one.
        var error = Assert.Throws<UnreadableRecordException>(() => Restart(new() { ["ModuleData_HeroModule"] = "{\"HeroList\":[{" }));
        Assert.Contains("ModuleData_HeroModule", error.Message);
        Assert.Equal("{\"HeroList\":[{", SettingComponent.Instance.GetString("ModuleData_HeroModule"));
    }

    [Fact]
    public void Many_changes_of_a_frame_are_told_once()
    {
        var news = 0;
        Profile.Changed.Add(() => news++);
        Player.AddProp(PropDefine.GoldCoin, 1);
        Player.AddProp(PropDefine.Diamonds, 1);
        Assert.Equal(0, news);
        // No time is added, but the game still runs for 1.1 seconds. The two changes are told
        // together in that stretch, and the later steps add no further call.
        Pass(TimeSpan.Zero);
        Assert.Equal(1, news);
    }

    [Fact]
    public void A_day_begins_once_at_midnight_or_with_the_next_start()
    {
        Assert.Equal(1, Days);
        Pass(Day * 0.9);
        Assert.Equal(1, Days);
        // 0.9 and 0.2 days make 1.1, so midnight has gone by once. The counter holds days on which
        // the player was there: a restart at the same time adds nothing, and one after 30 days
        // adds 1, not 30.
        Pass(Day * 0.2);
        Assert.Equal(2, Days);
        Restart(Save());
        Assert.Equal(2, Days);
        Restart(Save(), 30 * Day);
        Assert.Equal(3, Days);
    }

    [Fact]
    public void Who_leaves_in_the_first_moment_of_a_day_has_it_with_the_next_start()
    {
        // Jump moves the clock without letting the game run on as Pass does, so it is the start
        // after Restart that has to count the day.
        Jump(Day);
        Restart(Save());
        Assert.Equal(2, Days);
    }

    [Fact]
    public void A_new_player_gets_his_first_items_once()
    {
        var gold = Player.GetPropCount((int)PropDefine.GoldCoin);
        Assert.Equal(Tables.TbNewPlayer.DataList[0].FreeProp.First(static prop => prop.PropID == (int)PropDefine.GoldCoin).Count, gold);
        Restart(Save(), Day);
        Assert.Equal(gold, Player.GetPropCount((int)PropDefine.GoldCoin));
    }
}
