/*
 * Follows one service of LiteServiceMgr through registering, starting, switching and disposing.
 * Helper raises the static running when it starts and lowers it when it is disposed, so a second
 * start would show as 2 and a second disposal as -1. Begin registers it twice on purpose and
 * starts the services.
 */
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Lobby;

namespace Vexa.Game.Tests.Player;

public sealed class LiteServiceTests
{
    private static int running;

    [Fact]
    public void A_service_runs_once_until_the_player_switches_it_off_for_good()
    {
        using var host = new HeadlessHost();
        Begin(host);
        Services.StartUp();
        Assert.Equal((1, true), (running, Services.GetServiceStatus<Helper>()));
        Services.SetServiceEnable<Helper>(true);
        Services.SetServiceEnable<Helper>(false);
        // The same host begins again, and registering and starting must not bring back a service
        // that was switched off.
        Begin(host);
        Assert.Equal((0, false), (running, Services.GetServiceStatus<Helper>()));
        Services.SetServiceEnable<Helper>(true);
        Assert.Equal((1, true), (running, Services.GetServiceStatus<Helper>()));
        Services.Dispose();
        // Switching off after Dispose must not dispose Helper a second time, and StartUp must
        // leave it off.
        Services.SetServiceEnable<Helper>(false);
        Services.StartUp();
        Assert.Equal((0, false), (running, Services.GetServiceStatus<Helper>()));
        GameRun.End();
    }

    private static LiteServiceMgr Services => LiteServiceMgr.Instance;

    private static void Begin(Host host)
    {
        GameRun.Begin(host);
        Services.RegistService<Helper>();
        Services.RegistService<Helper>();
        Services.StartUp();
    }

    private sealed class Helper : ILiteService
    {
        public void OnStartUp() => running++;

        public void OnDispose() => running--;
    }
}
