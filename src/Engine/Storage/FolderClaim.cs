namespace Vexa.Engine;

/// <summary>Keeps two programs from writing into one folder at a time; it ends with the program at the latest.</summary>
public static class FolderClaim
{
    private const string Name = "Running";

    /// <summary>False when another program has the folder. A folder that cannot be written to has no claim, and needs none.</summary>
    public static bool TryTake(string folder, out IDisposable? claim)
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
            claim = new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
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
