namespace Vexa.Engine.Drawing;

/// <summary>Sprites by their exact names, with the textures that hold them.</summary>
public sealed class Atlas(string name, IEnumerable<Texture> textures, IEnumerable<Sprite> sprites) : IAsset, IDisposable
{
    private readonly Dictionary<string, Sprite> byName = sprites.ToDictionary(static sprite => sprite.Name, StringComparer.Ordinal);

    public string Name { get; } = name;

    public IReadOnlyList<Texture> Textures { get; } = [.. textures];

    public IReadOnlyCollection<string> Names => byName.Keys;

    /// <summary>The sprite of that name; none when there is none.</summary>
    public Sprite? this[string sprite] => byName.GetValueOrDefault(sprite);

    public void Dispose()
    {
        foreach (var texture in Textures)
            texture.Dispose();
    }
}
