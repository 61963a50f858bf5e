using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>All that Forge does. Each baker reads the content folder, writes the output folder and skips what has not changed.</summary>
public static class Bakers
{
    /// <summary>They know nothing of each other.</summary>
    private static readonly Action<string, string>[] All =
        [ArtForge.Bake, TemplateForge.Bake, TimelineForge.Bake, SoundForge.Bake, TableForge.Bake, IconForge.Bake];

    /// <summary>Bakes everything side by side, tells all mistakes at once, and packs what was baked when there are none.</summary>
    public static void Run(string content, string output)
    {
        Workshop.MakeAll(All, bake =>
        {
            try
            {
                bake(content, output);
                return true;
            }
            catch (TemplateException error)
            {
                throw new ContentException(error.Message);
            }
        });
        var packaged = Path.Combine(output, "..", "packaged");
        FontForge.Write(content, packaged);
        BundleForge.Write(output, packaged);
    }
}
