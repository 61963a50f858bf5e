/*
 * Turns the "Art" folder of the content into baked atlases, puppets and frame sets. Bake first
 * reads the puppet texts, then goes through the folders: one with a puppet text goes to
 * PuppetForge, another with drawings goes to BakeAtlas. A second pass makes frame sets, both from
 * ".frames" texts and from puppets with crowd clips, and needs the figures that the first pass
 * wrote. Each bake goes through the shared Stamps together with the list of files it depends on.
 */
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Bakes the drawings: a folder of pictures becomes an atlas, a folder with a figure's text becomes a puppet.</summary>
public static class ArtForge
{
    private const string PuppetFolder = "ArtRaw/Skeleton", EliteSkin = "elite", MonsterIcons = "SpriteAtlas/Icons/Monster";
    private const int IconSize = 128;

    public static void Bake(string contentFolder, string outputFolder)
    {
        var source = Path.Combine(contentFolder, "Art");
        if (!Directory.Exists(source))
            return;
        var paletteFile = Path.Combine(source, "palette.css");
        var palette = new Palette(paletteFile);
        using var stamps = new Stamps(outputFolder, "art", version: 4);
        // Keyed by folder, so a folder can hold only one puppet text; a second one makes
        // ToDictionary throw.
        var puppets = Workshop.MakeAll(Directory.GetFiles(source, "*.puppet", SearchOption.AllDirectories), static puppet => new PuppetText(puppet))
            .ToDictionary(static puppet => Path.GetDirectoryName(puppet.Path)!);
        Workshop.MakeAll(Directory.GetDirectories(source, "*", SearchOption.AllDirectories), folder =>
        {
            var name = Path.GetRelativePath(source, folder).Replace('\\', '/');
            var target = Path.Combine(outputFolder, name);
            var files = Directory.GetFiles(folder);
            var drawings = Array.FindAll(files, file => file.EndsWith(".svg", StringComparison.Ordinal));
            if (puppets.TryGetValue(folder, out var text))
            {
                // The main drawing and the skins may lie in other folders, so they are joined to
                // the folder's own drawings. Union drops those named twice, and paths without a
                // file are left out.
                drawings = [.. drawings.Union([text.Drawing, .. text.Skins.Values]).Where(File.Exists)];
                // The inputs reach beyond the folder: the puppet's own files, whatever the
                // drawings take in from elsewhere, and the palette. A new kind of source for a
                // bake has to be added to this list too.
                stamps.Refresh(name, [.. files.Union(text.Files).Union(drawings), .. drawings.SelectMany(Drawing.TakenIn), paletteFile],
                    () => PuppetForge.Bake(text, target, name, AtlasSettings.Of(Path.GetDirectoryName(text.Drawing)!).Density, palette));
            }
            else if (drawings.Length > 0)
            {
                // Monsters without an icon of their own get one from their puppet. If the folder
                // has "Wolf.svg", the puppet named Wolf is passed over and the drawn icon is kept.
                // Sorting by name gives a steady order, whatever the order in the dictionary.
                PuppetText[] portraits = name != MonsterIcons ? [] : [.. puppets.Values.Where(puppet => puppet.IsMonster
                    && !drawings.Any(file => Path.GetFileNameWithoutExtension(file) == puppet.Name)).OrderBy(static puppet => puppet.Name)];
                stamps.Refresh(name + AssetEndings.Atlas, [.. files, .. drawings.SelectMany(Drawing.TakenIn), .. portraits.SelectMany(static puppet => puppet.Files.Append(puppet.Drawing)), paletteFile],
                    () => BakeAtlas(folder, target + AssetEndings.Atlas, palette, portraits));
            }
            return name;
        });
        // Has to follow the first pass, as it looks for finished figures in the output folder.
        Workshop.MakeAll([.. FramesIn(source), .. puppets.SelectMany(puppet => FramesOf(Path.GetRelativePath(source, puppet.Key).Replace('\\', '/'), puppet.Value))], frames =>
        {
            var (name, text, settings) = frames;
            var figure = Path.Combine(outputFolder, settings.Figure);
            if (!File.Exists(figure + "_SkeletonData.figure"))
                throw new ContentException($"{text}:1: there is no figure {settings.Figure}");
            // Depends on the baked files beside the figure, not on its drawings, so a puppet baked
            // anew in the first pass counts as a change here.
            stamps.Refresh(name + ".frames", [text, .. Directory.GetFiles(Path.GetDirectoryName(figure)!)],
                () => FrameForge.Bake(settings, text, Path.Combine(outputFolder, name), outputFolder));
            return name;
        });
        stamps.Finish();
    }

    /// <summary>
    /// Drops the ending, so "Frame/Wolf.frames" is named "Frame/Wolf"; Bake adds the ending again
    /// for the stamp.
    /// </summary>
    private static IEnumerable<(string Name, string Text, FrameForge.Settings Settings)> FramesIn(string source) =>
        Workshop.MakeAll(Directory.GetFiles(source, "*.frames", SearchOption.AllDirectories),
            text => (Path.ChangeExtension(Path.GetRelativePath(source, text), null), text, FrameForge.Read(text)));

    /// <summary>What comes in crowds has frames, and so have its elites.</summary>
    private static IEnumerable<(string Name, string Text, FrameForge.Settings Settings)> FramesOf(string folder, PuppetText puppet)
    {
        if (puppet.CrowdClips.Count == 0)
            yield break;
        var figure = $"{folder}/{puppet.Name}";
        // Swaps the leading folder: "ArtRaw/Skeleton/Monster/Wolf" becomes "Frame/Monster/Wolf",
        // and its elite "Frame/Monster/WolfElite". This only cuts by length, so a puppet with
        // crowd clips has to lie below PuppetFolder.
        var target = "Frame" + folder[PuppetFolder.Length..];
        yield return (target, puppet.Path, FrameForge.OfPuppet(puppet, figure, null));
        if (puppet.Skins.ContainsKey(EliteSkin))
            yield return (target + "Elite", puppet.Path, FrameForge.OfPuppet(puppet, figure, EliteSkin));
    }

    private static IEnumerable<string> BakeAtlas(string folder, string target, Palette palette, PuppetText[] portraits)
    {
        var settings = AtlasSettings.Of(folder);
        var sprites = Workshop.MakeAll(Directory.GetFiles(folder, "*.svg"), path =>
        {
            var drawing = new Drawing(path, palette);
            // A drawing may set its own density; without one it takes that of the atlas.
            var own = drawing.Numbers("data-density")?[0];
            using var bitmap = drawing.Render(own ?? settings.Density);
            var name = Path.GetFileNameWithoutExtension(path);
            // Density is in pixels for each canvas unit: 4 pixels for a drawn unit that counts 2
            // canvas units gives 2. Without an own density it stays null, and the index then uses
            // the atlas's value.
            return new SpriteImage(name, bitmap)
            {
                Density = own / settings.Unit,
                OtherNames = [.. settings.Also?.Where(also => also.Value == name).Select(also => also.Key) ?? []],
                Border = drawing.Numbers("data-border"),
                Pivot = drawing.Numbers("data-pivot"),
                Tiles = drawing.Has("data-tiles"),
            };
        });
        sprites = [.. sprites, .. Workshop.MakeAll(portraits, puppet =>
        {
            // The portrait is drawn in the puppet's own colours and framed to IconSize, so that it
            // fits among the drawn icons.
            var drawing = new Drawing(puppet.Drawing, palette.Recoloured(puppet));
            drawing.Frame(IconSize);
            using var bitmap = drawing.Render(settings.Density);
            return new SpriteImage(puppet.Name, bitmap);
        })];
        // A further name for a drawing that doesn't exist would otherwise vanish without a word,
        // since names are only attached to sprites that were found.
        foreach (var (also, name) in settings.Also ?? new Dictionary<string, string>())
        {
            if (sprites.All(sprite => sprite.Name != name))
                throw new ContentException($"{folder}/atlas.json:1: \"{also}\" stands for \"{name}\", which nobody has drawn");
        }
        return AtlasWriter.Write(target, settings.Density / settings.Unit, sprites, settings.Exact, isCollection: true);
    }
}
