using System.Runtime.InteropServices;

namespace Vexa.Engine.Hosts;

/// <summary>What the game takes from Linux. Nearly every desktop has it; without it the game would end without a word.</summary>
public static class SystemLibraries
{
    /// <summary>Each with the names that do, and the package that brings it.</summary>
    private static readonly (string[] Names, string Package)[] Needed =
    [
        (["libssl.so.3", "libssl.so.1.1"], "libssl3"),
        (["libfontconfig.so.1"], "libfontconfig1"),
        (["libX11.so.6"], "libx11-6"),
        (["libGLX.so.0", "libGL.so.1"], "libgl1"),
    ];

    /// <summary>Must come before anything is sealed, written or drawn.</summary>
    public static void Check()
    {
        if (!OperatingSystem.IsLinux())
            return;
        var missing = Needed.Where(static library => !library.Names.Any(static name => NativeLibrary.TryLoad(name, out _))).ToArray();
        if (missing.Length > 0)
        {
            throw new NoWindowException($"This system lacks {string.Join(", ", missing.Select(static library => library.Names[0]))}. "
                + $"On Debian and Ubuntu, install {string.Join(", ", missing.Select(static library => library.Package))}.");
        }
    }
}
