using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vexa.Engine.Drawing;

/// <summary>Effect values of one quad as the graphics card takes them; all zeros change nothing. Made by <see cref="EffectValues"/>.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Effects
{
    /// <summary>What dark parts turn into; the alpha is how much light is added instead of painted over.</summary>
    internal Colour Dark;

    /// <summary>A colour laid over the picture, as far as its alpha says.</summary>
    internal Colour Cover;

    /// <summary>The colour that the strongest colours of the picture take on, as far as its alpha says.</summary>
    internal Colour Swap;

    /// <summary>Shares of ghost, colour fringe, flash and ramp.</summary>
    internal Colour Marks;

    /// <summary>Signed: turn of the hue, more or less saturation and brightness; then the place of the shine.</summary>
    internal Colour Shift;

    /// <summary>Adds the quad's light to what lies behind it.</summary>
    public bool IsAdditive
    {
        readonly get => Dark.A != 0;
        set => Dark = Dark with { A = value ? (byte)255 : (byte)0 };
    }

    /// <summary>These effects, and the others where these change nothing.</summary>
    internal readonly Effects Over(in Effects others) => new()
    {
        Dark = Dark == default ? others.Dark : Dark,
        Cover = Cover == default ? others.Cover : Cover,
        Swap = Swap == default ? others.Swap : Swap,
        Marks = Marks == default ? others.Marks : Marks,
        Shift = Shift == default ? others.Shift : Shift,
    };

    /// <summary>Asked for every node of every picture, so it looks at all values at once.</summary>
    internal readonly bool AreNone => (Bits(Dark) | Bits(Cover) | Bits(Swap) | Bits(Marks) | Bits(Shift)) == 0;

    /// <summary>The picture keeps its colours; at most it adds its light.</summary>
    internal readonly bool LeaveColours => (Bits(Dark with { A = 0 }) | Bits(Cover) | Bits(Swap) | Bits(Marks) | Bits(Shift)) == 0;

    private static uint Bits(Colour colour) => Unsafe.BitCast<Colour, uint>(colour);
}
