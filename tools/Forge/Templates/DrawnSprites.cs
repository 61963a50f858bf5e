using System.Xml.Linq;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Knows from the sources which sprites will be there, so that a template that misspells one does not bake.</summary>
internal sealed class DrawnSprites(string art)
{
    private readonly Dictionary<string, HashSet<string>?> atlases = [];

    /// <summary>A line for each sprite of an unfolded template that nobody has drawn; frames are rendered, so the check looks at them.</summary>
    public IEnumerable<string> FindMissing(XElement template) =>
        from element in template.DescendantsAndSelf()
        where TemplateText.IsComponent(element)
        from attribute in element.Attributes()
        where (attribute.Name.LocalName.EndsWith("sprite", StringComparison.OrdinalIgnoreCase) || attribute.Name.LocalName.EndsWith("weapon", StringComparison.OrdinalIgnoreCase)) && attribute.Value.Length > 0
        let mistake = Find(attribute.Value)
        where mistake is not null
        select $"{TemplateText.PlaceOf(element)}: {mistake}";

    private string? Find(string sprite)
    {
        var end = sprite.LastIndexOf('/');
        var names = AssetFinder.AtlasesFor(sprite).Select(static atlas => Path.ChangeExtension(atlas, null)).Select(NamesIn).OfType<HashSet<string>>().FirstOrDefault();
        if (names is null && sprite.StartsWith("Frame/", StringComparison.Ordinal))
            return null;
        if (names is null)
            return $"there is no atlas for the sprite '{sprite}'.";
        return names.Contains(sprite[(end + 1)..]) ? null : $"there is no sprite '{sprite}'.{SceneTypes.Alike(sprite[(end + 1)..], names)}";
    }

    /// <summary>What an atlas will hold; none when there are no drawings for it.</summary>
    private HashSet<string>? NamesIn(string atlas)
    {
        if (atlases.TryGetValue(atlas, out var known))
            return known;
        return atlases[atlas] = OfPuppet(atlas) ?? OfFolder(Path.Combine(art, atlas));
    }

    private static HashSet<string>? OfFolder(string folder)
    {
        if (!Directory.Exists(folder) || Directory.GetFiles(folder, "*.svg") is not { Length: > 0 } drawings)
            return null;
        return [.. drawings.Select(static file => Path.GetFileNameWithoutExtension(file)), .. AtlasSettings.Of(folder).Also?.Keys ?? []];
    }

    /// <summary>A puppet's parts are the groups of its drawing.</summary>
    private HashSet<string>? OfPuppet(string atlas)
    {
        const string ending = "_Atlas";
        if (!atlas.EndsWith(ending, StringComparison.Ordinal))
            return null;
        var drawing = Path.Combine(art, atlas[..^ending.Length] + ".svg");
        return File.Exists(drawing) ? [.. XElement.Load(drawing).Elements().Select(static part => (string?)part.Attribute("id")).OfType<string>()] : null;
    }
}
