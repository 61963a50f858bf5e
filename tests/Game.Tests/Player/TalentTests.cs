using Vexa.Game.Flow;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Player;

public sealed class TalentTests : PlayerFixture
{
    /// <summary>What gold raises first, a row of InSkillTalent.</summary>
    private const int Health = 1;

    private static TalentNewModule Talents => Player.TalentNewModule;

    private static float HealthInBattle => AttributeBridgeManager.Instance.GetNewAllOutSideAttributeInfo().ModuleAttr.TalentDic![Health];

    [Fact]
    public void Drawn_talents_come_back_as_points_and_each_reset_is_dearer()
    {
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
        Talents.ResetExtraTalent();
        Assert.Equal(points + 3, Player.GetPropCount((int)PropDefine.TalentPoint));
    }

    [Fact]
    public void Points_ask_for_nothing_once_all_stars_are_at_their_brightest()
    {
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
        var rich = (gold + 600, points + 2 + 3);
        Assert.Equal(rich, Purse());
        Restart(Save());
        Assert.Equal(rich, Purse());
    }

    private static (int Gold, int Points) Purse() => (Player.GetPropCount((int)PropDefine.GoldCoin), Player.GetPropCount((int)PropDefine.TalentPoint));
}
