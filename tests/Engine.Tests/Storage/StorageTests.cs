/*
 * Checks what is kept on disk: preferences, secrets and the claim that gives one holder a folder.
 * Each test works in its own temporary folder, which Dispose removes with all it holds. Failures
 * are staged with real files and directories, and a log guard taken beforehand counts the lines
 * they cause.
 */
namespace Vexa.Engine.Tests;

public sealed class StorageTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vexa-storage").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Preferences_survive_the_run_and_a_broken_file_is_kept()
    {
        // The folder "deep" does not exist yet, so Save has to create it.
        var path = Path.Combine(folder, "deep", "preferences.json");
        var first = new Preferences(path);
        first.Set("volume", 0.1f);
        first.Set("steps", 7);
        first.Set("name", "叶\n\"x\"");
        first.Save();
        var second = new Preferences(path);
        // The last value asks for a number where text is stored and must get the fallback, 5.
        Assert.Equal((0.1f, 7, "叶\n\"x\"", 5), (second.GetFloat("volume"), second.GetInt("steps"), second.GetText("name"), second.GetInt("name", 5)));

        File.WriteAllText(path, "{ cut");
        using var log = new LogGuard();
        // Loading broken JSON does not throw: the preferences start empty, the text is kept beside
        // the file under ".unreadable", and one line is logged.
        Assert.False(new Preferences(path).Has("volume"));
        Assert.Equal("{ cut", File.ReadAllText(path + ".unreadable"));
        Assert.Single(log.Lines);

        File.WriteAllText(path, """{"name":null}""");
        Assert.Equal("nobody", new Preferences(path).GetText("name", "nobody"));
    }

    [Fact]
    public void Preferences_that_cannot_be_written_are_logged_once_and_written_when_they_can_be()
    {
        var path = Path.Combine(folder, "preferences.json");
        // A directory with the name of the unfinished file blocks the write. Both failing saves
        // together may log one line only.
        var obstacle = Directory.CreateDirectory(path + SafeFile.Unfinished);
        var preferences = new Preferences(path);
        preferences.Set("steps", 7);
        using var log = new LogGuard();
        preferences.Save();
        preferences.Save();
        Assert.Single(log.Lines);
        obstacle.Delete();
        // Nothing was set since the failures, so the preferences must still know that they have
        // something to write.
        preferences.Save();
        Assert.Equal(7, new Preferences(path).GetInt("steps"));
    }

    [Fact]
    public void Secrets_are_readable_by_the_player_alone()
    {
        var secrets = new Secrets(Path.Combine(folder, "secrets"));
        Assert.Equal("", secrets.Get("token"));
        secrets.Set("token", "abc");
        Assert.Equal("abc", secrets.Get("token"));
        // Windows has no Unix file modes and the call throws there.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path.Combine(folder, "secrets", "token")));
        // A secret's name becomes its file name, so a name that leads out of the folder is
        // refused.
        Assert.Throws<ArgumentException>(() => secrets.Get("../token"));
    }

    [Fact]
    public void Only_one_program_at_a_time_has_a_folder()
    {
        Assert.True(FolderClaim.TryTake(folder, out var first));
        Assert.False(FolderClaim.TryTake(folder, out _));
        first!.Dispose();
        Assert.True(FolderClaim.TryTake(folder, out var second));
        second!.Dispose();
    }

    [Fact]
    public async Task A_folder_is_waited_for_while_a_crashed_program_is_cleared_away()
    {
        FolderClaim.TryTake(folder, out var crashed);
        var waiting = Task.Run(() => FolderClaim.TryTake(folder, out var claim, TimeSpan.FromMinutes(1)) ? claim : null);
        // The pause lets the waiting task meet the taken folder first. The minute is only an upper
        // limit; the wait ends soon after the claim is released.
        await Task.Delay(50);
        crashed!.Dispose();
        using var claim = await waiting;
        Assert.NotNull(claim);
    }
}
