/*
 * Checks the windows that open by themselves when the player comes back to the lobby.
 * NextDayTrigger only prepares them; BackToHomeTrigger, sent by ComeHome, brings up the first, and
 * closing one lets the next come. Entering a battle stops the row until the next return.
 * UpdateGuideListEvent tells that nothing is left to show.
 */
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Player;

/// <summary>What comes by itself comes one after the other, and keeps nobody from playing.</summary>
public sealed class PopupTests : PlayerFixture
{
    private static GameEventMgr Events => GameEventMgr.Instance;

    private static string[] Shown => [.. UIManager.Instance.GetAllWindowList().Select(static window => window.name)];

    [Fact]
    public void A_new_day_brings_one_window_after_the_other_and_the_rest_waits_until_after_the_next_battle()
    {
        Load(SavedPlayers.Middle);
        var queue = PopupViewMgr.Instance;
        Events.Send(ModuleEvent.NextDayTrigger);
        Assert.Empty(Shown);
        Assert.Equal(nameof(LandscapeMainNewSignInView), ComeHome());
        UIManager.Instance.CloseWindow<LandscapeMainNewSignInView>();
        Play(1);
        Assert.Equal([nameof(LandscapeRecruitsReportView)], Shown);

        Events.Send(GameEnterEvent.OnChangeEnter, GameEnterDefine.Battle);
        // Closing the windows would normally call up the next one, but after the change to battle
        // none may follow.
        UIManager.Instance.CloseAllWindows();
        Play(1);
        Assert.Empty(Shown);
        Assert.False(queue.IsHadPopupView);

        Assert.Equal(nameof(LandscapeHeroPurchaseView), ComeHome());
        var goesOn = false;
        Events.AddEventListener(LobbyEventDefine.UpdateGuideListEvent, () => goesOn = true);
        // The names are not known beforehand, so whatever is open gets closed and a second is
        // played for the next. The guide must wait until the last is gone.
        while (Shown is [var left, ..])
        {
            Assert.False(goesOn);
            UIManager.Instance.CloseWindow(left);
            Play(1);
        }
        Assert.True(goesOn);
    }

    [Fact]
    public void The_calendar_does_not_come_to_who_has_its_gift_already()
    {
        Load(SavedPlayers.Middle);
        // Touched before the event, so that the manager is there to hear of the new day.
        _ = PopupViewMgr.Instance;
        Events.Send(ModuleEvent.NextDayTrigger);
        Assert.True(Player.MainSignInModule.TryGetReward(Player.MainSignInModule.GetCanClaimDay()));
        Assert.Equal(nameof(LandscapeRecruitsReportView), ComeHome());
    }

    private string ComeHome()
    {
        Events.Send(ModuleEvent.BackToHomeTrigger);
        Play(1);
        // Fails if two windows are open at once, and otherwise returns the name of the one.
        return Assert.Single(Shown);
    }
}
