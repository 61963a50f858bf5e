/*
 * Loads templates and sprites straight from the artifacts/content folder nearest above the
 * program, and throws if the folder or the asset is not there.
 */
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>What Forge has baked for this working copy, without the detour over packs.</summary>
internal static class BakedContent
{
    /// <summary>
    /// Must stay above Finder: static fields are set in the order of the text, and the finder's
    /// function loads from Files.
    /// </summary>
    private static readonly Bundle Files = Bundle.OfFolder(Folder());
    private static readonly AssetFinder Finder = new(path => Files.Load(path, Finder!));

    public static Template Template(string path) => Find<Template>(path);

    public static Sprite Sprite(string path) => Find<Sprite>(path);

    private static T Find<T>(string path) where T : class, IAsset =>
        Finder.Find(typeof(T), path) as T ?? throw new FileNotFoundException($"The baked content has no {typeof(T).Name} '{path}'.");

    private static string Folder()
    {
        // Climbs from the program's own folder to the root; the first folder with baked content
        // wins.
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "artifacts", "content");
            if (Directory.Exists(content))
                return content;
        }
        throw new DirectoryNotFoundException("There is no baked content. Run ./test or build src/Desktop, which bake it.");
    }
}
