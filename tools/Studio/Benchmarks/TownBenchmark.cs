/*
 * Shows the lobby of a saved player on a host without a window, adds 25 robots and times single
 * steps with drawing switched on. The game run begins before the lobby is shown and ends before
 * the host is disposed of.
 */
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Samples;

namespace Vexa.Studio;

/// <summary>A step of the lobby while nobody touches it and the town is full.</summary>
internal sealed class TownBenchmark : IBenchmark
{
    private const int FullTown = 25;

    public string Name => "town";

    public void Run(BenchmarkReport report)
    {
        // Declared first and so disposed of last: the process stays on one core until the host is
        // gone.
        using var core = new OneCore();
        using var host = new HeadlessHost(new HostSettings { Width = 1440, Height = 720, PackagedFolder = Baked.Packs });
        host.Drawing.IsOn = true;
        GameRun.Begin(host);
        new PreviewStage(host, SavedPlayers.Rich).Show(nameof(LandscapeMainLobbyView));
        host.StepSeconds(1);
        for (var people = 0; people < FullTown; people++)
            GameDataManager.Instance.LobbySceneModule.Robot!.CreateRobot();
        report.Measure(() => host.Step(), warmUp: 200, runs: 500);
        GameRun.End();
    }
}
