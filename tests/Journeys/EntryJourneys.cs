using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Tests;

namespace Vexa.Journeys;

/// <summary>The game moves between its entries: one is left before the next is entered, however quickly they are asked for.</summary>
public sealed class EntryJourneys : IDisposable
{
    private static readonly List<string> Calls = [];
    private readonly string folder = Directory.CreateTempSubdirectory("vexa-journey").FullName;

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

    [Fact]
    public void One_entry_is_left_before_the_next_is_entered()
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        using (var player = new Traveller(Path.Combine(folder, "player"), server.Address, ServerProcess.Key))
        {
            player.Tap("Guest");
            player.Read("Welcome, Player");
            var game = player.Host.Scene.Find<GameEnter>()!;
            game.Register<Town>(GameEnterDefine.Lobby);
            game.Register<Field>(GameEnterDefine.Battle);

            Ask(GameEnterDefine.Lobby);
            player.Host.Step(2);
            Assert.Empty(Calls);
            player.Host.Step(10);
            Ask(GameEnterDefine.Battle);
            player.Host.Step(10);
            Ask(GameEnterDefine.Lobby);
            Ask(GameEnterDefine.Battle);
            player.Host.Step(10);
            Assert.Equal(["into town", "out of town", "into the field", "out of the field", "into the field"], Calls);
        }
        Assert.Equal("out of the field", Calls[^1]);

        static void Ask(GameEnterDefine entry) => GameEventMgr.Instance.Send(GameEnterEvent.OnChangeEnter, entry);
    }
}
