using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vexa.Engine.Drawing;

/// <summary>Reads a texture between its pixels, as a graphics card does, with smaller copies for reduced pictures.</summary>
internal sealed class TextureReader
{
    private static readonly ConditionalWeakTable<Texture, TextureReader> Known = [];

    private readonly List<(byte[] Pixels, int Width, int Height)> levels = [];
    private readonly int version;
    private readonly bool isSharp;

    private TextureReader(Texture texture)
    {
        version = texture.Version;
        isSharp = texture.IsSharp;
        levels.Add((texture.Pixels.ToArray(), texture.Width, texture.Height));
        while (texture.IsReducible && levels[^1] is { Width: > 1 } or { Height: > 1 })
            levels.Add(Halve(levels[^1]));
    }

    public static TextureReader Of(Texture texture)
    {
        if (!Known.TryGetValue(texture, out var reader) || reader.version != texture.Version)
            Known.AddOrUpdate(texture, reader = new TextureReader(texture));
        return reader;
    }

    /// <summary>How far down the copies a picture is reduced whose neighbouring pixels lie that far apart in the texture.</summary>
    public float LevelFor(Vector2 right, Vector2 down)
    {
        if (levels.Count == 1)
            return 0;
        var size = new Vector2(levels[0].Width, levels[0].Height);
        var steps = MathF.Max((right * size).LengthSquared(), (down * size).LengthSquared());
        return Math.Clamp(MathF.Log2(MathF.Max(steps, 1)) / 2 - Texture.Crispness, 0, levels.Count - 1);
    }

    public Vector4 Read(Vector2 place, float level)
    {
        var upper = (int)level;
        var share = level - upper;
        var colour = ReadLevel(place, upper);
        return share < 0.004f ? colour : Vector4.Lerp(colour, ReadLevel(place, upper + 1), share);
    }

    private Vector4 ReadLevel(Vector2 place, int level)
    {
        var (pixels, width, height) = levels[level];
        var x = place.X * width;
        var y = place.Y * height;
        if (isSharp)
            return At(pixels, width, Hold(x, width), Hold(y, height)) / 255;
        x -= 0.5f;
        y -= 0.5f;
        var (left, top) = (MathF.Floor(x), MathF.Floor(y));
        var (x0, x1, y0, y1) = (Hold(left, width), Hold(left + 1, width), Hold(top, height), Hold(top + 1, height));
        var above = Vector4.Lerp(At(pixels, width, x0, y0), At(pixels, width, x1, y0), x - left);
        var below = Vector4.Lerp(At(pixels, width, x0, y1), At(pixels, width, x1, y1), x - left);
        return Vector4.Lerp(above, below, y - top) / 255;
    }

    private static int Hold(float place, int size) => Math.Clamp((int)place, 0, size - 1);

    private static Vector4 At(byte[] pixels, int width, int x, int y)
    {
        var at = (y * width + x) * 4;
        return new Vector4(pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]);
    }

    private static (byte[] Pixels, int Width, int Height) Halve((byte[] Pixels, int Width, int Height) from)
    {
        var (width, height) = (Math.Max(1, from.Width / 2), Math.Max(1, from.Height / 2));
        var pixels = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
        {
            var (top, bottom) = (Math.Min(y * 2, from.Height - 1), Math.Min(y * 2 + 1, from.Height - 1));
            for (var x = 0; x < width; x++)
            {
                var (left, right) = (Math.Min(x * 2, from.Width - 1), Math.Min(x * 2 + 1, from.Width - 1));
                for (var part = 0; part < 4; part++)
                    pixels[(y * width + x) * 4 + part] = (byte)((At(left, top, part) + At(right, top, part) + At(left, bottom, part) + At(right, bottom, part) + 2) / 4);
            }
        }
        return (pixels, width, height);

        int At(int x, int y, int part) => from.Pixels[(y * from.Width + x) * 4 + part];
    }
}
