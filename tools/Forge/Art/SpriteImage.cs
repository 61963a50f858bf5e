using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vexa.Forge;

/// <summary>A drawn sprite on its way into an atlas; colours are not premultiplied.</summary>
public sealed class SpriteImage
{
    private readonly uint[] pixels;

    public SpriteImage(string name, SKBitmap bitmap)
    {
        Name = name;
        Width = bitmap.Width;
        Height = bitmap.Height;
        pixels = new uint[Width * Height];
        var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var handle = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        bitmap.PeekPixels().ReadPixels(info, handle.AddrOfPinnedObject(), info.RowBytes, 0, 0);
        handle.Free();
    }

    public string Name { get; }

    /// <summary>Further names under which the same picture is found.</summary>
    public IReadOnlyList<string> OtherNames { get; init; } = [];
    public int Width { get; }
    public int Height { get; }

    /// <summary>Pixels for each canvas unit, where that is not what the rest of the atlas has.</summary>
    public float? Density { get; init; }

    /// <summary>Left, bottom, right and top in canvas units, or none.</summary>
    public float[]? Border { get; init; }

    /// <summary>Share of width and height from the lower left, or none for the middle.</summary>
    public float[]? Pivot { get; init; }

    /// <summary>Repeats without a seam, so its gutter goes on with the other side.</summary>
    public bool Tiles { get; init; }

    /// <summary>Nothing shows through it anywhere.</summary>
    public bool IsSolid => Array.TrueForAll(pixels, static pixel => pixel >> 24 == 255);

    /// <summary>Copies the sprite with a gutter that goes on with its colours, unseen, so that no filter mixes in a strange one.</summary>
    public void CopyTo(uint[] page, int pageWidth, int left, int top, int gutter)
    {
        if (!Tiles)
            SpreadColours();
        for (var y = -gutter; y < Height + gutter; y++)
        {
            for (var x = -gutter; x < Width + gutter; x++)
            {
                var inside = x >= 0 && y >= 0 && x < Width && y < Height;
                page[(top + y) * pageWidth + left + x] = inside ? pixels[y * Width + x]
                    : Tiles ? pixels[(y + Height) % Height * Width + (x + Width) % Width]
                    : pixels[Math.Clamp(y, 0, Height - 1) * Width + Math.Clamp(x, 0, Width - 1)] & 0xFFFFFF;
            }
        }
    }

    /// <summary>The smallest rectangle that holds all that is not transparent.</summary>
    public static SKRectI DrawnArea(SKBitmap bitmap)
    {
        var pixels = bitmap.GetPixelSpan();
        int left = int.MaxValue, top = int.MaxValue, right = -1, bottom = -1;
        for (var y = 0; y < bitmap.Height; y++)
        {
            var row = pixels.Slice(y * bitmap.RowBytes, bitmap.Width * 4);
            for (var x = 0; x < bitmap.Width; x++)
            {
                if (row[x * 4 + 3] == 0)
                    continue;
                (left, right) = (Math.Min(left, x), Math.Max(right, x));
                (top, bottom) = (Math.Min(top, y), Math.Max(bottom, y));
            }
        }
        return right < 0 ? SKRectI.Empty : new SKRectI(left, top, right + 1, bottom + 1);
    }

    private void SpreadColours()
    {
        for (var y = 0; y < Height; y++)
        {
            Spread(y * Width, 1, Width);
            Spread((y + 1) * Width - 1, -1, Width);
        }
        for (var x = 0; x < Width; x++)
        {
            Spread(x, Width, Height);
            Spread((Height - 1) * Width + x, -Width, Height);
        }
    }

    private void Spread(int start, int step, int count)
    {
        var colour = 0u;
        for (var at = start; count-- > 0; at += step)
        {
            if (pixels[at] >> 24 != 0 || pixels[at] != 0)
                colour = pixels[at] & 0xFFFFFF;
            else
                pixels[at] = colour;
        }
    }
}
