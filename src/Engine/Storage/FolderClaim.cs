using System.Diagnostics;

namespace Vexa.Engine;

/// <summary>Keeps two programs from writing into one folder at a time; it ends with the program at the latest.</summary>
public static class FolderClaim
{
    private const string Name = "Running";

    /// <summary>False when another program has the folder. A folder that cannot be written to has no claim, and needs none.</summary>
    /// <param name="patience">A program that has crashed keeps its claim until the system has cleared it away.</param>
    public static bool TryTake(string folder, out IDisposable? claim, TimeSpan patience = default)
    {
        var start = Stopwatch.GetTimestamp();
        while (!TryOnce(folder, out claim))
        {
            if (Stopwatch.GetElapsedTime(start) >= patience)
                return false;
            Thread.Sleep(20);
        }
        return true;
    }

    private static bool TryOnce(string folder, out IDisposable? claim)
    {
        claim = null;
        var path = Path.Combine(folder, Name);
        try
        {
            Directory.CreateDirectory(folder);
            if (!File.Exists(path))
                File.WriteAllText(path, "");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Two programs that start together may both want to create it.
            if (!File.Exists(path))
                return true;
        }
        try
        {
            claim = Open(path, FileAccess.ReadWrite);
            return true;
        }
        catch (IOException)
        {
            return IsFree(path);
        }
        catch (UnauthorizedAccessException)
        {
            return true;
        }
    }

    /// <summary>A disk that can only be read refuses to open the file for writing, as another program's claim does; reading tells them apart.</summary>
    private static bool IsFree(string path)
    {
        try
        {
            Open(path, FileAccess.Read).Dispose();
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    private static FileStream Open(string path, FileAccess access) => new(path, FileMode.Open, access, FileShare.None);
}
