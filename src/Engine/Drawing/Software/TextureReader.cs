/*
 * Keeps its own copy of a texture's pixels, split into levels of shrinking size, and blends
 * between pixels and levels. Callers get a reader from Of, ask LevelFor once per triangle and pass
 * that level to Read for each pixel. A reader doesn't change once built, so parallel bands can
 * share it.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vexa.Engine.Drawing;

/// <summary>Reads a texture between its pixels, as a graphics card does, with smaller copies for reduced pictures.</summary>
internal sealed class TextureReader
{
    /// <summary>
    /// Weak keys: a reader doesn't keep its texture alive and can go when the texture does.
    /// </summary>
    private static readonly ConditionalWeakTable<Texture, TextureReader> Known = [];

    private readonly List<(byte[] Pixels, int Width, int Height)> levels = [];
    private readonly int version;
    private readonly bool isSharp;

    private TextureReader(Texture texture)
    {
        version = texture.Version;
        isSharp = texture.IsSharp;
        var pixels = texture.IsReducible ? texture.PixelsOfAllSizes() : texture.Pixels;
        var (width, height) = (texture.Width, texture.Height);
        // Cuts the levels off the front until nothing is left: a reducible 4 x 4 texture gives 64,
        // 16 and 4 bytes, one that isn't reducible a single level.
        for (; pixels.Length > 0; (width, height) = Halving.Next(width, height))
        {
            levels.Add((pixels[..(width * height * 4)].ToArray(), width, height));
            pixels = pixels[(width * height * 4)..];
        }
    }

    public static TextureReader Of(Texture texture)
    {
        // Writing to a texture raises its version, so a reader with an older one holds outdated
        // pixels and is replaced.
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
        // Squared lengths save a root, which halving the logarithm makes up for: a step of 4
        // pixels gives 16, then 2, and less Crispness 1.5, midway between levels 1 and 2.
        var steps = MathF.Max((right * size).LengthSquared(), (down * size).LengthSquared());
        return Math.Clamp(MathF.Log2(MathF.Max(steps, 1)) / 2 - Texture.Crispness, 0, levels.Count - 1);
    }

    public Vector4 Read(Vector2 place, float level)
    {
        var upper = (int)level;
        var share = level - upper;
        var colour = ReadLevel(place, upper);
        // A tiny share isn't worth a second read. This also guards the end of the list: at the
        // last level the share is 0, so no level beyond it is asked for.
        return share < 0.004f ? colour : Vector4.Lerp(colour, ReadLevel(place, upper + 1), share);
    }

    private Vector4 ReadLevel(Vector2 place, int level)
    {
        var (pixels, width, height) = levels[level];
        var x = place.X * width;
        var y = place.Y * height;
        if (isSharp)
            return At(pixels, width, Hold(x, width), Hold(y, height)) / 255;
        // Pixel centres lie at halves, so after this shift a whole number means exactly one pixel
        // and the fraction is the weight of the next.
        x -= 0.5f;
        y -= 0.5f;
        var (left, top) = (MathF.Floor(x), MathF.Floor(y));
        var (x0, x1, y0, y1) = (Hold(left, width), Hold(left + 1, width), Hold(top, height), Hold(top + 1, height));
        var above = Vector4.Lerp(At(pixels, width, x0, y0), At(pixels, width, x1, y0), x - left);
        var below = Vector4.Lerp(At(pixels, width, x0, y1), At(pixels, width, x1, y1), x - left);
        return Vector4.Lerp(above, below, y - top) / 255;
    }

    /// <summary>
    /// Places outside the texture repeat its edge pixels.
    /// </summary>
    private static int Hold(float place, int size) => Math.Clamp((int)place, 0, size - 1);

    private static Vector4 At(byte[] pixels, int width, int x, int y)
    {
        var at = (y * width + x) * 4;
        return new Vector4(pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]);
    }
}
