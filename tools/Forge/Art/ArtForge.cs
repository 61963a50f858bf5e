using System.Text.Json;

namespace Vexa.Forge;

/// <summary>Bakes the drawings: a folder of pictures becomes an atlas, a folder with a figure's text becomes a puppet.</summary>
public static class ArtForge
{
    public const int UsualDensity = 2;

    public static void Bake(string contentFolder, string outputFolder)
    {
        var source = Path.Combine(contentFolder, "Art");
        if (!Directory.Exists(source))
            return;
        var paletteFile = Path.Combine(source, "palette.css");
        var palette = new Palette(paletteFile);
        using var stamps = new Stamps(outputFolder, "art");
        Workshop.MakeAll(Directory.GetDirectories(source, "*", SearchOption.AllDirectories), folder =>
        {
            var name = Path.GetRelativePath(source, folder);
            if (Directory.GetFiles(folder) is { Length: > 0 } files)
                stamps.Refresh(name, [.. files, paletteFile], () => BakeAtlas(folder, Path.Combine(outputFolder, name) + ".atlas", palette));
            return name;
        });
    }

    private static IEnumerable<string> BakeAtlas(string folder, string target, Palette palette)
    {
        var density = DensityOf(folder);
        var sprites = Workshop.MakeAll(Directory.GetFiles(folder, "*.svg"), path =>
        {
            var drawing = new Drawing(path, palette);
            using var bitmap = drawing.Render(density);
            return new SpriteImage(Path.GetFileNameWithoutExtension(path), bitmap)
            {
                Border = drawing.Numbers("data-border"),
                Pivot = drawing.Numbers("data-pivot"),
                Tiles = drawing.Has("data-tiles"),
            };
        });
        return AtlasWriter.Write(target, density, sprites);
    }

    /// <summary>A folder may ask for more pixels a canvas unit in its file "atlas.json".</summary>
    private static float DensityOf(string folder)
    {
        var file = Path.Combine(folder, "atlas.json");
        if (!File.Exists(file))
            return UsualDensity;
        using var settings = JsonDocument.Parse(File.ReadAllText(file));
        return settings.RootElement.GetProperty("density").GetSingle();
    }
}
