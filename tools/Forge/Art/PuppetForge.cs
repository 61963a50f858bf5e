/*
 * Turns a puppet's text and its drawings into a figure file and one atlas. PartsOf finds the parts
 * that are needed and their joints; Cut renders each, trims it and sets its pivot on the joint,
 * first for the main drawing, then for each skin's. All these drawings share one recoloured
 * palette, which notes the colours it has met, so unused exchanges can be reported only once the
 * last drawing is loaded.
 */
using System.Collections.Immutable;
using System.Numerics;
using SkiaSharp;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Cuts a drawing into the parts that a puppet's text names, and bakes both.</summary>
public static class PuppetForge
{
    /// <summary>Writes "name_SkeletonData.figure" and "name_Atlas.atlas" into the folder of the same name; answers with all paths.</summary>
    public static IEnumerable<string> Bake(PuppetText text, string folder, string assetFolder, float density, Palette palette)
    {
        var name = Path.GetFileNameWithoutExtension(text.Path);
        var parts = PartsOf(text);
        palette = palette.Recoloured(text);
        var drawing = new Drawing(text.Drawing, palette);
        // A missing group is reported here with the file's name, before Render would fail on it.
        // The list is made at once because the skins add to it.
        var sprites = Workshop.MakeAll(parts.ToArray(), part => drawing.Parts.Contains(part.Key)
            ? Cut(drawing, part.Key, part.Key, part.Value, density)
            : throw new ContentException($"{drawing.Path}:1: {Path.GetFileName(text.Path)} asks for a group \"{part.Key}\"; there is none directly below the root")).ToList();

        var skins = new List<FigureSkin>();
        foreach (var (skin, path) in text.Skins)
        {
            var other = new Drawing(path, palette);
            // Groups that the puppet does not know are passed over. The prefix keeps names apart
            // in the common atlas: "hat" of a skin "winter" becomes "winter/hat".
            var worn = other.Parts.Where(parts.ContainsKey).ToImmutableDictionary(part => part, part => $"{skin}/{part}");
            // The joint comes from the puppet's text, so a skin must be drawn at the same
            // coordinates as the main drawing.
            sprites.AddRange(worn.Select(pair => Cut(other, pair.Key, pair.Value, parts[pair.Key], density)));
            skins.Add(new FigureSkin(skin, worn));
        }
        if (text.OwnColours.FirstOrDefault(palette.Unseen.Contains) is { } colour)
            throw new ContentException($"{text.Path}:1: \"colours\" exchanges \"{colour}\", which {Path.GetFileName(text.Drawing)} does not have");

        var atlas = Path.Combine(folder, name + "_Atlas.atlas");
        var figure = new FigureData
        {
            Name = name, Atlas = $"{assetFolder}/{name}_Atlas",
            Bones = [.. text.Bones], Slots = [.. text.Slots], Mounts = [.. text.Mounts], Skins = [.. skins], Clips = [.. text.Clips],
            Held = [.. text.Held.Select(static pair => new FigureHeld(pair.Key, pair.Value))],
        };
        var written = AtlasWriter.Write(atlas, density, sprites);
        var target = Path.Combine(folder, name + "_SkeletonData.figure");
        using (var file = File.Create(target))
            FigureDataFile.Write(figure, file);
        return [target, .. written];
    }

    /// <summary>Every part that a slot ever shows, with the place of its bone in the drawing.</summary>
    private static Dictionary<string, Vector2> PartsOf(PuppetText text)
    {
        var parts = new Dictionary<string, Vector2>();
        foreach (var slot in text.Slots)
        {
            // Clips can switch a slot to parts it does not show at first, so their keys count as
            // well as the slot's own part.
            var shown = text.Clips.SelectMany(clip => clip.Tracks).Where(track => track.Property == ClipProperty.Part && track.Target == slot.Name)
                .SelectMany(track => track.Keys).Select(key => key.Text).Append(slot.Part ?? "");
            // A part has one joint; if several slots show it, the last slot's bone decides.
            foreach (var part in shown.Where(part => part != ""))
                parts[part] = text.JointOf(slot.Bone);
        }
        return parts;
    }

    private static SpriteImage Cut(Drawing drawing, string part, string name, Vector2 joint, float density)
    {
        using var whole = drawing.Render(density, part);
        var box = SpriteImage.DrawnArea(whole);
        if (box.IsEmpty)
            throw new ContentException($"{drawing.Path}:1: the group \"{part}\" is empty");
        using var cut = new SKBitmap();
        whole.ExtractSubset(cut, box);
        // With the joint at 30, the box's left at 10 and density 2, x is 40; in a drawn area from
        // 20, 80 wide, the pivot is 0.25. Height counts from the bottom, hence the 1 minus. A
        // joint outside the drawn area gives a pivot below 0 or above 1.
        var place = (joint - new Vector2(drawing.Box.Left, drawing.Box.Top)) * density;
        return new SpriteImage(name, cut) { Pivot = [(place.X - box.Left) / box.Width, 1 - (place.Y - box.Top) / box.Height] };
    }
}
