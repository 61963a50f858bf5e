using Vexa.Engine;
using Vexa.Game.Online;
using Vexa.Samples;
using Vexa.Tests;

namespace Vexa.Journeys;

/// <summary>Somebody taps whatever he sees, at home and in fights, new things first.</summary>
public sealed class WanderingJourneys : IDisposable
{
    private const int Taps = 600;

    /// <summary>Ends the game.</summary>
    private const string Exit = "m_btn_Exit";

    /// <summary>Lies round a window, and closes it.</summary>
    private const string Mask = "ModalSprite(Clone)";

    private readonly string folder = Directory.CreateTempSubdirectory("vexa-journey").FullName;
    private readonly List<string> mistakes = [];
    private readonly Dictionary<string, int> tapped = [];
    private string last = "";

    public WanderingJourneys() => EngineLog.Written += Keep;

    public void Dispose()
    {
        EngineLog.Written -= Keep;
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(SavedPlayers.New)]
    [InlineData(SavedPlayers.Middle)]
    [InlineData(SavedPlayers.Rich)]
    public void Whoever_taps_whatever_he_sees_always_has_something_more_to_tap(string name)
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        Play(server, _ => ArchiveMgr.Instance.Collecting += () => SavedPlayers.Enter(name, ServerTimeMgr.Instance.GetNowTime()));
        Play(server, Wander);
        Assert.True(mistakes.Count == 0, string.Join(Environment.NewLine, mistakes));
    }

    private void Wander(Traveller player)
    {
        var (luck, books) = (new Random(1), new Books());
        books.Open();
        for (var i = 0; i < Taps; i++)
        {
            Assert.True(player.Host.StepUntil(() => player.FindTappable().Length > 0, 20), $"Nothing answers any more after {last}.");
            var next = player.FindTappable().Where(static panel => panel.Name != Exit).MinBy(panel => tapped.GetValueOrDefault(panel.PathInTree) + luck.NextDouble())!;
            last = next.PathInTree;
            tapped[last] = tapped.GetValueOrDefault(last) + 1;
            if (next.Name == Mask)
                player.TapAside();
            else
                player.Tap(next);
            // Some fingers are quicker than the windows.
            player.Host.StepSeconds(luck.Next(4) == 0 ? 0.1 : 0.5);
            mistakes.AddRange(books.Balance().Select(mistake => $"After {last}: {mistake}."));
        }
    }

    private void Play(ServerProcess server, Action<Traveller> play)
    {
        using var player = new Traveller(Path.Combine(folder, "player"), server.Address, ServerProcess.Key);
        player.Tap("Guest");
        player.EnterTown();
        play(player);
        player.Quit();
    }

    private void Keep(LogKind kind, string text, string stack)
    {
        if (kind is LogKind.Error or LogKind.Exception)
            mistakes.Add($"After {last}: {text}");
    }
}
