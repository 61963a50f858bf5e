/*
 * Bundles the values of a vertex so that one subtraction, scaling or addition treats them alike;
 * TrianglePainter turns corner differences into a step per pixel and walks along a row by adding
 * that step.
 */
using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>What changes evenly from one corner of a triangle to the next.</summary>
internal readonly record struct Corner(Vector2 Place, Vector2 Region, Vector2 Part, Vector4 Tint)
{
    public Corner(Vector2 place, Vector2 region, Vector2 part, Colour tint) : this(place, region, part, tint.ToParts()) { }

    public static Corner operator +(in Corner a, in Corner b) => new(a.Place + b.Place, a.Region + b.Region, a.Part + b.Part, a.Tint + b.Tint);

    public static Corner operator -(in Corner a, in Corner b) => new(a.Place - b.Place, a.Region - b.Region, a.Part - b.Part, a.Tint - b.Tint);

    public static Corner operator *(in Corner a, float by) => new(a.Place * by, a.Region * by, a.Part * by, a.Tint * by);
}
