namespace Vexa.Forge;

/// <summary>All that Forge does, in order. Each baker reads the content folder, writes the output folder and skips what has not changed.</summary>
public static class Bakers
{
    public static IReadOnlyList<(string Name, Action<string, string> Bake)> All { get; } =
    [
        ("templates", TemplateForge.Bake),
        ("timelines", TimelineForge.Bake),
        ("art", ArtForge.Bake),
        ("sound", SoundForge.Bake),
        ("tables", TableForge.Bake),
        ("packs, always last", static (_, output) => BundleForge.Write(output, Path.Combine(output, "..", "packaged"))),
    ];
}
