using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vexa.Engine.Drawing;

/// <summary>Makes smaller copies of a picture, each half as wide and high as the one before, down to a single pixel.</summary>
internal static class Reduction
{
    /// <summary>How many pictures there are, the first one included.</summary>
    public static int CountFor(int width, int height) => BitOperations.Log2((uint)Math.Max(width, height)) + 1;

    /// <summary>Bytes of the picture and all its copies.</summary>
    public static int LengthFor(int width, int height)
    {
        var pixels = 0;
        for (var i = CountFor(width, height); i > 0; i--)
        {
            pixels += width * height;
            (width, height) = Half(width, height);
        }
        return pixels * 4;
    }

    /// <summary>Fills in all copies behind the picture with which the bytes begin.</summary>
    public static void Fill(Span<byte> bytes, int width, int height)
    {
        var from = MemoryMarshal.Cast<byte, uint>(bytes);
        while (width > 1 || height > 1)
        {
            var to = from[(width * height)..];
            Halve(from, width, height, to);
            from = to;
            (width, height) = Half(width, height);
        }
    }

    public static (int Width, int Height) Half(int width, int height) => (Math.Max(1, width / 2), Math.Max(1, height / 2));

    /// <summary>Most of its work is done while the game starts, when the runtime has not yet found out that it is worth optimising.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Halve(ReadOnlySpan<uint> from, int width, int height, Span<uint> to)
    {
        var (halfWidth, halfHeight) = Half(width, height);
        var (right, down) = (Math.Min(1, width - 1), height > 1 ? width : 0);
        for (var y = 0; y < halfHeight; y++)
        {
            var upper = from[(y * 2 * width)..];
            var lower = upper[down..];
            var target = to.Slice(y * halfWidth, halfWidth);
            for (var x = 0; x < target.Length; x++)
                target[x] = Mean(upper[x * 2], upper[x * 2 + right], lower[x * 2], lower[x * 2 + right]);
        }
    }

    /// <summary>Adds up two bytes of each pixel at a time, with room between them for the sum.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint mask = 0x00FF00FF;
        const uint half = 0x00020002;
        var even = (a & mask) + (b & mask) + (c & mask) + (d & mask) + half;
        var odd = (a >> 8 & mask) + (b >> 8 & mask) + (c >> 8 & mask) + (d >> 8 & mask) + half;
        return even >> 2 & mask | (odd >> 2 & mask) << 8;
    }
}
