using System.Collections.Concurrent;
using Vexa.Engine.Drawing;
using Vexa.Engine.Sound;

namespace Vexa.Engine;

/// <summary>Decodes a file on a worker; the function it answers with makes the asset on the main thread.</summary>
public delegate Func<ITemplateAssets, IAsset> AssetDecoder(AssetFile file);

/// <summary>Which kind of asset a baked file becomes, by its ending.</summary>
public static class AssetDecoders
{
    private static readonly ConcurrentDictionary<string, AssetDecoder> ByEnding = new(StringComparer.OrdinalIgnoreCase);
    private static readonly ConcurrentDictionary<Type, string> Endings = new();

    static AssetDecoders()
    {
        Register<TextAsset>(AssetEndings.Text, static file => new TextAsset(file.Path, file.Bytes));
        Register<Texture>(AssetEndings.Picture, static file =>
        {
            var texture = new Texture(file.Path, file.Bytes);
            file.Prepare(texture);
            return texture;
        });
        Register<Atlas>(AssetEndings.Atlas, AtlasFile.Read);
        Register<SoundClip>(AssetEndings.Sound, static file => new SoundClip(file.Path, file.Bytes));
        Register<FigureData>(AssetEndings.Figure, static file =>
        {
            var data = FigureDataFile.Read(new MemoryStream(file.Bytes.ToArray()));
            return assets => data with { Sprites = assets.Find(typeof(Atlas), data.Atlas) as Atlas };
        });
        Register<Template>(AssetEndings.Template, static file =>
        {
            var tree = TemplateText.Parse(new TextAsset(file.Path, file.Bytes).Text, file.Path);
            return assets => new TemplateReader(assets).Read(file.Path, tree);
        });
        Register<Timeline>(AssetEndings.Timeline, static file => assets => ReadTimeline(file, assets));
        Register<Movie>(AssetEndings.Movie, static file => assets => new Movie(ReadTimeline(file, assets)));
    }

    /// <summary>Files with that ending become assets of that kind, and are found under their paths without it.</summary>
    public static void Register<T>(string ending, AssetDecoder decoder) where T : IAsset
    {
        ByEnding[ending] = decoder;
        Endings[typeof(T)] = ending;
    }

    /// <summary>The same for a kind that a worker can finish by itself.</summary>
    public static void Register<T>(string ending, Func<AssetFile, T> decode) where T : IAsset =>
        Register<T>(ending, file =>
        {
            var asset = decode(file);
            return _ => asset;
        });

    /// <summary>The ending of the files that hold assets of a kind; none when there are no such files.</summary>
    public static string? EndingOf(Type kind) => Endings.GetValueOrDefault(kind);

    /// <summary>How to decode a file; what has no decoder of its own stays as bytes.</summary>
    internal static AssetDecoder For(string path) =>
        ByEnding.TryGetValue(Path.GetExtension(path), out var decoder) ? decoder : ByEnding[AssetEndings.Text];

    private static Timeline ReadTimeline(AssetFile file, ITemplateAssets assets) =>
        new TimelineReader(assets).Read(file.Path, new TextAsset(file.Path, file.Bytes).Text);
}
