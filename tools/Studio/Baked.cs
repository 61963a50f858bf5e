using Vexa.Engine;

namespace Vexa.Studio;

/// <summary>The project's baked content, wherever below its folder a program runs.</summary>
public static class Baked
{
    private static readonly Bundle Pack = Bundle.OfFolder(Folder);

    public static AssetFinder Finder { get; } = new(static path => Pack.Load(path, Finder!));

    /// <summary>The paths of all baked files.</summary>
    public static IEnumerable<string> Paths => Pack.Names;

    /// <summary>An asset by its path without the ending.</summary>
    public static T Find<T>(string path) where T : class, IAsset =>
        Finder.Find(typeof(T), path) as T ?? throw new FileNotFoundException($"There is no baked {typeof(T).Name} '{path}'. Run tools/Forge first.");

    public static string Folder => FolderIn(ProjectFolder);

    /// <summary>The folder above this program that has baked content.</summary>
    public static string ProjectFolder
    {
        get
        {
            for (var folder = AppContext.BaseDirectory; folder is not null; folder = Path.GetDirectoryName(folder))
            {
                if (Directory.Exists(FolderIn(folder)))
                    return folder;
            }
            throw new DirectoryNotFoundException("There is no artifacts/content in or above this program's folder. Build the project first: that bakes it.");
        }
    }

    /// <summary>The packs from which the game loads, as the last bake left them.</summary>
    public static string Packs => Path.Combine(ProjectFolder, "artifacts", "packaged");

    private static string FolderIn(string project) => Path.Combine(project, "artifacts", "content");
}
