namespace Vexa.Forge;

/// <summary>Bakes the drawings: a folder of pictures becomes an atlas, a folder with a figure's text becomes a puppet.</summary>
public static class ArtForge
{
    public static void Bake(string contentFolder, string outputFolder)
    {
        var source = Path.Combine(contentFolder, "Art");
        if (!Directory.Exists(source))
            return;
        var paletteFile = Path.Combine(source, "palette.css");
        var palette = new Palette(paletteFile);
        using var stamps = new Stamps(outputFolder, "art", version: 1);
        Workshop.MakeAll(Directory.GetDirectories(source, "*", SearchOption.AllDirectories), folder =>
        {
            var name = Path.GetRelativePath(source, folder);
            var target = Path.Combine(outputFolder, name);
            var files = Directory.GetFiles(folder);
            var drawings = Array.FindAll(files, file => file.EndsWith(".svg", StringComparison.Ordinal));
            string[] sources = [.. files, .. drawings.SelectMany(Drawing.TakenIn), paletteFile];
            if (Array.Find(files, file => file.EndsWith(".puppet", StringComparison.Ordinal)) is { } puppet)
            {
                var text = new PuppetText(puppet);
                stamps.Refresh(name, sources.Union(text.Files),
                    () => PuppetForge.Bake(text, target, name.Replace('\\', '/'), AtlasSettings.Of(folder).Density, palette));
            }
            else if (drawings.Length > 0)
            {
                stamps.Refresh(name, sources, () => BakeAtlas(folder, target + ".atlas", palette));
            }
            return name;
        });
        Workshop.MakeAll(Directory.GetFiles(source, "*.frames", SearchOption.AllDirectories), text =>
        {
            var name = Path.ChangeExtension(Path.GetRelativePath(source, text), null);
            var figure = Path.Combine(outputFolder, FrameForge.FigureOf(text));
            if (!File.Exists(figure + "_SkeletonData.figure"))
                throw new ContentException($"{text}:1: there is no figure {FrameForge.FigureOf(text)}");
            string[] sources = [text, .. Directory.GetFiles(Path.GetDirectoryName(figure)!)];
            stamps.Refresh(name + ".frames", sources, () => FrameForge.Bake(text, Path.Combine(outputFolder, name), outputFolder));
            return name;
        });
        stamps.Finish();
    }

    private static IEnumerable<string> BakeAtlas(string folder, string target, Palette palette)
    {
        var settings = AtlasSettings.Of(folder);
        var sprites = Workshop.MakeAll(Directory.GetFiles(folder, "*.svg"), path =>
        {
            var drawing = new Drawing(path, palette);
            using var bitmap = drawing.Render(settings.Density);
            var name = Path.GetFileNameWithoutExtension(path);
            return new SpriteImage(name, bitmap)
            {
                OtherNames = [.. settings.Also?.Where(also => also.Value == name).Select(also => also.Key) ?? []],
                Border = drawing.Numbers("data-border"),
                Pivot = drawing.Numbers("data-pivot"),
                Tiles = drawing.Has("data-tiles"),
            };
        });
        foreach (var (also, name) in settings.Also ?? new Dictionary<string, string>())
        {
            if (sprites.All(sprite => sprite.Name != name))
                throw new ContentException($"{folder}/atlas.json:1: \"{also}\" stands for \"{name}\", which nobody has drawn");
        }
        return AtlasWriter.Write(target, settings.Density / settings.Unit, sprites);
    }
}
