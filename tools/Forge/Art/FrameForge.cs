using System.Text.Json;
using SkiaSharp;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Renders a puppet's clips to pictures, for crowds that are too large for puppets. The point on the ground is the pivot of each.</summary>
public static class FrameForge
{
    private const int Density = 2, PicturesASecond = 14;

    /// <summary>What a ".frames" text says: one setting a line.</summary>
    public sealed record Settings(string Figure, string Layer, string[] Clips, int ClipsLine, string? Skin, float Shadow, SKSize Box);

    /// <summary>The frames of a puppet that comes in crowds, or of one of its skins.</summary>
    public static Settings OfPuppet(PuppetText puppet, string figure, string? skin) => new(figure, "Character", [.. puppet.CrowdClips], 1, skin,
        puppet.Shadow, puppet.Body is { } body ? new SKSize(body.X, body.Y) : throw new ContentException($"{puppet.Path}:1: a crowd needs a line \"body\""));

    /// <summary>Writes "name.frames", the clips by their sprites, and "name.atlas".</summary>
    /// <param name="text">Where the settings come from, for mistakes.</param>
    public static IEnumerable<string> Bake(Settings settings, string text, string target, string contentFolder)
    {
        using var painter = new PuppetPainter(contentFolder, Path.Combine(contentFolder, settings.Figure + "_SkeletonData.figure"));
        var frames = new List<SpriteImage>();
        var clips = new List<(Clip Clip, string[] Sprites)>();
        foreach (var name in settings.Clips)
        {
            var clip = painter.Figure.Clips.FirstOrDefault(clip => clip.Name == name)
                ?? throw new ContentException($"{text}:{settings.ClipsLine}: {settings.Figure} has no clip \"{name}\"");
            var count = Math.Max(1, (int)MathF.Round(clip.Length * PicturesASecond));
            var pictures = Enumerable.Range(0, count).Select(index => Picture(painter, clip, clip.Length * index / count, settings)).ToArray();
            string[] names = [.. Enumerable.Range(0, count).Select(index => name + index)];
            frames.AddRange(Cut(names, pictures, settings.Box));
            clips.Add((clip, names));
        }

        var written = AtlasWriter.Write(target + ".atlas", Density, frames);
        File.WriteAllText(target + ".frames", Index(settings.Layer, clips));
        return [target + ".frames", .. written];
    }

    private static SKBitmap Picture(PuppetPainter painter, Clip clip, float time, Settings settings)
    {
        var size = (int)(painter.Height * 5 * Density);
        var picture = new SKBitmap(size, size);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(size / 2f, size / 2f);
        canvas.Scale(Density);
        using var soft = new SKPaint { Color = new SKColor(0x2B, 0x1D, 0x33, 80), IsAntialias = true, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2) };
        if (settings.Shadow > 0)
            canvas.DrawOval(0, 0, settings.Shadow / 2, settings.Shadow / 6, soft);
        painter.Draw(canvas, clip, time, settings.Skin);
        return picture;
    }

    /// <summary>
    /// Cuts the pictures of a clip down to what is drawn in any of them: as long as a clip runs, its frames have one size. The
    /// ground point becomes their pivot.
    /// </summary>
    private static IEnumerable<SpriteImage> Cut(string[] names, SKBitmap[] pictures, SKSize box)
    {
        var area = pictures.Select(SpriteImage.DrawnArea).Where(static drawn => !drawn.IsEmpty).Aggregate(SKRectI.Union);
        var ground = new SKPoint(pictures[0].Width / 2f - area.Left, area.Bottom - pictures[0].Height / 2f);
        var (left, bottom) = (ground.X / Density - box.Width / 2, ground.Y / Density);
        for (var i = 0; i < pictures.Length; i++)
        {
            using var picture = pictures[i];
            using var cut = new SKBitmap();
            picture.ExtractSubset(cut, area);
            yield return new SpriteImage(names[i], cut)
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
        var lines = File.ReadLines(path).Select(static (line, index) => (Words: TextLine.Words(line), Number: index + 1))
            .Where(static line => line.Words.Length > 1).ToDictionary(static line => line.Words[0]);
        return new Settings(Of("figure", 1)[0], Of("layer", 1)[0], Of("clips", 1), lines.GetValueOrDefault("clips").Number,
            lines.ContainsKey("skin") ? Of("skin", 1)[0] : null, lines.ContainsKey("shadow") ? Number("shadow", 1, 0) : 0,
            new SKSize(Number("box", 2, 0), Number("box", 2, 1)));

        string[] Of(string name, int count) => lines.TryGetValue(name, out var line) && line.Words.Length > count
            ? line.Words[1..]
            : throw new ContentException($"{path}:{Math.Max(1, line.Number)}: there must be a line \"{name}\" with {count} word(s) behind it");

        float Number(string name, int count, int index) => AuthoredNumber.TryRead(Of(name, count)[index], out var number)
            ? number
            : throw new ContentException($"{path}:{lines[name].Number}: \"{lines[name].Words[index + 1]}\" is not a number");
    }
}
