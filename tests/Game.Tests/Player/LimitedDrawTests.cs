/*
 * Checks a limited-time card draw from its unlock to its end: how long it runs, how it announces
 * itself and what its ad draws bring. The constructor adds one activity under a shared ID to the
 * activity, draw and popup tables. The tests win a chapter to open it and then reach it through
 * Draws, which is null before the unlock and after the end.
 */
using GameConfig.Enum;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.Player;

public sealed class LimitedDrawTests : PlayerFixture
{
    private const int Event = 77;

    public LimitedDrawTests()
    {
        // Each row is laid over a copy of the row that like names, so it holds just the fields
        // that matter here. All three must be in before Active is called.
        AddRow("TbActivities", $$"""{ "ID": {{Event}}, "Enabled": true }""", like: 1);
        AddRow("TbActivityLimitedCardDraw", $$"""{ "ID": {{Event}}, "UnlockChapter": 2, "UnlockLevel": 1, "AdsTimes": 4, "AdsPool": [2, 101, 3, 103] }""", like: 1);
        AddRow("TbPopup", $$"""{ "ID": {{Event}}, "ViewType": {{(int)PopupViewType.ActivityView}}, "ViewPopTime": 1, "ShowCondition": 9, "PopCondition": 3 }""", like: 5);
        ActivityMgr.Instance.Active();
    }

    private static ActivityLimitCardDraw? Draws => ActivityMgr.Instance.GetActive<ActivityLimitCardDraw>();

    [Fact]
    public void Its_time_begins_when_the_player_has_come_far_enough_and_goes_on_while_he_is_away()
    {
        Pass(TimeSpan.FromHours(100));
        Assert.Null(Draws);
        WinChapter();
        // The 72 hours are still whole although 100 went by before the win, so they count from the
        // unlock. The 70 hours away leave the activity and its one gem draw in place; 3 more make
        // 73 and end it.
        Assert.Equal(72, Draws!.GetRemainTime().TotalHours, 0);
        Draws.DrawWithGem();
        Restart(Save(), TimeSpan.FromHours(70));
        Assert.Equal(new(1, 0), Draws!.Data);
        Pass(TimeSpan.FromHours(3));
        Assert.Null(Draws);
    }

    [Fact]
    public void It_tells_of_itself_and_what_follows_waits_until_that_was_read()
    {
        WinChapter();
        var goesOn = false;
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.UpdateGuideListEvent, () => goesOn = true);
        PopupViewMgr.Instance.AddViewToPoPuList(Event);
        GameEventMgr.Instance.Send(LobbyEventDefine.SwitchMainViewEvent);
        Play(1);
        Assert.NotNull(UIManager.Instance.GetWindow<LimitedTimeActivityView>());
        Assert.False(goesOn);
        UIManager.Instance.CloseWindow<LimitedTimeActivityView>();
        Play(1);
        Assert.True(goesOn);
    }

    [Fact]
    public void Later_draws_come_from_better_pools_and_one_without_a_pool_does_not_count()
    {
        WinChapter();
        var bag = Player.EquipmentAndBagModule;
        var before = bag.EquipmentInfoDic.Keys.ToArray();
        var draws = Draws!;
        Assert.True(draws.HasAdsDraw);
        // The row allows four ad draws, but AdsPool names pools up to the third: 101 up to draw 2,
        // 103 for draw 3. The fourth finds none, so five calls leave a count of 3 and three new
        // pieces.
        for (var i = 0; i < 5; i++)
            draws.DrawWithAds();
        Assert.False(draws.HasAdsDraw);
        var finds = bag.EquipmentInfoDic.Values.Where(piece => !before.Contains(piece.UID)).Select(static piece => piece.Quality).ToArray();
        Assert.Equal((3, 3), (draws.Data.AdsTimes, finds.Length));
        Assert.Equal(1, finds.Count(static quality => quality == PropQuality.Yellow));
    }
}
