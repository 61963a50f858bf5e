using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Writes baked files only when they differ, so that nothing behind them is built again for nothing.</summary>
public static class BakedFile
{
    /// <summary>True when the file was new or another one.</summary>
    public static bool Write(string path, string text)
    {
        if (File.Exists(path) && File.ReadAllText(path) == text)
            return false;
        SafeFile.WriteText(path, text);
        return true;
    }

    /// <summary>Deletes files below a folder that no source asks for any more.</summary>
    public static void Sweep(string folder, string pattern, IReadOnlySet<string> wanted)
    {
        if (!Directory.Exists(folder))
            return;
        // Some systems know two slashes, so that one file can be spelled in several ways.
        var kept = wanted.Select(Path.GetFullPath).ToHashSet();
        foreach (var file in Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories))
        {
            if (!kept.Contains(Path.GetFullPath(file)))
                File.Delete(file);
        }
    }
}
