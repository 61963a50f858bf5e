/*
 * Checks that stages on the road unlock with the player's progress, pay their reward once and
 * survive a save that names a stage the tables lack.
 */
using Vexa.Game.Player;
using Vexa.Samples;

namespace Vexa.Game.Tests.Player;

public sealed class RoadTests : PlayerFixture
{
    [Fact]
    public void A_stage_opens_with_its_chapter_and_pays_once()
    {
        Load(SavedPlayers.Middle);
        Player.RoadModule.RefreshAllUnlock();
        Assert.Equal(1, Player.RoadModule.GetUnlockPassMaxId());
        // Stage 2 lies beyond the highest unlocked one, so its reward is refused.
        Assert.False(Player.RoadModule.RequestReward(2));

        Load(SavedPlayers.Rich);
        Player.RoadModule.RefreshAllUnlock();
        Assert.Equal(20, Player.RoadModule.GetUnlockPassMaxId());
        var diamonds = Player.GetPropCount((int)PropDefine.Diamonds);
        Assert.True(Player.RoadModule.RequestReward(20));
        Assert.False(Player.RoadModule.RequestReward(20));
        // Two requests were made, but the 240 diamonds may arrive once.
        Assert.Equal(diamonds + 240, Player.GetPropCount((int)PropDefine.Diamonds));
    }

    [Fact]
    public void A_stage_that_an_update_took_away_leaves_no_chest_behind()
    {
        var save = Save();
        // Stage 99 stands for a row that is gone from the tables.
        save["ModuleData_RoadModule"] = """{"unlockDt":{"99":0}}""";
        Restart(save);
        Assert.False(Player.RoadModule.HasReward);
    }
}
