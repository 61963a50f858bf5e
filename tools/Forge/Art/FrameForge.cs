using System.Text;
using System.Text.Json;
using SkiaSharp;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Renders a puppet's clips to pictures, for crowds that are too large for puppets. The ground point lies in the middle of each.</summary>
public static class FrameForge
{
    private const int Density = 2, PicturesASecond = 14;

    /// <summary>What a ".frames" text says: one setting a line.</summary>
    private sealed record Settings(string Figure, string Layer, string[] Clips, string? Skin, float Shadow, SKSize Box);

    /// <summary>The baked figure that a text names, without its ending.</summary>
    public static string FigureOf(string text) => Read(text).Figure;

    /// <summary>Writes "name.frames", the clips by their sprites, and "name.atlas".</summary>
    public static IEnumerable<string> Bake(string text, string target, string contentFolder)
    {
        var settings = Read(text);
        using var painter = new PuppetPainter(contentFolder, Path.Combine(contentFolder, settings.Figure + "_SkeletonData.figure"));
        var frames = new List<(string Name, SKBitmap Picture)>();
        var clips = new List<(Clip Clip, string[] Sprites)>();
        foreach (var name in settings.Clips)
        {
            var clip = painter.Figure.Clips.FirstOrDefault(clip => clip.Name == name)
                ?? throw new ContentException($"{text}:1: {settings.Figure} has no clip \"{name}\"");
            var count = Math.Max(1, (int)MathF.Round(clip.Length * PicturesASecond));
            var pictures = Enumerable.Range(0, count).Select(index => ($"{name}{index}", Picture(painter, clip, clip.Length * index / count, settings))).ToArray();
            frames.AddRange(pictures);
            clips.Add((clip, [.. pictures.Select(picture => picture.Item1)]));
        }

        var area = frames.Select(frame => Drawn(frame.Picture)).Aggregate(SKRectI.Union);
        var (width, height) = (area.Width / (float)Density, area.Height / (float)Density);
        var border = new[] { (width - settings.Box.Width) / 2, height / 2, (width - settings.Box.Width) / 2, height / 2 - settings.Box.Height };
        var sprites = frames.Select(frame =>
        {
            using var cut = new SKBitmap();
            frame.Picture.ExtractSubset(cut, area);
            return new SpriteImage(frame.Name, cut) { Border = border };
        }).ToArray();
        frames.ForEach(frame => frame.Picture.Dispose());

        var written = AtlasWriter.Write(target + ".atlas", Density, sprites);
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

    /// <summary>The drawn area, grown to lie evenly round the middle.</summary>
    private static SKRectI Drawn(SKBitmap picture)
    {
        var box = SpriteImage.DrawnArea(picture);
        int middle = picture.Width / 2, x = Math.Max(middle - box.Left, box.Right - middle), y = Math.Max(middle - box.Top, box.Bottom - middle);
        return new SKRectI(middle - x, middle - y, middle + x, middle + y);
    }

    private static string Index(string layer, List<(Clip Clip, string[] Sprites)> clips) => JsonSerializer.Serialize(new
    {
        layer,
        clips = clips.Select(pair => new { name = pair.Clip.Name, loop = pair.Clip.Loops, during = MathF.Round(pair.Clip.Length, 3), sprites = pair.Sprites }),
    });

    private static Settings Read(string path)
    {
        var lines = File.ReadLines(path).Select(TextLine.Words)
            .Where(words => words.Length > 1).ToDictionary(words => words[0], words => words[1..]);
        string[] Of(string name, int count) => lines.TryGetValue(name, out var words) && words.Length >= count
            ? words
            : throw new ContentException($"{path}:1: there must be a line \"{name}\" with {count} word(s) behind it");
        try
        {
            return new Settings(Of("figure", 1)[0], Of("layer", 1)[0], Of("clips", 1),
                lines.GetValueOrDefault("skin")?[0],
                lines.ContainsKey("shadow") ? ClipText.Number(Of("shadow", 1)[0]) : 0,
                new SKSize(ClipText.Number(Of("box", 2)[0]), ClipText.Number(Of("box", 2)[1])));
        }
        catch (FormatException error)
        {
            throw new ContentException($"{path}:1: {error.Message}");
        }
    }
}
