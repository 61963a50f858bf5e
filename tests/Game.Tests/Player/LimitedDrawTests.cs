using GameConfig.Enum;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Player;

public sealed class LimitedDrawTests : PlayerFixture
{
    private const int Event = 77;

    public LimitedDrawTests()
    {
        AddRow("TbActivities", $$"""{ "ID": {{Event}}, "Enabled": true }""", like: 1);
        AddRow("TbActivityLimitedCardDraw", $$"""{ "ID": {{Event}}, "UnlockChapter": 2, "UnlockLevel": 1, "AdsTimes": 4, "AdsPool": [2, 101, 3, 103] }""", like: 1);
        ActivityMgr.Instance.Active();
    }

    private static ActivityLimitCardDraw? Draws => ActivityMgr.Instance.GetActive<ActivityLimitCardDraw>();

    [Fact]
    public void Its_time_begins_when_the_player_has_come_far_enough_and_goes_on_while_he_is_away()
    {
        Pass(TimeSpan.FromHours(100));
        Assert.Null(Draws);
        WinChapter();
        Assert.Equal(72, Draws!.GetRemainTime().TotalHours, 0);
        Draws.DrawWithGem();
        Restart(Save(), TimeSpan.FromHours(70));
        Assert.Equal(new(1, 0), Draws!.Data);
        Pass(TimeSpan.FromHours(3));
        Assert.Null(Draws);
    }

    [Fact]
    public void Later_draws_come_from_better_pools_and_one_without_a_pool_does_not_count()
    {
        WinChapter();
        var bag = Player.EquipmentAndBagModule;
        var before = bag.EquipmentInfoDic.Keys.ToArray();
        var draws = Draws!;
        for (var i = 0; i < 5; i++)
            draws.DrawWithAds();
        var finds = bag.EquipmentInfoDic.Values.Where(piece => !before.Contains(piece.UID)).Select(static piece => piece.Quality).ToArray();
        Assert.Equal((3, 3), (draws.Data.AdsTimes, finds.Length));
        Assert.Equal(1, finds.Count(static quality => quality == PropQuality.Yellow));
    }
}
