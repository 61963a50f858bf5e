using System.Diagnostics;

namespace Vexa.Engine;

/// <summary>Keeps two programs from writing into one folder at a time; it ends with the program at the latest.</summary>
public static class FolderClaim
{
    private const string Name = "Running";

    /// <summary>False when another program has the folder. A folder in which the player may write nothing has no claim, and needs none.</summary>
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
        // A disk that can only be read refuses writing just as another program's claim does, and lets claims be made by reading.
        return TryOpen(path, FileAccess.ReadWrite, out claim) || TryOpen(path, FileAccess.Read, out claim);
    }

    private static bool TryOpen(string path, FileAccess access, out IDisposable? claim)
    {
        claim = null;
        try
        {
            claim = new FileStream(path, FileMode.Open, access, FileShare.None);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
        catch (UnauthorizedAccessException)
        {
            return true;
        }
    }
}
