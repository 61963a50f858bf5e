using System.Text.Json;
using SkiaSharp;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Renders a puppet's clips to pictures, for crowds that are too large for puppets. The point on the ground is the pivot of each.</summary>
public static class FrameForge
{
    private const int Density = 2, UsualPace = 14;

    /// <summary>What is drawn of a picture, and where that lies in it. Whole pictures are mostly empty and would fill the memory.</summary>
    private sealed record Drawn(SKBitmap Part, SKRectI Area);

    /// <summary>What a ".frames" text says: one setting a line.</summary>
    /// <param name="Lift">How far the box lies off the ground.</param>
    /// <param name="Pace">Pictures a second.</param>
    public sealed record Settings(string Figure, string Layer, string[] Clips, int ClipsLine, string? Skin, float Shadow, SKSize Box, float Lift = 0, float Pace = UsualPace);

    /// <summary>The frames of a puppet that comes in crowds, or of one of its skins.</summary>
    public static Settings OfPuppet(PuppetText puppet, string figure, string? skin) => new(figure, "Character", [.. puppet.CrowdClips], 1, skin,
        puppet.Shadow, puppet.Body is { } body ? new SKSize(body.X, body.Y) : throw new ContentException($"{puppet.Path}:1: a crowd needs a line \"body\""));

    /// <summary>Writes "name.frames", the clips by their sprites, and "name.atlas".</summary>
    /// <param name="text">Where the settings come from, for mistakes.</param>
    public static IEnumerable<string> Bake(Settings settings, string text, string target, string contentFolder)
    {
        using var painter = new PuppetPainter(contentFolder, Path.Combine(contentFolder, settings.Figure + "_SkeletonData.figure"));
        var size = (int)(painter.Height * 5 * Density);
        var frames = new List<SpriteImage>();
        var clips = new List<(Clip Clip, string[] Sprites)>();
        foreach (var name in settings.Clips)
        {
            var clip = painter.Figure.Clips.FirstOrDefault(clip => clip.Name == name)
                ?? throw new ContentException($"{text}:{settings.ClipsLine}: {settings.Figure} has no clip \"{name}\"");
            var count = Math.Max(1, (int)MathF.Round(clip.Length * settings.Pace));
            var pictures = Enumerable.Range(0, count).Select(index => Draw(painter, clip, clip.Length * index / count, settings, size)).ToArray();
            string[] names = [.. Enumerable.Range(0, count).Select(index => name + index)];
            frames.AddRange(Fit(names, pictures, size / 2f, settings.Box, settings.Lift));
            clips.Add((clip, names));
        }

        var written = AtlasWriter.Write(target + ".atlas", Density, frames);
        File.WriteAllText(target + ".frames", Index(settings.Layer, clips));
        return [target + ".frames", .. written];
    }

    private static Drawn Draw(PuppetPainter painter, Clip clip, float time, Settings settings, int size)
    {
        using var picture = new SKBitmap(size, size);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(size / 2f, size / 2f);
        canvas.Scale(Density);
        using var soft = new SKPaint { Color = new SKColor(0x2B, 0x1D, 0x33, 80), IsAntialias = true, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2) };
        if (settings.Shadow > 0)
            canvas.DrawOval(0, 0, settings.Shadow / 2, settings.Shadow / 6, soft);
        painter.Draw(canvas, clip, time, settings.Skin);
        var area = SpriteImage.DrawnArea(picture) is { IsEmpty: false } drawn ? drawn : SKRectI.Create(size / 2, size / 2, 1, 1);
        using var part = new SKBitmap();
        picture.ExtractSubset(part, area);
        return new Drawn(part.Copy(), area);
    }

    /// <summary>
    /// Gives the pictures of a clip one size, which holds what is drawn in any of them. The ground point, which is the middle of
    /// each whole picture, becomes their pivot.
    /// </summary>
    private static IEnumerable<SpriteImage> Fit(string[] names, Drawn[] pictures, float middle, SKSize box, float lift)
    {
        var area = pictures.Select(static picture => picture.Area).Aggregate(SKRectI.Union);
        var ground = new SKPoint(middle - area.Left, area.Bottom - middle);
        var (left, bottom) = (ground.X / Density - box.Width / 2, ground.Y / Density + lift);
        for (var i = 0; i < pictures.Length; i++)
        {
            using var part = pictures[i].Part;
            using var frame = new SKBitmap(area.Width, area.Height);
            using (var canvas = new SKCanvas(frame))
            {
                canvas.Clear(SKColors.Transparent);
                canvas.DrawBitmap(part, pictures[i].Area.Left - area.Left, pictures[i].Area.Top - area.Top, new SKSamplingOptions());
            }
            yield return new SpriteImage(names[i], frame)
            {
                Pivot = [ground.X / area.Width, ground.Y / area.Height],
                Border = [left, bottom, area.Width / (float)Density - left - box.Width, area.Height / (float)Density - bottom - box.Height],
            };
        }
    }

    private static string Index(string layer, List<(Clip Clip, string[] Sprites)> clips) => JsonSerializer.Serialize(new
    {
        layer,
        clips = clips.Select(pair => new { name = pair.Clip.Name, loop = pair.Clip.Loops, during = MathF.Round(pair.Clip.Length, 3), sprites = pair.Sprites }),
    });

    public static Settings Read(string path)
    {
        var lines = new Dictionary<string, (string[] Words, int Number)>();
        foreach (var (index, text) in File.ReadLines(path).Index())
        {
            var words = TextLine.Words(text);
            if (words.Length > 1 && !lines.TryAdd(words[0], (words, index + 1)))
                throw new ContentException($"{path}:{index + 1}: there is a line \"{words[0]}\" already");
        }
        return new Settings(Of("figure", 1)[0], Of("layer", 1)[0], Of("clips", 1), lines.GetValueOrDefault("clips").Number,
            lines.ContainsKey("skin") ? Of("skin", 1)[0] : null, lines.ContainsKey("shadow") ? Number("shadow", 1, 0) : 0,
            new SKSize(Number("box", 2, 0), Number("box", 2, 1)),
            lines["box"].Words.Length > 3 ? Number("box", 3, 2) : 0, lines.ContainsKey("pace") ? Number("pace", 1, 0) : UsualPace);

        string[] Of(string name, int count) => lines.TryGetValue(name, out var line) && line.Words.Length > count
            ? line.Words[1..]
            : throw new ContentException($"{path}:{Math.Max(1, line.Number)}: there must be a line \"{name}\" with {count} word(s) behind it");

        float Number(string name, int count, int index) => AuthoredNumber.TryRead(Of(name, count)[index], out var number)
            ? number
            : throw new ContentException($"{path}:{lines[name].Number}: \"{lines[name].Words[index + 1]}\" is not a number");
    }
}
