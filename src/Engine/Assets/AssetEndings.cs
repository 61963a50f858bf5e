namespace Vexa.Engine;

/// <summary>
/// How baked files end, by kind. A file lies in <c>artifacts/content</c> under the path by which the game asks for it,
/// for example <c>Prefab/Map/Meadow.template</c> or <c>SpriteAtlas/Common.atlas</c>.
/// </summary>
public static class AssetEndings
{
    public const string Template = ".template";
    public const string Atlas = ".atlas";
    public const string Picture = ".png";

    /// <summary>A picture a third as large, for what is painted rather than ruled; it takes longer to open.</summary>
    public const string Painting = ".webp";
    public const string Figure = ".figure";
    public const string Frames = ".frames";
    public const string Sound = ".ogg";
    public const string Timeline = ".timeline";
    public const string Movie = ".mp4";
    public const string Text = ".txt";
}
