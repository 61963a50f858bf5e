using System.Runtime.InteropServices;

namespace Vexa.Engine.Drawing;

/// <summary>The colours at the corners of a quad; a plain colour converts to four times the same.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct CornerColours(Colour BottomLeft, Colour TopLeft, Colour TopRight, Colour BottomRight)
{
    public bool IsClear => (BottomLeft.A | TopLeft.A | TopRight.A | BottomRight.A) == 0;

    public bool IsSolid => (BottomLeft.A & TopLeft.A & TopRight.A & BottomRight.A) == 255;

    public CornerColours Fade(float share) =>
        new(BottomLeft.Fade(share), TopLeft.Fade(share), TopRight.Fade(share), BottomRight.Fade(share));

    public static implicit operator CornerColours(Colour colour) => new(colour, colour, colour, colour);
}
