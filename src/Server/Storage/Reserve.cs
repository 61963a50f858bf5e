namespace Vexa.Server;

/// <summary>Room on the disk that is given up once there is no other, so that the progress of a session can still be saved.</summary>
internal sealed class Reserve
{
    private const int Size = 2 << 20;

    private readonly string path;

    public Reserve(string folder)
    {
        path = Path.Combine(folder, "reserve");
        if (!File.Exists(path) || new FileInfo(path).Length != Size)
            File.WriteAllBytes(path, new byte[Size]);
    }

    /// <summary>False when it has been given up before.</summary>
    public bool GiveUp()
    {
        if (!File.Exists(path))
            return false;
        File.Delete(path);
        return true;
    }
}
