using Common;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vexa.Game.Online;

/// <summary>A copy on this machine of what must not be lost, for the case that the back end never gets it.</summary>
internal sealed class UnsentArchive(string folder)
{
    private readonly string path = Path.Combine(folder, "Unsent.json");
    private Task<Exception?> last = Task.FromResult<Exception?>(null);
    private bool hasFailed;

    /// <summary>Tells one state of the settings from another, whoever wrote it down.</summary>
    public static string DigestOf(JObject settings) => CommonFun.StringToMD5(new JArray(
        settings.Properties().OrderBy(static setting => setting.Name, StringComparer.Ordinal).Select(static setting => new JArray(setting.Name, setting.Value))).ToString(Formatting.None));

    /// <summary>Keeps the settings of a player, with the states that the back end may have by then.</summary>
    public void Keep(int player, JObject settings, params string[] former) => Do(() =>
        SafeFile.WriteText(path, writer => new JObject { ["player"] = player, ["former"] = new JArray(former), ["settings"] = settings }.WriteTo(new JsonTextWriter(writer))));

    /// <summary>The player's kept settings, if they go on from what the back end has; whatever is newer there wins.</summary>
    public JObject? Find(int player, string known)
    {
        try
        {
            if (!File.Exists(path))
                return null;
            var kept = ArchiveMgr.Parse(File.ReadAllText(path));
            return (int?)kept["player"] == player && kept["former"] is JArray former && former.Any(state => (string?)state == known)
                ? kept["settings"] as JObject : null;
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException or ArgumentException or FormatException)
        {
            Log.Error("The kept settings cannot be read: {0}", error.Message);
            return null;
        }
    }

    public void Forget() => Do(() => File.Delete(path));

    /// <summary>One after the other, and beside the game: no frame waits for the disk.</summary>
    private void Do(Action work)
    {
        last = last.ContinueWith(_ => Try(work), TaskScheduler.Default);
        GameRun.Scene.Answers.Await(last, error =>
        {
            if (error is not null && !hasFailed)
                Log.Error("The settings could not be kept on this machine: {0}", error.Message);
            hasFailed = error is not null;
        });
    }

    private static Exception? Try(Action work)
    {
        try
        {
            work();
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return error;
        }
    }
}
