using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game;
using Vexa.Server;

// The back end runs inside the game unless VEXA_SERVER names another one, which has to share its key as VEXA_ENVELOPE_KEY.
var settings = new HostSettings();
var address = Environment.GetEnvironmentVariable("VEXA_SERVER");
var readingKey = Task.Run(() => Environment.GetEnvironmentVariable("VEXA_ENVELOPE_KEY") ?? EnvelopeKey.Shared(settings.OpenSecrets()));
var starting = address is null ? Task.Run(StartServer) : null;
try
{
    // The window belongs to this thread, so it has to wait by itself.
    using var host = new WindowHost(settings);
    BackEnd? server = null;
    try
    {
        server = starting?.GetAwaiter().GetResult();
        Launcher.Start(host, server?.Address ?? address!, readingKey.GetAwaiter().GetResult());
    }
    catch (Exception error) when (BackEnd.IsStorageFailure(error))
    {
        Launcher.Explain(host, LoadText.Instance.Label_Storage_Error);
    }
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

async Task<BackEnd> StartServer() =>
    await BackEnd.Start(new BackEndOptions { DataFolder = Path.Combine(settings.PlayerFolder, "Server"), EnvelopeKey = await readingKey });
