/*
 * Wins the same loot again and again, kills the game after a different number of steps each time,
 * and checks that the gold arrives once. Play ends by killing the server without quitting, so only
 * what was stored by then survives. Each round first looks at what the round before has left, and
 * a last Play checks the final one.
 */
using Vexa.Game.Flow;
using Vexa.Game.Player;
using Vexa.Tests;

namespace Vexa.Journeys;

/// <summary>A player wins, and the game is killed before, while or after he gets what he has won.</summary>
public sealed class SettlementJourneys : IDisposable
{
    private const int Loot = 70;
    /// <summary>
    /// Counted from zero, so only rounds of 7 steps or more reach the settling; those of 1 to 6 are
    /// killed before it.
    /// </summary>
    private const int StepsToLobby = 6;

    private readonly string folder = Directory.CreateTempSubdirectory("vexa-journey").FullName;

    private static int Gold => GameDataManager.Instance.GetPropCount((int)PropDefine.GoldCoin);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Rewards_are_there_exactly_once_whenever_the_game_is_killed()
    {
        var had = 0;
        Play(_ => had = Gold);
        foreach (var steps in (int[])[1, 2, 3, 4, 6, 7, 8, 10, 15, 30])
        {
            Play(player =>
            {
                Look();
                AttributeBridgeManager.Instance.OnSettleEcho(new SettleInfo
                {
                    EchoInfo = new EchoInfo { Type = WarType.CoinChallenge }, Pass = true,
                    PropList = new() { [(int)PropDefine.GoldCoin] = new SettlePropInfo((int)PropDefine.GoldCoin, Loot) },
                });
                for (var step = 0; step < steps; step++)
                {
                    if (step == StepsToLobby)
                        Assert.True(AttributeBridgeManager.Instance.TrySettle());
                    player.Host.Step();
                }
            });
            // Expected in full however early the kill came: ten rounds of 70 make 700 more than at
            // the start.
            had += Loot;
        }
        Play(_ => Look());

        void Look()
        {
            // Nothing may be left to settle once he is in town, or the loot could be paid again.
            Assert.False(AttributeBridgeManager.Instance.TrySettle());
            Assert.Equal(had, Gold);
        }
    }

    /// <summary>Starts game and back end, which are one program, and in the end kills both.</summary>
    private void Play(Action<Traveller> play)
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        using var player = new Traveller(Path.Combine(folder, "player"), server.Address, ServerProcess.Key);
        player.Tap("Guest");
        player.EnterTown();
        play(player);
        server.Kill();
    }
}
