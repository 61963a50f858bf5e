/*
 * Claims the player's folder, then reads the key and, if no address is given, starts a back end on
 * background tasks while this thread opens the window. What goes wrong with the back end or the
 * launch is explained in that window, whose loop still runs. Storage and framework errors that
 * escape the inner block go to StartFailure and end in exit code 1.
 */
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game;
using Vexa.Server;

// The back end runs inside the game unless VEXA_SERVER names another one, which has to share its key as VEXA_ENVELOPE_KEY.
try
{
    SystemLibraries.Check();
    var settings = new HostSettings();
    var dataFolder = Path.Combine(settings.PlayerFolder, "Server");
    var address = Environment.GetEnvironmentVariable("VEXA_SERVER");
    var isAlone = FolderClaim.TryTake(settings.PlayerFolder, out var claim, patience: TimeSpan.FromSeconds(2));
    // Declared before the host, so it is let go last, after the back end has stopped and the
    // window is gone.
    using var held = claim;
    var readingKey = Task.Run(() => Environment.GetEnvironmentVariable("VEXA_ENVELOPE_KEY") ?? EnvelopeKey.Shared(settings.OpenSecrets()));
    // StartServer awaits readingKey, so that task has to exist first.
    var starting = address is null && isAlone ? Task.Run(StartServer) : null;

    // The window belongs to this thread, so it has to wait by itself.
    using var host = new WindowHost(settings);
    BackEnd? server = null;
    try
    {
        // GetResult throws the task's own exception, not an AggregateException, so the filters
        // below can recognise it.
        server = starting?.GetAwaiter().GetResult();
        if (isAlone)
            Launcher.Start(host, server?.Address ?? address!, readingKey.GetAwaiter().GetResult());
        else
            Launcher.Explain(host, LoadText.Instance.Label_Runs_Already);
    }
    catch (Exception error) when (BackEnd.IsDamage(error))
    {
        var hasCopy = BackEnd.PutAside(dataFolder);
        Launcher.Explain(host, hasCopy ? LoadText.Instance.Label_Data_Copied : LoadText.Instance.Label_Data_Damaged);
    }
    catch (Exception error) when (BackEnd.IsStorageFailure(error))
    {
        Launcher.Explain(host, StorageError());
    }
    catch (FormatException error)
    {
        Launcher.Explain(host, error.Message);
    }
    host.Run();
    GameRun.End();
    // Null with an outside back end, a folder already claimed or a failed start.
    server?.DisposeAsync().AsTask().GetAwaiter().GetResult();
    return 0;

    async Task<BackEnd> StartServer() =>
        await BackEnd.Start(new BackEndOptions { DataFolder = dataFolder, EnvelopeKey = await readingKey, HasOnePlayer = true });
}
catch (NoWindowException error)
{
    StartFailure.Tell(error.Message);
    return NoWindowException.ExitCode;
}
catch (Exception error) when (BackEnd.IsStorageFailure(error))
{
    StartFailure.Tell($"{StorageError()} ({error.Message})");
    return 1;
}
catch (FrameworkException error)
{
    StartFailure.Tell($"{LoadText.Instance.Label_Load_Incomplete} ({error.Message})");
    return 1;
}

static string StorageError() => string.Format(LoadText.Instance.Label_Storage_Error, new HostSettings().PlayerFolder);
