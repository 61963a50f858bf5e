/*
 * Starts the game's entry component on a temporary folder whose boot files are absent, empty or
 * broken, and checks after one second that neither the timers nor the roles have started.
 */
using CManager;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Actors;

namespace Vexa.Game.Tests.Actors;

public sealed class BootTests
{
    [Theory]
    [InlineData("{}", null)]
    [InlineData("{}", "{ broken")]
    [InlineData("", "{}")]
    public void Nothing_starts_while_a_boot_file_is_missing_or_broken(string version, string? checkList)
    {
        var folder = Directory.CreateTempSubdirectory("vexa").FullName;
        Directory.CreateDirectory(folder + "/ab");
        File.WriteAllText(folder + "/ab/version.txt", version);
        // A null checkList stands for a file that is not there, which differs from one with
        // unreadable text.
        if (checkList is not null)
            File.WriteAllText(folder + "/ab/checkList.json", checkList);
        using var host = new HeadlessHost(new HostSettings { PackagedFolder = folder });
        GameRun.Begin(host);
        host.Scene.Add("Start").Add<SpMain>();
        host.StepSeconds(1);
        Assert.Equal((false, false), (TimerManager.Instance.IsRunning, RoleManager.Instance.IsActivity));
        GameRun.End();
        Directory.Delete(folder, recursive: true);
    }
}
