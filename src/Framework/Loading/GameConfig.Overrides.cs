using System.Globalization;

namespace Vexa.Framework;

// A folder such as "12_Version" brings files for that version of the resources, which is a whole number, and all later ones.
public sealed partial class GameConfig
{
    private const string SUFFIX = "_Version";

    private Dictionary<string, string>? _fileFixList;

    /// <summary>Where a file lies: in the folder of the newest version that has one of its own, or where it was looked for.</summary>
    public string FilePath(string path)
    {
        if (_fileFixList is null)
            SetLoadFilePath(FileSystem.ResourceRoot, ResId);
        path = Slashed(path);
        return _fileFixList!.GetValueOrDefault(path, path);
    }

    /// <summary>Looks for the files that versions up to this one bring.</summary>
    public void SetLoadFilePath(string path, int version)
    {
        _fileFixList = [];
        foreach (var name in GetExitVersions(path).Where(name => VersionToLong(name) <= version).OrderBy(VersionToLong))
        {
            var folder = $"{path}/{name}{SUFFIX}";
            foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
                _fileFixList[$"{Slashed(path)}/{Slashed(Path.GetRelativePath(folder, file))}"] = Slashed(file);
        }
    }

    /// <summary>The versions that have a folder here.</summary>
    public static List<string> GetExitVersions(string path) => !Directory.Exists(path) ? [] :
        [.. Directory.GetDirectories(path, "*" + SUFFIX).Select(static folder => Path.GetFileName(folder)[..^SUFFIX.Length]).Where(static name => VersionToLong(name) > 0)];

    public static bool CheckLocalVersion(string resVersion) => GetExitVersions(FileSystem.ResourceRoot).Contains(resVersion);

    /// <summary>The digits of a version as one number; 0 for what is none.</summary>
    public static long VersionToLong(string version) =>
        long.TryParse(version.Replace(".", "", StringComparison.Ordinal), NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;

    private static string Slashed(string path) => path.Replace('\\', '/');
}
