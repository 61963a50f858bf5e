using Vexa.Engine;

namespace Vexa.Studio;

/// <summary>The baked content of the project from whose folder Studio was started.</summary>
internal static class Baked
{
    private static readonly Bundle Pack = Bundle.OfFolder(Path.Combine("artifacts", "content"));

    public static AssetFinder Finder { get; } = new(static path => Pack.Load(path, Finder!));

    /// <summary>An asset by its path without the ending.</summary>
    public static T Find<T>(string path) where T : class, IAsset =>
        Finder.Find(typeof(T), path) as T ?? throw new FileNotFoundException($"There is no baked {typeof(T).Name} '{path}'. Run tools/Forge first.");
}
