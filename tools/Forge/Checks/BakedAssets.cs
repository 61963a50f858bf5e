using System.Text.Json;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Knows which assets the bake has made, and what is in them.</summary>
internal sealed partial class BakedAssets(string folder)
{
    private readonly Dictionary<string, IReadOnlySet<string>> names = [];

    /// <summary>The ending follows from where an asset lies.</summary>
    public bool Has(string path) => File.Exists(Path.Combine(folder, path + Ending(path)));

    public bool HasSprite(string atlas, string sprite) => Names(atlas + AssetEndings.Atlas, static file =>
    {
        using var index = JsonDocument.Parse(File.ReadAllBytes(file));
        return [.. index.RootElement.GetProperty("sprites").EnumerateArray().Select(static sprite => sprite.GetProperty("name").GetString()!)];
    }).Contains(sprite);

    /// <summary>Whether a figure can play a clip.</summary>
    public bool HasClip(string figure, string clip) => Names(figure + AssetEndings.Figure, static file =>
    {
        using var stream = File.OpenRead(file);
        return [.. FigureDataFile.Read(stream).Clips.Select(static clip => clip.Name)];
    }).Contains(clip);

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

    private string Text(string template)
    {
        var file = Path.Combine(folder, template + AssetEndings.Template);
        return File.Exists(file) ? File.ReadAllText(file) : "";
    }

    private IReadOnlySet<string> Names(string path, Func<string, HashSet<string>> read)
    {
        if (names.TryGetValue(path, out var known))
            return known;
        var file = Path.Combine(folder, path);
        return names[path] = File.Exists(file) ? read(file) : [];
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
