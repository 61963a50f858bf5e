namespace Vexa.Studio.Tests;

/// <summary>The working copy in which the tests were built.</summary>
internal static class Project
{
    public static string Find()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Vexa.slnx")))
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("The tests do not lie in the project's folder.");
        return folder;
    }
}
