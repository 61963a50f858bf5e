using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game;
using Vexa.Server;

// The back end runs inside the game unless VEXA_SERVER names another one, which has to share its key as VEXA_ENVELOPE_KEY.
using var host = new WindowHost(new HostSettings());
var address = Environment.GetEnvironmentVariable("VEXA_SERVER");
var key = Environment.GetEnvironmentVariable("VEXA_ENVELOPE_KEY") ?? EnvelopeKey.Shared(host.Secrets);
BackEnd? server = null;
if (address is null)
{
    // The window belongs to this thread, so it has to wait by itself.
    server = BackEnd.Start(new BackEndOptions { DataFolder = Path.Combine(host.WritableFolder, "Server"), EnvelopeKey = key }).GetAwaiter().GetResult();
    address = server.Address;
}

Launcher.Start(host, address, key);
while (!host.IsOver)
    host.Turn();
GameRun.End();
if (server is not null)
    server.DisposeAsync().AsTask().GetAwaiter().GetResult();
