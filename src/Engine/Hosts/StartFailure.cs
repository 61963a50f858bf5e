using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Vexa.Engine.Hosts;

/// <summary>Tells a player why the game cannot start, when there is no window to tell it in.</summary>
public static partial class StartFailure
{
    private const uint ErrorSign = 0x10;

    /// <summary>What shows a text on Linux desktops and macOS; the first that is there does.</summary>
    private static readonly string[][] Messengers =
    [
        ["zenity", "--error", "--no-markup", "--text"],
        ["kdialog", "--error"],
        ["notify-send", "--urgency=critical"],
        ["osascript", "-e", "on run texts", "-e", "display alert (item 1 of texts)", "-e", "end run"],
    ];

    public static void Tell(string reason)
    {
        Console.Error.WriteLine(reason);
        // Who starts the game by a click sees no terminal.
        if (OperatingSystem.IsWindows())
        {
            if (GetConsoleWindow() == 0)
                ShowMessage(0, reason, new HostSettings().Title, ErrorSign);
        }
        else if (Console.IsErrorRedirected)
        {
            _ = Messengers.Any(messenger => TryStart(messenger, reason));
        }
    }

    private static bool TryStart(string[] messenger, string reason)
    {
        try
        {
            using var program = Process.Start(messenger[0], [.. messenger[1..], reason]);
            return true;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    [LibraryImport("kernel32")]
    private static partial nint GetConsoleWindow();

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowMessage(nint owner, string text, string title, uint kind);
}
