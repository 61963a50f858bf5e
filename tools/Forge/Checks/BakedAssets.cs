using System.Text.Json;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Knows which assets the bake has made, and what is in them.</summary>
internal sealed partial class BakedAssets(string folder)
{
    private readonly Dictionary<string, IReadOnlySet<string>> names = [];
    private readonly Dictionary<string, IReadOnlyList<Clip>> clips = [];

    /// <summary>The ending follows from where an asset lies.</summary>
    public bool Has(string path) => File.Exists(Path.Combine(folder, path + Ending(path)));

    /// <summary>The names of the assets that lie in the folder where one was looked for.</summary>
    public IEnumerable<string> Beside(string path) => Path.GetDirectoryName(Path.Combine(folder, path)) is { } place && Directory.Exists(place)
        ? Directory.EnumerateFiles(place, "*" + Ending(path)).Select(static file => Path.GetFileNameWithoutExtension(file))
        : [];

    public IReadOnlySet<string> SpritesOf(string atlas) => Names(atlas + AssetEndings.Atlas, "sprites") ?? new HashSet<string>();

    /// <summary>What a figure can play; none when there is no such figure.</summary>
    public IReadOnlyList<Clip>? ClipsOf(string figure) => Read(clips, figure + AssetEndings.Figure, static file =>
    {
        using var stream = File.OpenRead(file);
        return FigureDataFile.Read(stream).Clips;
    });

    /// <summary>The names of the clips of a frame set; none when there is no such set.</summary>
    public IReadOnlySet<string>? ClipsInFrames(string frames) => Names(frames + AssetEndings.Frames, "clips");

    /// <summary>The path of the figure that a template shows, or an empty text.</summary>
    public string FigureIn(string template) => FigurePath().Match(Text(template)).Groups[1].Value;

    /// <summary>Whether a template carries a component anywhere; one that is missing is somebody else's finding.</summary>
    public bool Carries(string template, string component)
    {
        var text = Text(template);
        return text.Length == 0 || text.Contains(component, StringComparison.Ordinal);
    }

    /// <summary>A template or timeline as an element; none when there is none.</summary>
    public XElement? Xml(string path)
    {
        var file = Path.Combine(folder, path + Ending(path));
        return File.Exists(file) ? XElement.Load(file) : null;
    }

    public IEnumerable<XElement> Films() => Directory.Exists(Path.Combine(folder, "Video"))
        ? Directory.EnumerateFiles(Path.Combine(folder, "Video"), "*" + AssetEndings.Movie, SearchOption.AllDirectories).Select(XElement.Load)
        : [];

    private string Text(string template)
    {
        var file = Path.Combine(folder, template + AssetEndings.Template);
        return File.Exists(file) ? File.ReadAllText(file) : "";
    }

    private IReadOnlySet<string>? Names(string path, string list) => Read(names, path, file =>
    {
        using var content = JsonDocument.Parse(File.ReadAllBytes(file));
        return content.RootElement.GetProperty(list).EnumerateArray().Select(static item => item.GetProperty("name").GetString()!).ToHashSet();
    });

    private T? Read<T>(Dictionary<string, T> known, string path, Func<string, T> read) where T : class
    {
        if (known.TryGetValue(path, out var content))
            return content;
        var file = Path.Combine(folder, path);
        return File.Exists(file) ? known[path] = read(file) : null;
    }

    private static string Ending(string path) => path[..Math.Max(0, path.IndexOf('/'))] switch
    {
        "Sound" => AssetEndings.Sound,
        "TimeLine" => AssetEndings.Timeline,
        "Video" => AssetEndings.Movie,
        "Frame" => AssetEndings.Frames,
        "ArtRaw" => AssetEndings.Figure,
        _ => AssetEndings.Template,
    };

    [GeneratedRegex("data=\"(ArtRaw/[^\"]+)\"")]
    private static partial Regex FigurePath();
}
