using System.Globalization;

namespace Vexa.Forge;

/// <summary>The templates of monsters that have a puppet and none of their own.</summary>
internal sealed class MonsterTemplates(string content)
{
    private const string Folder = "Prefab/Monster/", ShadowSprite = "UI/shadow";

    /// <summary>How wide the shadow's sprite is.</summary>
    private const float ShadowWidth = 120;

    private readonly string puppets = Path.Combine(content, "Art", "ArtRaw", "Skeleton", "Monster");

    public IEnumerable<string> Paths => !Directory.Exists(puppets) ? []
        : Directory.EnumerateDirectories(puppets).Select(static folder => Folder + Path.GetFileName(folder)).Where(path => Find(path) is not null);

    /// <summary>The text of such a template; none when no monster stands behind the path.</summary>
    public string? Find(string path)
    {
        if (!path.StartsWith(Folder, StringComparison.Ordinal))
            return null;
        var name = path[Folder.Length..];
        var file = Path.Combine(puppets, name, name + ".puppet");
        if (!File.Exists(file) || new PuppetText(file) is not { IsMonster: true, Body: { } body } puppet)
            return null;
        var shadow = puppet.Shadow / ShadowWidth;
        return string.Create(CultureInfo.InvariantCulture, $"""
            <Node>
              <+TemplateContent rendererLayer="Character"/>
              <+Box size="{body.X / 100} {body.Y / 100}" offset="0 {puppet.BodyHeight / 100}"/>
              <+Animator entry="idle"/>
              <Node name="Shadow" scale="{shadow} {shadow * 0.85f}"><+SpriteView sprite="{ShadowSprite}"/></Node>
              <Node name="Skeleton"><+Figure data="ArtRaw/Skeleton/Monster/{name}/{name}_SkeletonData"/></Node>
            </Node>
            """);
    }
}
