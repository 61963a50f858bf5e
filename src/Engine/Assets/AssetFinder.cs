using Vexa.Engine.Drawing;

namespace Vexa.Engine;

/// <summary>
/// Finds what templates name. A sprite is written as atlas and name, "UI/frame", everything else as its path without the
/// ending. Atlases lie in SpriteAtlas unless their whole path is given.
/// </summary>
public sealed class AssetFinder(Func<string, IAsset?> load) : ITemplateAssets
{
    private const string AtlasFolder = "SpriteAtlas/";

    public IAsset? Find(Type kind, string path)
    {
        if (kind == typeof(Material))
            return Material.Find(path);
        if (kind == typeof(Sprite))
            return FindSprite(path);
        return AssetDecoders.EndingOf(kind) is { } ending ? load(path.EndsWith(ending, StringComparison.Ordinal) ? path : path + ending) : null;
    }

    /// <summary>The atlas files that may hold a sprite of that path, the likeliest first.</summary>
    public static IEnumerable<string> AtlasesFor(string spritePath)
    {
        var end = spritePath.LastIndexOf('/');
        if (end < 0)
            yield break;
        yield return AtlasFolder + spritePath[..end] + AssetEndings.Atlas;
        yield return spritePath[..end] + AssetEndings.Atlas;
    }

    private Sprite? FindSprite(string path)
    {
        foreach (var file in AtlasesFor(path))
        {
            if (load(file) is Atlas atlas)
                return atlas[path[(path.LastIndexOf('/') + 1)..]];
        }
        return null;
    }
}
