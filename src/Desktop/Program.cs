using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game;
using Vexa.Server;

// The back end runs inside the game unless VEXA_SERVER names another one, which has to share its key as VEXA_ENVELOPE_KEY.
var settings = new HostSettings();
var address = Environment.GetEnvironmentVariable("VEXA_SERVER");
var key = Environment.GetEnvironmentVariable("VEXA_ENVELOPE_KEY") ?? EnvelopeKey.Shared(settings.OpenSecrets());
var starting = address is null
    ? Task.Run(() => BackEnd.Start(new BackEndOptions { DataFolder = Path.Combine(settings.PlayerFolder, "Server"), EnvelopeKey = key }))
    : null;
try
{
    // The window belongs to this thread, so it has to wait by itself.
    using var host = new WindowHost(settings);
    var server = starting?.GetAwaiter().GetResult();
    Launcher.Start(host, server?.Address ?? address!, key);
    host.Run();
    GameRun.End();
    server?.DisposeAsync().AsTask().GetAwaiter().GetResult();
    return 0;
}
catch (NoWindowException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
