namespace Vexa.Forge;

/// <summary>Lets one program bake at a time: builds of several kinds may run side by side.</summary>
internal static class BakeLock
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(10);

    /// <summary>Waits for its turn, which ends when the answer is disposed of or the program dies.</summary>
    public static FileStream Wait(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        for (var end = DateTime.UtcNow + Patience; ; Thread.Sleep(100))
        {
            try
            {
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (DateTime.UtcNow < end)
            {
            }
        }
    }
}
