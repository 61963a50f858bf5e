using System.Text.RegularExpressions;
using Vexa.Engine;
using Vexa.Framework;

namespace Vexa.Forge;

/// <summary>
/// Packs the baked files: a folder is a pack, an atlas one of its own, and what the start-up shows lies in the pack that is there
/// before any other. Writes the index, the version and the checksums beside them; packs whose files are the same stay as they are.
/// </summary>
public static partial class BundleForge
{
    private const string StartUpFolder = "Loading/";

    private static readonly string[] Endings =
        [AssetEndings.Template, AssetEndings.Picture, AssetEndings.Figure, AssetEndings.Sound, AssetEndings.Timeline, AssetEndings.Movie];

    /// <summary>Packs <paramref name="contentFolder"/>, which holds baked files, into <paramref name="outputFolder"/>.</summary>
    public static void Write(string contentFolder, string outputFolder)
    {
        if (!Directory.Exists(contentFolder))
            return;
        var root = Path.Combine(outputFolder, "VexaAOT");
        var files = Directory.EnumerateFiles(contentFolder, "*", SearchOption.AllDirectories)
            .Select(file => new BakedAsset(Path.GetRelativePath(contentFolder, file).Replace('\\', '/'), file))
            .Where(static asset => !asset.Path.Split('/').Any(static step => step.StartsWith('.')))
            .OrderBy(static asset => asset.Path, StringComparer.Ordinal).ToArray();
        var packs = Sort(files);
        var folder = Path.Combine(root, "AssetBundles");
        Parallel.ForEach(packs, pack => WriteWhenNew(Path.Combine(folder, pack.Name), pack.Files));
        BakedFile.Sweep(folder, "*", packs.Select(pack => Path.Combine(folder, pack.Name)).Append(Path.Combine(folder, AssetConfig.AssetBundleMeta)).ToHashSet());
        BundleIndex.Write(Path.Combine(folder, AssetConfig.AssetBundleMeta), packs);
        ResourceList.Write(root);
    }

    private static Pack[] Sort(BakedAsset[] files)
    {
        var byPath = files.ToDictionary(static file => file.Path, StringComparer.Ordinal);
        var atlases = files.Where(static file => file.Path.EndsWith(AssetEndings.Atlas, StringComparison.Ordinal))
            .Select(static file => file.Path[..^AssetEndings.Atlas.Length]).ToArray();
        var needs = files.ToDictionary(static file => file.Path, file => ReferencesOf(file, byPath));
        var builtIn = new HashSet<string>(StringComparer.Ordinal);
        foreach (var file in files.Where(static file => IsBuiltIn(file.Path)))
            Take(file.Path);
        var names = files.ToDictionary(static file => file.Path, file => PackOf(file.Path, atlases));
        var early = builtIn.Select(path => names[path]).ToHashSet();
        foreach (var file in files.Where(file => early.Contains(names[file.Path])))
            names[file.Path] = BuiltInResources.PackName;
        return [.. files.GroupBy(file => names[file.Path]).Select(group => new Pack(group.Key, [.. group],
            [.. group.SelectMany(file => needs[file.Path]).Select(path => names[path]).Where(name => name != group.Key).Distinct().Order(StringComparer.Ordinal)]))];

        void Take(string path)
        {
            if (!builtIn.Add(path))
                return;
            foreach (var needed in needs[path])
                Take(needed);
        }
    }

    /// <summary>Besides the start-up, the root of the interface and its like, which stand on the top level.</summary>
    private static bool IsBuiltIn(string path) => path.StartsWith(StartUpFolder, StringComparison.Ordinal) || !path.Contains('/');

    /// <summary>An atlas with its pages is a pack, everything else goes by its folder.</summary>
    private static string PackOf(string path, string[] atlases)
    {
        var owner = atlases.Where(atlas => path.StartsWith(atlas, StringComparison.Ordinal) && path[atlas.Length] is '.' or '-').MaxBy(static atlas => atlas.Length);
        var folder = owner ?? (path.Contains('/') ? path[..path.LastIndexOf('/')] : "root");
        return folder.ToLowerInvariant().Replace('/', '_');
    }

    /// <summary>The files that a text names: whole paths, and the atlases of its sprites. A figure names its own atlas.</summary>
    private static string[] ReferencesOf(BakedAsset file, Dictionary<string, BakedAsset> all)
    {
        if (file.Path.EndsWith(AssetEndings.Figure, StringComparison.Ordinal))
            return AtlasOf(file) is var atlas && all.ContainsKey(atlas) ? [atlas] : [];
        if (!file.Path.EndsWith(AssetEndings.Template, StringComparison.Ordinal) && !file.Path.EndsWith(AssetEndings.Timeline, StringComparison.Ordinal))
            return [];
        return [.. Quoted().Matches(File.ReadAllText(file.File)).Select(static match => match.Groups[1].Value).Distinct()
            .SelectMany(static name => AssetFinder.AtlasesFor(name).Concat(Endings.Select(ending => name + ending)).Append(name))
            .Where(path => path != file.Path && all.ContainsKey(path)).Distinct()];
    }

    private static string AtlasOf(BakedAsset figure)
    {
        using var file = File.OpenRead(figure.File);
        return FigureDataFile.Read(file).Atlas + AssetEndings.Atlas;
    }

    private static void WriteWhenNew(string path, IReadOnlyList<BakedAsset> files)
    {
        if (File.Exists(path) && files.All(file => File.GetLastWriteTimeUtc(file.File) < File.GetLastWriteTimeUtc(path)) && HoldsExactly(path, files))
            return;
        BundleFile.Write(path, [.. files.Select(static file => (file.Path, file.File))]);
    }

    private static bool HoldsExactly(string path, IReadOnlyList<BakedAsset> files)
    {
        using var bundle = Bundle.Open(path);
        return bundle is not null && bundle.Names.ToHashSet().SetEquals(files.Select(static file => file.Path));
    }

    [GeneratedRegex("\"([^\"<>]+/[^\"<>]+)\"")]
    private static partial Regex Quoted();
}

/// <summary>A baked file and the path by which the game asks for it.</summary>
public sealed record BakedAsset(string Path, string File);

/// <summary>Files that lie in one pack, and the other packs that they need.</summary>
public sealed record Pack(string Name, IReadOnlyList<BakedAsset> Files, IReadOnlyList<string> Needs);
