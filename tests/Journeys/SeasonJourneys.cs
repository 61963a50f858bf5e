/*
 * Checks that season points picked up in a fight and the gift of a tier survive a restart
 * unchanged. The first Play brings a prepared player into the save, the second earns points, wins
 * the chapter and takes the gift, and the third compares the season with what was noted. The
 * sessions share one player folder and one server, so their order matters.
 */
using Vexa.Game.Battle;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Samples;
using Vexa.Tests;

namespace Vexa.Journeys;

/// <summary>A player picks up what a boss of the fight leaves for the season, takes a tier's gift, and finds both the next day.</summary>
public sealed class SeasonJourneys : IDisposable
{
    private const int BossDrop = 4;

    private readonly string folder = Directory.CreateTempSubdirectory("vexa-journey").FullName;

    private static GameDataManager Player => GameDataManager.Instance;

    private static (int Points, int Tickets, string Taken) Season => (
        Player.SeasonModule.seasonData.point, Player.GetPropCount((int)PropDefine.SummonTicket), string.Join(' ', Player.SeasonModule.seasonData.rewarded));

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Points_of_a_fight_and_the_gift_of_a_tier_are_there_once()
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        // The handler runs when the archive raises Collecting, so the player is there from the
        // next session on.
        Play(server, _ => ArchiveMgr.Instance.Collecting += () => SavedPlayers.Enter(SavedPlayers.Middle, ServerTimeMgr.Instance.GetNowTime()));
        var had = default((int, int, string));
        Play(server, player =>
        {
            // Noted before the fight, as both waits below measure against it.
            var before = Season;
            player.GoHome();
            player.GoOut();
            player.See("LandscapeMainBattleView");
            // The window can show before the fight has started, and the drop needs a running one.
            Assert.True(player.Host.StepUntil(static () => GameState.IsStart, 30));
            var battle = GameBattleManager.Instance.SceService;
            battle.MapService.DropItems(battle.HeroService.HeroPosition.X, battle.HeroService.HeroPosition.Y, BossDrop);
            Assert.True(player.Host.StepUntil(() => Season.Points > before.Points, 20));
            player.Win(Player.AreaChapterModule.GetUnLockChapterId());
            player.See("m_btn_Start");
            player.GoHome();

            player.Tap("m_text_SeasonProgress");
            player.Tap("m_go_Ready");
            // Waits for exactly two tickets more than before the fight, so a larger gift would
            // fail as well.
            Assert.True(player.Host.StepUntil(() => Season.Tickets == before.Tickets + 2, 5));
            had = Season;
        });
        Play(server, _ => Assert.Equal(had, Season));
    }

    private void Play(ServerProcess server, Action<Traveller> play)
    {
        using var player = new Traveller(Path.Combine(folder, "player"), server.Address, ServerProcess.Key);
        player.Tap("Guest");
        player.EnterTown();
        play(player);
        player.Quit();
    }
}
