/*
 * Starts the two test battles from the cheat window, in a signed-in game against a server process
 * of its own, and checks that each button leads to its own map.
 */
using Vexa.Game.Battle;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Tests;

namespace Vexa.Journeys;

/// <summary>Whoever builds the game has fields of his own to try things out.</summary>
public sealed class DeveloperJourneys : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vexa-journey").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("m_btn_BottomTest", 8888888)]
    [InlineData("m_btn_BottomTest1", 9999999)]
    public void A_test_battle_starts_at_one_tap(string button, int field)
    {
        // Player and server are disposed of in reverse order when the test ends, before `Dispose`
        // deletes the folder that both use.
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        using var player = new Traveller(Path.Combine(folder, "player"), server.Address, ServerProcess.Key);
        player.Tap("Guest");
        player.EnterTown();
        // A fight that was kept for later gives way.
        GameDataManager.Instance.KeepAreaChapterBattle(1);
        UIManager.Instance.ShowWindow<GMCheatView>();
        player.Tap(button);
        player.See("LandscapeMainBattleView");
        // A started state is not enough: the battle must also have brought a monster within the
        // limit of 30.
        Assert.True(player.Host.StepUntil(static () => GameState.IsStart && GameBattleManager.Instance.SceService.MonsterService.MonsterAmount > 0, 30));
        Assert.Equal(field, GameBattleManager.Instance.SceService.OutSideAttributeInfo.EchoInfo.MapID);
    }
}
