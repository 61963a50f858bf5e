using Vexa.Game.Battle;
using Vexa.Tests;

namespace Vexa.Journeys;

/// <summary>From the town into a fight and back, as often as one likes.</summary>
public sealed class FightJourneys : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vexa-journey").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_guest_fights_gives_up_and_goes_out_again()
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        using var player = new Traveller(Path.Combine(folder, "player"), server.Address, ServerProcess.Key);
        player.Tap("Guest");
        for (var fight = 0; fight < 2; fight++)
        {
            player.Read("Welcome, Player");
            player.Tap("m_btn_Start");
            player.See("LandscapeMainBattleView");
            Assert.True(player.Host.StepUntil(static () => GameState.IsStart && GameBattleManager.Instance.SceService.MonsterService.MonsterAmount > 0, 30));
            player.Tap("m_btn_pause");
            player.Tap("m_btn_home");
        }
        player.Read("Welcome, Player");
    }
}
