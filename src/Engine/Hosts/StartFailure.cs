using System.Runtime.InteropServices;

namespace Vexa.Engine.Hosts;

/// <summary>Tells a player why the game cannot start, when there is no window to tell it in.</summary>
public static partial class StartFailure
{
    private const uint ErrorSign = 0x10;

    public static void Tell(string reason)
    {
        Console.Error.WriteLine(reason);
        // Windows starts the players' game without a terminal.
        if (OperatingSystem.IsWindows() && GetConsoleWindow() == 0)
            ShowMessage(0, reason, new HostSettings().Title, ErrorSign);
    }

    [LibraryImport("kernel32")]
    private static partial nint GetConsoleWindow();

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowMessage(nint owner, string text, string title, uint kind);
}
