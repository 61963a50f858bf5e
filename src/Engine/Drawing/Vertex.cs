using System.Numerics;
using System.Runtime.InteropServices;

namespace Vexa.Engine.Drawing;

/// <summary>One corner of a quad as the shader reads it. The order of the fields is the order of its inputs.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal struct Vertex
{
    /// <summary>Place in the view, -1 to 1.</summary>
    public Vector2 Place;

    /// <summary>Place in the texture, 0 to 1.</summary>
    public Vector2 Region;

    public Colour Colour;

    /// <summary>The clipping rectangle in the view.</summary>
    public ClipBounds Clip;

    /// <summary>Place in the whole picture (two bytes), then the texture's slot.</summary>
    public Colour PartAndSlot;

    public Effects Effects;
}

/// <summary>A rectangle of the view in steps of 1/32767.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct ClipBounds(short Left, short Bottom, short Right, short Top)
{
    public static readonly ClipBounds Everything = new(-short.MaxValue, -short.MaxValue, short.MaxValue, short.MaxValue);

    public static ClipBounds From(in Rect view) => new(ToStep(view.Min.X), ToStep(view.Min.Y), ToStep(view.Max.X), ToStep(view.Max.Y));

    private static short ToStep(float place) => (short)(Math.Clamp(place, -1, 1) * short.MaxValue);
}
