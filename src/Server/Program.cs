/*
 * Runs the back end as a console program: it reads the arguments, starts the server and waits for
 * its end. The exit code is 0 after help or a normal end, and 1 for a bad port or a storage
 * failure.
 */
using Vexa.Engine;
using Vexa.Server;

if (args.Contains("--help"))
{
    Console.WriteLine("""
        Runs the game's back end alone, on this machine.

          --data FOLDER   where the players' data lies (default: vexa-server in your data folder)
          --port PORT     default 5280
        The envelope key, which the clients share, is read from VEXA_ENVELOPE_KEY or from the secrets in the data folder.
        """);
    return 0;
}

// Parsing as ushort sets the range; 0 passes and takes a free port.
if (!ushort.TryParse(Argument("--port") ?? "5280", out var port))
{
    Console.Error.WriteLine("A port is a number up to 65535, such as 5280.");
    return 1;
}
var folder = Argument("--data") ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "vexa-server");
try
{
    // The key from the environment wins; only when the variable is not set are the secrets opened,
    // and a key made if need be.
    await using var server = await BackEnd.Start(new BackEndOptions
    {
        DataFolder = folder,
        EnvelopeKey = Environment.GetEnvironmentVariable("VEXA_ENVELOPE_KEY") ?? EnvelopeKey.Shared(new Secrets(Path.Combine(folder, "secrets"))),
        Port = port,
    });
    Console.WriteLine($"The back end listens at {server.Address}");
    await server.WaitForEnd();
    return 0;
}
catch (Exception error) when (BackEnd.IsStorageFailure(error))
{
    Console.Error.WriteLine($"The back end cannot start: {error.Message} (Its data lies in {folder}.)");
    if (BackEnd.IsDamage(error))
        Console.Error.WriteLine("Move players.db away from there, and the next start goes on from spare.db.");
    return 1;
}

// Null when the name is missing or stands last, so the caller's default applies.
string? Argument(string name) => Array.IndexOf(args, name) is >= 0 and var place && place + 1 < args.Length ? args[place + 1] : null;
