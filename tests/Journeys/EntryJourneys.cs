/*
 * Sends requests to change the game's entry and checks in which order entries are entered and
 * left. The nested entries write each call into the static Calls, which the tests compare with the
 * expected sequence. Play starts a server and a player, brings him to town and hands over the
 * scene's GameEnter. A test registers its entries there before it asks for them, then steps the
 * host, because a change takes effect in later steps.
 */
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Tests;

namespace Vexa.Journeys;

/// <summary>The game moves between its entries: one is left before the next is entered, however quickly they are asked for.</summary>
public sealed class EntryJourneys : IDisposable
{
    private static readonly List<string> Calls = [];
    private readonly string folder = Directory.CreateTempSubdirectory("vexa-journey").FullName;

    /// <summary>
    /// xUnit builds a new instance for each test but Calls is static, so what an earlier test
    /// recorded has to go.
    /// </summary>
    public EntryJourneys() => Calls.Clear();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private sealed class Town : IAppEnter
    {
        public void OnEnter() => Calls.Add("into town");
        public void OnLeave() => Calls.Add("out of town");
    }

    private sealed class Field : IAppEnter
    {
        public void OnEnter() => Calls.Add("into the field");
        public void OnLeave() => Calls.Add("out of the field");
    }

    private sealed class Ruin : IAppEnter
    {
        public void OnEnter() => Fail("into the ruin");
        public void OnLeave() => Fail("out of the ruin");

        private static void Fail(string call)
        {
            // Recorded before the throw, so that a failed attempt still shows in the order.
            Calls.Add(call);
            throw new InvalidOperationException("The ruin has collapsed.");
        }
    }

    [Fact]
    public void One_entry_is_left_before_the_next_is_entered()
    {
        Play(static (player, game) =>
        {
            game.Register<Town>(GameEnterDefine.Lobby);
            game.Register<Field>(GameEnterDefine.Battle);
            Ask(GameEnterDefine.Lobby);
            player.Host.Step(2);
            // Two steps are too few: sending the event does not itself enter anything.
            Assert.Empty(Calls);
            player.Host.Step(10);
            Ask(GameEnterDefine.Battle);
            player.Host.Step(10);
            Ask(GameEnterDefine.Lobby);
            Ask(GameEnterDefine.Battle);
            // With no step between the two requests only the later one counts: the field is left
            // and entered anew, and the town does not appear.
            player.Host.Step(10);
            // Nobody has registered this one.
            Ask(GameEnterDefine.ActionRPGBattleEntry);
            player.Host.Step(10);
            Assert.Equal(["into town", "out of town", "into the field", "out of the field", "into the field"], Calls);
        });
        // Play has shut the game down by now, which leaves the last entry.
        Assert.Equal("out of the field", Calls[^1]);
    }

    [Fact]
    public void Who_cannot_get_into_an_entry_finds_himself_in_the_lobby() => Play(static (player, game) =>
    {
        game.Register<Town>(GameEnterDefine.Lobby);
        game.Register<Ruin>(GameEnterDefine.Battle);
        Ask(GameEnterDefine.Battle);
        player.Host.Step(20);
        Assert.Equal(["into the ruin", "out of the ruin", "into town"], Calls);
    });

    private static void Ask(GameEnterDefine entry) => GameEventMgr.Instance.Send(GameEnterEvent.OnChangeEnter, entry);

    private void Play(Action<Traveller, GameEnter> play)
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        using var player = new Traveller(Path.Combine(folder, "player"), server.Address, ServerProcess.Key);
        player.Tap("Guest");
        player.EnterTown();
        play(player, player.Host.Scene.Find<GameEnter>()!);
    }
}
