using System.Runtime.InteropServices;

namespace Vexa.Engine.Drawing;

/// <summary>The smaller copies of a picture that lie behind its pixels, each half as wide and high as the one before.</summary>
internal static class Halving
{
    private const uint EverySecondByte = 0x00FF00FF;

    public static int Count(int width, int height) => int.Log2(Math.Max(width, height)) + 1;

    /// <summary>Bytes of a picture with all of its copies.</summary>
    public static int LengthOfAll(int width, int height)
    {
        var length = width * height;
        while (width > 1 || height > 1)
        {
            (width, height) = Next(width, height);
            length += width * height;
        }
        return length * 4;
    }

    /// <summary>Makes the copies from the pixels, which come first.</summary>
    public static void Fill(Span<byte> bytes, int width, int height)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(bytes);
        while (width > 1 || height > 1)
        {
            var (halfWidth, halfHeight) = Next(width, height);
            var smaller = pixels[(width * height)..];
            for (var y = 0; y < halfHeight; y++)
            {
                var above = pixels.Slice(y * 2 * width, width);
                var below = pixels.Slice(Math.Min(y * 2 + 1, height - 1) * width, width);
                var row = smaller.Slice(y * halfWidth, halfWidth);
                for (var x = 0; x < row.Length; x++)
                {
                    var right = Math.Min(x * 2 + 1, width - 1);
                    row[x] = Mean(above[x * 2], above[right], below[x * 2], below[right]);
                }
            }
            pixels = smaller;
            (width, height) = (halfWidth, halfHeight);
        }
    }

    public static (int Width, int Height) Next(int width, int height) => (Math.Max(1, width / 2), Math.Max(1, height / 2));

    /// <summary>Reckons two of the four parts at once.</summary>
    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint half = 0x00020002;
        var even = (a & EverySecondByte) + (b & EverySecondByte) + (c & EverySecondByte) + (d & EverySecondByte) + half;
        var odd = (a >> 8 & EverySecondByte) + (b >> 8 & EverySecondByte) + (c >> 8 & EverySecondByte) + (d >> 8 & EverySecondByte) + half;
        return even >> 2 & EverySecondByte | (odd >> 2 & EverySecondByte) << 8;
    }
}
