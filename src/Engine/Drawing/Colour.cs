using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Vexa.Engine.Drawing;

/// <summary>A colour of four bytes, with its alpha kept apart.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Colour(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Colour White = new(255, 255, 255);
    public static readonly Colour Black = new(0, 0, 0);
    public static readonly Colour Clear = new(255, 255, 255, 0);

    /// <summary>From parts between 0 and 1; what lies outside is held at the ends.</summary>
    public static Colour FromParts(float r, float g, float b, float a = 1) => new(ToByte(r), ToByte(g), ToByte(b), ToByte(a));

    public static Colour FromParts(Vector4 parts) => FromParts(parts.X, parts.Y, parts.Z, parts.W);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA", with or without the sign; white when it is neither.</summary>
    public static Colour Parse(ReadOnlySpan<char> text) => TryParse(text, out var colour) ? colour : White;

    public static bool TryParse(ReadOnlySpan<char> text, out Colour colour)
    {
        colour = White;
        text = text.Trim().TrimStart('#');
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        if (text.Length == 6)
            value = value << 8 | 255;
        colour = new Colour((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }

    public static Colour Lerp(Colour from, Colour to, float share)
    {
        share = Math.Clamp(share, 0, 1);
        return new Colour(Mix(from.R, to.R, share), Mix(from.G, to.G, share), Mix(from.B, to.B, share), Mix(from.A, to.A, share));
    }

    public static Colour operator *(Colour a, Colour b) =>
        new(Times(a.R, b.R), Times(a.G, b.G), Times(a.B, b.B), Times(a.A, b.A));

    /// <summary>The same colour, let through to that share.</summary>
    public Colour Fade(float share) => this with { A = ToByte(A / 255f * share) };

    public Colour WithAlpha(float alpha) => this with { A = ToByte(alpha) };

    /// <summary>Red, green, blue and alpha between 0 and 1.</summary>
    public Vector4 ToParts() => new Vector4(R, G, B, A) / 255;

    public override string ToString() => A == 255 ? $"#{R:X2}{G:X2}{B:X2}" : $"#{R:X2}{G:X2}{B:X2}{A:X2}";

    internal static byte ToByte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);

    private static byte Mix(byte from, byte to, float share) => (byte)(from + (to - from) * share + 0.5f);

    private static byte Times(byte a, byte b)
    {
        var product = a * b + 128;
        return (byte)((product + (product >> 8)) >> 8);
    }
}
