using System.Runtime.InteropServices;

namespace Vexa.Engine.Hosts;

/// <summary>
/// What stands on the keys of this machine. The game knows keys by their places and gives them the names of an American keyboard; a
/// French one has an A where that has its Q.
/// </summary>
internal static unsafe partial class KeyLetters
{
    private const uint CodeToKey = 1;
    private const uint UsualKeyboard = 0x100;

    /// <summary>More than the state of a keyboard takes; it begins with the layout that is chosen.</summary>
    private const int StateSize = 64;

    /// <summary>Linux desktops count keys from here.</summary>
    private const int FirstCode = 8;

    /// <summary>The rows of letters, each with the code of its first key.</summary>
    private static readonly (string Letters, int Code)[] Rows = [("QWERTYUIOP", 16), ("ASDFGHJKL", 30), ("ZXCVBNM", 44)];

    /// <summary>None where a key has no Latin letter or the system does not tell.</summary>
    public static char? Find(Key key)
    {
        var name = $"{key}";
        var row = Array.Find(Rows, row => name.Length == 1 && row.Letters.Contains(name[0]));
        if (row.Letters is null)
            return null;
        var code = row.Code + row.Letters.IndexOf(name[0]);
        var found = OperatingSystem.IsWindows() ? (char)MapVirtualKey((uint)code, CodeToKey)
            : OperatingSystem.IsLinux() ? FindOnDesktop(code + FirstCode) : '\0';
        return char.IsAsciiLetter(found) ? char.ToUpperInvariant(found) : null;
    }

    private static char FindOnDesktop(int code)
    {
        var display = XOpenDisplay(0);
        if (display == 0)
            return '\0';
        var state = stackalloc byte[StateSize];
        var layout = XkbGetState(display, UsualKeyboard, state) == 0 ? state[0] : 0;
        var letter = (char)XkbKeycodeToKeysym(display, (byte)code, layout, 0);
        _ = XCloseDisplay(display);
        return letter;
    }

    [LibraryImport("user32", EntryPoint = "MapVirtualKeyW")]
    private static partial uint MapVirtualKey(uint code, uint wish);

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XkbGetState(nint display, uint keyboard, byte* state);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XkbKeycodeToKeysym(nint display, byte code, int layout, int level);
}
