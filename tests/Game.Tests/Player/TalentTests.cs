/*
 * Tests the two talent modules of the player: TalentNewModule, whose base talents cost gold and
 * whose extra talents can be reset for points, and the older TalentModule, whose saved progress is
 * paid back. Each test acts through the module and then checks levels, purse or battle attributes.
 * Where something must outlast the session, Restart(Save()) loads the saved state again before the
 * check. Purse reads gold and talent points together, so one comparison covers both.
 */
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Player;

public sealed class TalentTests : PlayerFixture
{
    /// <summary>What gold raises first, a row of InSkillTalent.</summary>
    private const int Health = 1;

    private static TalentNewModule Talents => Player.TalentNewModule;

    /// <summary>
    /// Asks the bridge for fresh attributes at each reading, so values taken before and after an
    /// upgrade can be compared.
    /// </summary>
    private static float HealthInBattle => AttributeBridgeManager.Instance.GetNewAllOutSideAttributeInfo().ModuleAttr.TalentDic![Health];

    [Fact]
    public void Drawn_talents_come_back_as_points_and_each_reset_is_dearer()
    {
        // Counted before the draws: the reset must leave three points more than this, one for each
        // level drawn.
        var points = Player.GetPropCount((int)PropDefine.TalentPoint);
        for (var draw = 0; draw < 3; draw++)
            Talents.UpgradeExtraTalent(2);
        Restart(Save());
        Assert.Equal(3, Talents.GetExtraTalent().Single(static talent => talent.ID == 2).Level);

        var cost = Talents.ResetCost;
        Talents.ResetExtraTalent();
        Assert.Equal(points + 3, Player.GetPropCount((int)PropDefine.TalentPoint));
        Assert.All(Talents.GetExtraTalent(), static talent => Assert.Equal(0, talent.Level));
        Assert.True(Talents.ResetCost > cost);
        Assert.DoesNotContain((int)PropDefine.TalentPoint, Player.EquipmentAndBagModule.GetCachePropInfoDic().Keys);
        // With every level at zero, a second reset has nothing to give back, so the count stays at
        // points + 3.
        Talents.ResetExtraTalent();
        Assert.Equal(points + 3, Player.GetPropCount((int)PropDefine.TalentPoint));
    }

    [Fact]
    public void Points_ask_for_nothing_once_all_stars_are_at_their_brightest()
    {
        // With a point at hand, the answer should turn on whether some star still has levels to
        // gain.
        Player.AddProp(PropDefine.TalentPoint, 1);
        foreach (var star in Tables.TbTalentExtra.DataList)
        {
            Assert.True(Talents.HasExtraTalentUpgrade());
            for (var level = 0; level < star.MaxLevel; level++)
                Talents.UpgradeExtraTalent(star.ID);
        }
        Assert.False(Talents.HasExtraTalentUpgrade());
    }

    [Fact]
    public void A_star_without_levels_shines_as_it_begins()
    {
        // Columns that the row doesn't name come from row 2, hence the expected BaseValue. Level
        // stays 0 and quality is the row's MinQuality.
        AddRow(nameof(Tables.TbTalentExtra), """{ "ID": 99, "MaxLevel": 0, "MinQuality": 2 }""", like: 2);
        Assert.Equal((0, 2, Tables.TbTalentExtra[2].BaseValue), Talents.GetExtraTalent().Where(static talent => talent.ID == 99).Select(static talent => (talent.Level, talent.Quality, talent.Value)).Single());
    }

    [Fact]
    public void Gold_raises_as_many_talents_as_the_player_has_levels_for()
    {
        var (times, health) = (Talents.GetBaseTalentUpgrateTimes(), HealthInBattle);
        Talents.UpgradeBaseTalentLevel();
        Assert.Equal(times - 1, Talents.GetBaseTalentUpgrateTimes());
        Assert.True(HealthInBattle > health, "What gold buys must help in battle.");
    }

    [Fact]
    public void Old_talents_are_paid_back_once()
    {
        var (gold, points) = Purse();
        Restart(new()
        {
            ["ModuleData_TalentModule"] = """{"UnLockIndexDic":{"Normal":3,"Vital":10},"IsObsolete":false}""",
            ["ModuleData_ChallengeModule"] = """{"ChapterInfoList":[{"CollectTag":[true,true,true]},{"CollectTag":[true,true,false]}]}""",
        });
        // The saved progress is worth 600 gold and five points. The second restart loads the state
        // after payment, and an unchanged purse shows that nothing is paid twice.
        var rich = (gold + 600, points + 2 + 3);
        Assert.Equal(rich, Purse());
        Restart(Save());
        Assert.Equal(rich, Purse());
    }

    [Fact]
    public void Old_talents_follow_each_other_as_far_as_level_and_purse_allow()
    {
        var old = Player.TalentModule;
        Assert.Equal((0, 0), (old.GetTalentData(TalentType.Normal), old.GetNextIndex(TalentType.Normal)));
        // Until now the module named 0 as the next step. With fresh TalentData stored and InitData
        // run again, step 1 can be unlocked.
        SettingComponent.Instance.SetObject<object>("ModuleData_TalentModule", new TalentData());
        old.InitData();
        Player.AddProp(PropDefine.GoldCoin, 10_000);
        var gold = Purse().Gold;
        // Steps can't be skipped: 2 is refused while 1 is missing. Step 1 then costs 100 gold and
        // makes 2 the next.
        Assert.False(old.UnLockTalent(2, TalentType.Normal));
        Assert.True(old.UnLockTalent(1, TalentType.Normal));
        Assert.Equal((gold - 100, 2), (Purse().Gold, old.GetNextIndex(TalentType.Normal)));
        Assert.NotEmpty(old.GetAttributeInfo().AttrDic);
        for (var step = 2; step <= TalentModule.GetLevelLimit(); step++)
            Assert.True(old.UnLockTalent(step, TalentType.Normal));
        Assert.False(old.UnLockTalent(TalentModule.GetLevelLimit() + 1, TalentType.Normal));
        // Emptying the purse of points leaves the vital talent unaffordable, so its refusal
        // doesn't depend on gold.
        Player.CostProp((int)PropDefine.TalentPoint, Purse().Points);
        Assert.False(old.UnLockTalent(old.GetNextIndex(TalentType.Vital), TalentType.Vital));
    }

    private static (int Gold, int Points) Purse() => (Player.GetPropCount((int)PropDefine.GoldCoin), Player.GetPropCount((int)PropDefine.TalentPoint));
}
