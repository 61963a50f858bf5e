/*
 * Starts Studio as a separate process, passes it a command and compares what it prints. On Linux
 * the on-screen tool launches it.
 */
using System.Diagnostics;
using Vexa.Engine.Hosts;

namespace Vexa.Studio.Tests;

/// <summary>What only a real window shows. It belongs to a program's main thread, so Studio runs as a process of its own.</summary>
public sealed class WindowTests
{
    [Fact]
    public void Fifty_visits_in_the_window_leave_no_texture_sound_or_node_behind() =>
        Assert.Equal("Nothing stays behind.", Run("leftovers", "lists"));

    private static string Run(params string[] arguments)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Vexa.Studio.dll");
        var start = OperatingSystem.IsLinux()
            ? new ProcessStartInfo(Path.Combine(Baked.ProjectFolder, "tools", "on-screen"), ["dotnet", program, .. arguments])
            : new ProcessStartInfo("dotnet", [program, .. arguments]);
        (start.RedirectStandardOutput, start.RedirectStandardError) = (true, true);
        using var studio = Process.Start(start)!;
        // Read alongside the output: if one pipe filled up while only the other was being read,
        // both processes would wait forever.
        var complaints = studio.StandardError.ReadToEndAsync();
        var said = studio.StandardOutput.ReadToEnd().Trim();
        studio.WaitForExit();
        // Comes before the check for 0, so that a machine without a window skips the test instead
        // of failing it.
        Assert.SkipWhen(studio.ExitCode == NoWindowException.ExitCode, complaints.Result);
        Assert.True(studio.ExitCode == 0, $"{said}\n{complaints.Result}");
        return said;
    }
}
