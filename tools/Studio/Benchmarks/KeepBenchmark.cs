using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Samples;

namespace Vexa.Studio;

/// <summary>Writes down all that a rich player has, as a fight does every three seconds.</summary>
internal sealed class KeepBenchmark : IBenchmark
{
    public string Name => "keep";

    public void Run(BenchmarkReport report)
    {
        using var host = new HeadlessHost(new HostSettings { PackagedFolder = Baked.Packs });
        GameRun.Begin(host);
        new PreviewStage(host, SavedPlayers.Rich).Show(nameof(LandscapeMainLobbyView));
        report.Measure(GameDataManager.Instance.SaveModuleData, warmUp: 50, runs: 200);
        GameRun.End();
    }
}
