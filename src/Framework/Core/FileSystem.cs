namespace Vexa.Framework;

/// <summary>Where files lie: a downloaded one wins over the one installed with the game. All paths have forward slashes.</summary>
public static class FileSystem
{
    public const string Md5List = "Md5List.json";

    private static readonly Dictionary<string, string> FileFixList = [];

    public static string PersistentDataPath => FixPath(GameRun.Host.WritableFolder);

    public static string OldPersistentDataPath => PersistentDataPath;

    /// <summary>The folder of downloaded files for this version of the game; made when missing and there is room.</summary>
    public static string ResourceRoot
    {
        get
        {
            var folder = $"{PersistentDataPath}/Patch/{GameRun.Host.Version}";
            try
            {
                Directory.CreateDirectory(folder);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // Whoever writes there hears of it; the installed files can be read all the same.
            }
            return folder;
        }
    }

    public static string ResourceRootInStreamAsset => $"{FixPath(GameRun.Host.PackagedFolder)}/VexaAOT";

    public static string StreamAssetBundlePath => $"{ResourceRootInStreamAsset}/AssetBundles";

    public static string FixPath(string str) => str.Replace('\\', '/');

    /// <summary>The path itself, unless the file was redirected.</summary>
    public static string FilePath(string path)
    {
        path = FixPath(path);
        return FileFixList.GetValueOrDefault(path, path);
    }

    public static string GetAssetBundlePathInVersion(string bundlename) => Newest($"AssetBundles/{bundlename}");

    public static string GetStreamingAssetsBundlePath(string bundlename) => Newest(bundlename);

    public static Stream? OpenRead(string filePath) =>
        ReadAllBytesFromOutOrInnerFolder(filePath) is { } bytes ? new MemoryStream(bytes, writable: false) : null;

    public static byte[]? ReadAllBytesFromOutOrInnerFolder(string? filePath)
    {
        if (string.IsNullOrEmpty(filePath))
            return null;
        return FixPath(filePath).StartsWith(PersistentDataPath + "/", StringComparison.Ordinal)
            ? ReadAllBytesFromOutFolder(filePath)
            : ReadAllBytesFromInnerFolder(filePath);
    }

    public static byte[]? ReadAllBytesFromOutFolder(string filePath)
    {
        if (File.Exists(filePath))
            return File.ReadAllBytes(filePath);
        Log.Error("file:[{0}] is not exist!, please check!", filePath);
        return null;
    }

    /// <summary>The bytes of an installed file; nothing when it is missing.</summary>
    public static byte[]? ReadAllBytesFromInnerFolder(string filePath) => File.Exists(filePath) ? File.ReadAllBytes(filePath) : null;

    public static string ReadTextFromInnerFolder(string filePath) => File.Exists(filePath) ? File.ReadAllText(filePath) : "";

    private static string Newest(string name)
    {
        var downloaded = FilePath($"{ResourceRoot}/{name}");
        return File.Exists(downloaded) ? downloaded : $"{ResourceRootInStreamAsset}/{name}";
    }
}
