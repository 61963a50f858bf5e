using System.Text.Json;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Knows which assets the bake has made.</summary>
internal sealed class BakedAssets(string folder)
{
    private readonly Dictionary<string, IReadOnlySet<string>> atlases = [];

    /// <summary>The ending follows from where an asset lies.</summary>
    public bool Has(string path) => File.Exists(Path.Combine(folder, path + Ending(path)));

    public bool HasSprite(string atlas, string sprite)
    {
        if (!atlases.TryGetValue(atlas, out var sprites))
            atlases[atlas] = sprites = ReadSprites(Path.Combine(folder, "SpriteAtlas", atlas + AssetEndings.Atlas));
        return sprites.Contains(sprite);
    }

    /// <summary>Whether a template carries a component anywhere.</summary>
    public bool Carries(string template, string component)
    {
        var file = Path.Combine(folder, template + AssetEndings.Template);
        return !File.Exists(file) || File.ReadAllText(file).Contains(component, StringComparison.Ordinal);
    }

    private static string Ending(string path) => path[..Math.Max(0, path.IndexOf('/'))] switch
    {
        "Sound" => AssetEndings.Sound,
        "TimeLine" => AssetEndings.Timeline,
        "Video" => AssetEndings.Movie,
        "Frame" => AssetEndings.Frames,
        _ => AssetEndings.Template,
    };

    private static IReadOnlySet<string> ReadSprites(string file)
    {
        if (!File.Exists(file))
            return new HashSet<string>();
        using var index = JsonDocument.Parse(File.ReadAllBytes(file));
        return index.RootElement.GetProperty("sprites").EnumerateArray().Select(static sprite => sprite.GetProperty("name").GetString()!).ToHashSet();
    }
}
