using Vexa.Framework;

namespace Common;

/// <remarks>The machine's folders, as addresses.</remarks>
public static partial class CommonFun
{
    public static string GetStreamingAssetsURLPath() => AddressOf(GameRun.Host.PackagedFolder);

    /// <summary>A pack that comes with the game, as a plain path.</summary>
    public static string GetStreamingAssetsLoadABPath(string path) => $"{GameRun.Host.PackagedFolder}/{path}";

    public static string GetTemporaryCachePathURLPath() => AddressOf(GameRun.Host.TemporaryFolder);

    public static string GetPersistentDataPathURLPath() => AddressOf(GameRun.Host.WritableFolder);

    private static string AddressOf(string folder) => Utility.Path.GetRemotePath(folder)!;
}
