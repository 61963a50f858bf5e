using System.Numerics;

namespace Vexa.Engine;

/// <summary>A random source that repeats exactly for the same seed.</summary>
public sealed class Chance(int seed)
{
    private ulong state = (uint)seed;

    /// <summary>For looks and other things that need not repeat.</summary>
    public static Chance Shared { get; set; } = new(Environment.TickCount);

    /// <summary>A whole number from 0 up to, but without, the bound.</summary>
    public int Below(int bound)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(bound);
        return (int)(((Next() >> 32) * (ulong)bound) >> 32);
    }

    /// <summary>A number from 0 to 1, both included.</summary>
    public float Share() => (Next() >> 40) / (float)((1 << 24) - 1);

    /// <summary>A number between two others, both included.</summary>
    public float Between(float low, float high) => low + (high - low) * Share();

    /// <summary>A point of the disc with radius 1, evenly spread.</summary>
    public Vector2 InDisc()
    {
        var radius = MathF.Sqrt(Share());
        var (sine, cosine) = MathF.SinCos(Share() * MathF.Tau);
        return new Vector2(cosine, sine) * radius;
    }

    /// <summary>A smooth landscape of heights from 0 to 1, the same in every run.</summary>
    public static float Noise(float x, float y = 0)
    {
        var (left, low) = (MathF.Floor(x), MathF.Floor(y));
        var (tx, ty) = (Soften(x - left), Soften(y - low));
        var (column, row) = ((int)left, (int)low);
        return float.Lerp(
            float.Lerp(HeightAt(column, row), HeightAt(column + 1, row), tx),
            float.Lerp(HeightAt(column, row + 1), HeightAt(column + 1, row + 1), tx), ty);
    }

    private ulong Next() => Mix(state += 0x9E3779B97F4A7C15);

    private static float Soften(float t) => t * t * (3 - 2 * t);

    private static float HeightAt(int column, int row) =>
        (Mix(((ulong)(uint)column << 32 | (uint)row) + 0x9E3779B97F4A7C15) >> 40) / (float)((1 << 24) - 1);

    private static ulong Mix(ulong value)
    {
        value = (value ^ value >> 30) * 0xBF58476D1CE4E5B9;
        value = (value ^ value >> 27) * 0x94D049BB133111EB;
        return value ^ value >> 31;
    }
}
