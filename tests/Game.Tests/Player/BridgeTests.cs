/*
 * Follows a battle from its result to the player's record and back. A test builds a result with
 * Win and hands it to Bridge.OnSettleEcho, which leaves the gold as it is until TrySettle or the
 * start of another battle pays it out. Save and Restart stand for closing and reopening the game
 * at any point between these steps, so most expectations are that a result is paid exactly once
 * and an unfinished battle can be resumed. The later tests check what a new battle takes over from
 * the last one, from a rival's stored data and from the hero's attributes.
 */
using GameConfig.Enum;
using Vexa.Framework;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle;
using Vexa.Game.Flow;
using Vexa.Game.Player;
using Attribute = GameConfig.Enum.Attribute;

namespace Vexa.Game.Tests.Player;

public sealed class BridgeTests : PlayerFixture
{
    private const int Gold = (int)PropDefine.GoldCoin;

    /// <summary>
    /// Looked up at each use, so that after a Restart a test talks to the instance that is current
    /// then and not to one it held from before.
    /// </summary>
    private static AttributeBridgeManager Bridge => AttributeBridgeManager.Instance;

    /// <summary>
    /// The 70 gold and 40 kills are counted on in the expected totals of the tests below, so a
    /// change here has to be carried over to them.
    /// </summary>
    private static SettleInfo Win(int chapter) => new()
    {
        EchoInfo = new EchoInfo { Type = WarType.AreaChapter, Index = chapter, Dif = BattleDiff.Dif1 }, Pass = true, MonsterKills = 40,
        PropList = new() { [Gold] = new SettlePropInfo(Gold, 70) },
    };

    /// <summary>
    /// What the chapter itself pays for a win, on top of the 70 gold picked up in the battle. A
    /// chapter without gold in its first rewards makes First throw.
    /// </summary>
    private static int PassGold(int chapter) => Tables.TbAreaChapter[chapter].ResultRewards1.First(static prop => prop.PropID == Gold).Count;

    [Fact]
    public void A_win_is_granted_once_whenever_the_game_ends()
    {
        var gold = Player.GetPropCount(Gold);
        var before = Save();
        Bridge.OnSettleEcho(Win(1));
        var settled = Save();
        Assert.Equal(gold, Player.GetPropCount(Gold));
        Assert.True(Bridge.TrySettle());
        var applied = Save();

        // Each save is from a different moment: before the result, with the result waiting, and
        // after it was paid. The first TrySettle may pay what waits, the second must find nothing.
        // The first save therefore keeps the old gold and 0 kills, and the other two both end at
        // one payment and 40 kills.
        foreach (var (save, total) in new[] { (before, gold), (settled, gold + 70 + PassGold(1)), (applied, gold + 70 + PassGold(1)) })
        {
            Restart(save);
            Bridge.TrySettle();
            Assert.False(Bridge.TrySettle());
            Assert.Equal(total, Player.GetPropCount(Gold));
            Assert.Equal(total == gold ? 0 : 40, Player.DataFieldModule.GetDataField(DataFieldName.MonsterKill));
        }
    }

    [Fact]
    public void A_listener_that_fails_or_asks_again_costs_nothing_and_doubles_nothing()
    {
        var gold = Player.GetPropCount(Gold);
        // The listener runs in the middle of the payment, calls TrySettle again from there and
        // then throws. The outer call must let neither the exception out, as the test does not
        // catch it, nor pay a second time.
        Profile.GoldCoin.AddChangeListener((_, _, _, _) =>
        {
            Bridge.TrySettle();
            throw new InvalidOperationException("This window cannot show gold.");
        });
        Bridge.OnSettleEcho(Win(1));
        Bridge.TrySettle();
        Assert.Equal(gold + 70 + PassGold(1), Player.GetPropCount(Gold));
    }

    [Fact]
    public void Going_on_from_battle_to_battle_loses_nothing()
    {
        var gold = Player.GetPropCount(Gold);
        Bridge.OnSettleEcho(Win(1));
        // Starting the next battle has to settle the first result by itself, as the gold is
        // checked before any call of TrySettle.
        Player.StartAreaChapterBattle(2, BattleType.Def, BattleDiff.Dif1);
        Assert.Equal(gold + 70 + PassGold(1), Player.GetPropCount(Gold));
        Bridge.OnSettleEcho(Win(2));
        // Two results in a row with no settling between them: the second must not overwrite the
        // first, so the sum has three times 70 and the rewards of all three chapters.
        Bridge.OnSettleEcho(Win(3));
        Bridge.TrySettle();
        Assert.Equal(gold + 3 * 70 + PassGold(1) + PassGold(2) + PassGold(3), Player.GetPropCount(Gold));
    }

    [Fact]
    public void A_battle_given_up_earns_nothing_and_opens_nothing()
    {
        var run = Win(1);
        (run.Pass, run.IsQuit) = (false, true);
        Bridge.OnSettleEcho(run);
        Assert.False(Bridge.TrySettle());
        Assert.Equal(1, Player.AreaChapterModule.GetUnLockChapterId());
    }

    [Fact]
    public void An_interrupted_battle_goes_on_until_it_ends_or_another_begins()
    {
        const int Sword = 3001009;
        Player.AddProp(Sword, 1);
        var bag = Player.EquipmentAndBagModule;
        // The highest key is taken for the sword that was just added. The check of WeaponsID below
        // fails if another item was worn.
        bag.WearEquipment(bag.EquipmentInfoDic.Keys.Max(), BackpackType.Weapons);
        Player.StartAreaChapterBattle(3, BattleType.Def | BattleType.Task, BattleDiff.Dif2);
        var battle = Bridge.GetAllOutSideAttributeInfo(false);
        Assert.Equal((3, 1001, Sword), (battle.EchoInfo.Index, battle.HeroID, battle.WeaponsID));
        // Data and health are changed by hand so that the stored battle differs from one computed
        // afresh. Only then can the comparison after the restart tell a restored record from a
        // rebuilt one.
        battle.userData = new() { ["HeroService"] = "{\"Level\":4}" };
        battle.ModuleAttr.AttrDic.Add(Attribute.HP, 5);
        var health = battle.ModuleAttr.AttrDic[Attribute.HP];
        battle.Save();

        Restart(Save());
        Bridge.Choose(new EchoInfo { Type = WarType.Level, Index = 1, MapID = 1 });
        // He lets it wait, and thinks of another hero.
        Player.HeroModule.UnlockHero(1002);
        Player.HeroModule.InviteHero(1002);
        Assert.True(AttributeBridgeManager.TryResumeBattle());
        var resumed = Bridge.GetAllOutSideAttributeInfo(false);
        Assert.Equal((battle.EchoInfo, "{\"Level\":4}", health), (resumed.EchoInfo, resumed.userData!["HeroService"], resumed.ModuleAttr.AttrDic[Attribute.HP]));
        Assert.Equal(2, Player.AreaChapterModule.LevelNodes.Count);
        // Passing true builds the battle anew: place, hero and weapon stay those of the
        // interrupted battle, although another hero was invited meanwhile, but the progress in
        // userData is gone.
        var renewed = Bridge.GetAllOutSideAttributeInfo(true);
        Assert.Equal((battle.EchoInfo, battle.HeroID, Sword, null), (renewed.EchoInfo, renewed.HeroID, renewed.WeaponsID, renewed.userData));

        var save = Save();
        Player.StartAreaChapterBattle(1, BattleType.Def, BattleDiff.Dif1);
        Assert.Equal(1, Bridge.GetAllOutSideAttributeInfo(false).EchoInfo.Index);
        Restart(save);
        Bridge.OnSettleEcho(Win(3));
        Assert.False(AttributeBridgeManager.TryResumeBattle());
        // Only the start of the version is replaced, the closing quote stays from the saved text.
        // A battle saved under another version is not resumed.
        save["OutSideAttributeInfo"] = save["OutSideAttributeInfo"].Replace($"\"appVersion\":\"{GameRun.Host.Version}", "\"appVersion\":\"0.9");
        Restart(save);
        Assert.False(AttributeBridgeManager.TryResumeBattle());
    }

    [Fact]
    public void Who_closes_the_game_on_the_way_into_a_battle_finds_it_waiting()
    {
        GameEventMgr.Instance.Send(BattleEvent.OnBattleMagicCardChange, new Dictionary<int, int>(), 4, 30, 10, false);
        Player.StartAreaChapterBattle(3, BattleType.Task, BattleDiff.Dif1);
        Restart(Save());
        Assert.True(AttributeBridgeManager.TryResumeBattle());
        var battle = Bridge.GetAllOutSideAttributeInfo(false);
        Assert.Equal((WarType.AreaChapter, 3, 4, null), (battle.EchoInfo.Type, battle.EchoInfo.Index, battle.activeMagicLevel, battle.userData));
    }

    [Fact]
    public void The_next_stop_counts_as_a_fight_also_for_whoever_closes_the_game_on_the_way_there()
    {
        Pass(TimeSpan.FromDays(1));
        Player.StartAreaChapterBattle(1, BattleType.Def, BattleDiff.Dif1);
        Player.KeepAreaChapterBattle(2);
        Assert.Equal(1, Player.DataFieldModule.GetDataField(DataFieldName.PartakeMainLine));
        // The first round raises the count from 1 to 2, because KeepAreaChapterBattle had not
        // counted the next stop yet. The second starts from a save in which it is counted, so
        // resuming must leave it at 2.
        for (var time = 0; time < 2; time++)
        {
            Restart(Save());
            Player.ResumeBattle();
            Assert.Equal(2, Player.DataFieldModule.GetDataField(DataFieldName.PartakeMainLine));
        }
    }

    [Theory]
    [InlineData(WarType.AreaChapter, 4, 10, 120)]
    [InlineData(WarType.CoinChallenge, 1, -1, 0)]
    [InlineData(WarType.EndLess, 1, -1, 0)]
    public void Only_a_run_through_an_area_goes_on_where_its_last_battle_ended(WarType next, int level, int health, int coins)
    {
        Player.AddProp(PropDefine.BattleCoin, 120);
        // The 4 comes back as the magic level and the 10 as the last health, but only for an area
        // chapter. The other modes start at level 1, health -1 and no battle coins.
        GameEventMgr.Instance.Send(BattleEvent.OnBattleMagicCardChange, new Dictionary<int, int>(), 4, 30, 10, false);
        Player.StartBattle(next, 1, 101);
        var info = Bridge.GetAllOutSideAttributeInfo(false);
        Assert.Equal((level, health, coins), (info.activeMagicLevel, info.LastHp, Player.GetPropCount((int)PropDefine.BattleCoin)));
    }

    [Fact]
    public void A_duel_is_fought_against_what_the_rival_has()
    {
        // The rival's data has gaps on purpose of the check: empty entries, an index of 5 in a
        // list of three heroes, and a talent record that is no JSON. Hero 1003 and weapon 3001007
        // must still be found.
        var rival = Player.RankModule.OnOtherPlayerDt(7, new()
        {
            ["ModuleData_HeroModule"] = """{ "HeroList": [null, { "ID": 77 }, { "ID": 1003, "HeroStar": 2, "HeroLevel": 9 }], "CurrentIndex": 5 }""",
            ["ModuleData_EquipmentModule"] = """{ "WearEquipmentDic": { "Weapons": 1, "Clothes": 2 }, "EquipmentInfoDic": { "1": { "UID": 1, "ID": 3001007, "Level": 12, "Quality": 3 }, "2": { "UID": 2, "ID": 99 }, "3": null }, "gemDic": null }""",
            ["ModuleData_TalentNewModule"] = "{ not a record",
        });
        Assert.Equal((1003, 3001007), (rival.Hero.ID, rival.Weapon));
        Player.RankModule.targetPvpPlayerUid = 7;
        Player.StartBattle(WarType.PVP, 1, 101);
        var battle = Bridge.GetNewAllOutSideAttributeInfo();
        var bow = EquipmentHelper.GetOneAttribute(3001007, 12, GameConfig.Enum.PropQuality.Purple);
        Assert.Equal((1003, 1003, bow.DAMAGE), (battle.pvpSideBHeroID, battle.pvpSideBSkinID, battle.pvpSideBModuleAttr.AttrDic[Attribute.EQUIPMENT_DAMAGE]));
        // The arguments 2 and 9 are the star and level in the rival's record above, so this proves
        // that his own progress is used.
        Assert.Equal(HeroModule.GetLevelAttribute(1003, 2, 9)[Attribute.HP], battle.pvpSideBModuleAttr.AttrDic[Attribute.HP]);
    }

    [Fact]
    public void The_outside_attributes_follow_entries_and_talents_in_order()
    {
        // Health from equipment is added to the base, 100 + 20 = 120, while the damage has no such
        // share here and stays 10.
        Bridge.CalculateAttribute(new ModuleAttributeInfo { AttrDic = new() { [Attribute.HP] = 100, [Attribute.DAMAGE] = 10, [Attribute.EQUIPMENT_HP] = 20 } });
        Assert.Equal((120f, 10f, 210), (Bridge.GetAttrbuteValue(AttrType.MAX_HP), Bridge.GetAttrbuteValue(AttrType.TotalDAMAGE), Bridge.FightValue));
    }
}
