namespace Vexa.Tests;

/// <summary>The project itself, wherever below its folder the tests run.</summary>
internal static class Project
{
    public static string Folder
    {
        get
        {
            var folder = AppContext.BaseDirectory;
            while (!File.Exists(Path.Combine(folder, "Vexa.slnx")))
                folder = Path.GetDirectoryName(folder)!;
            return folder;
        }
    }

    /// <summary>The content that the build has baked.</summary>
    public static string BakedFolder => Path.Combine(Folder, "artifacts", "content");
}
