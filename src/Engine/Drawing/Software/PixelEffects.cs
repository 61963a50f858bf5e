/*
 * Turns one texture pixel into light ready for blending. The constructor unpacks the effect values
 * to floats once, and TrianglePainter then calls Apply for each pixel it fills. Apply divides
 * alpha out, runs the colour steps in a fixed order, each on the result of the one before, and
 * multiplies alpha back in. Fringe is used before Apply, because it changes where the texture is
 * read.
 */
using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>The look of one pixel under effect values: the same steps as in <c>content/Shaders/Quad.frag</c>.</summary>
internal readonly struct PixelEffects(in Effects effects)
{
    private static readonly Vector3 Grey = new(0.299f, 0.587f, 0.114f);

    private readonly bool areNone = effects.AreNone;
    private readonly Vector4 dark = effects.Dark.ToParts();
    private readonly Vector4 cover = effects.Cover.ToParts();
    private readonly Vector4 swap = effects.Swap.ToParts();
    private readonly Vector4 marks = effects.Marks.ToParts();
    /// <summary>
    /// Signed bytes in unsigned fields: 127 gives 1, 129 gives -1 and 0 changes nothing.
    /// </summary>
    private readonly Vector4 shift = new Vector4(
        (sbyte)effects.Shift.R, (sbyte)effects.Shift.G, (sbyte)effects.Shift.B, (sbyte)effects.Shift.A) / 127;

    /// <summary>How far the red and blue parts of the picture drift apart.</summary>
    public float Fringe => marks.Y;

    /// <summary>Takes a pixel of the picture and gives light, both multiplied by alpha.</summary>
    public Vector4 Apply(Vector4 picture, Vector4 tint, Vector2 part)
    {
        if (picture.W <= 0)
            return default;
        if (areNone)
            return picture * new Vector4(tint.AsVector3() * tint.W, tint.W);

        var colour = picture.AsVector3() / picture.W;
        if (swap.W > 0)
        {
            var strongest = Largest(colour);
            // Greys have no spread between strongest and weakest part, so they keep their colour;
            // a spread of 0.45 or more is swapped in full.
            var strength = strongest - MathF.Min(colour.X, MathF.Min(colour.Y, colour.Z));
            colour = Vector3.Lerp(colour, swap.AsVector3() * strongest, SmoothStep(0.15f, 0.45f, strength) * swap.W);
        }
        if (shift.AsVector3() != Vector3.Zero)
        {
            colour = TurnHue(colour, shift.X * MathF.PI);
            colour = Vector3.Max(Vector3.Lerp(new Vector3(Vector3.Dot(colour, Grey)), colour, 1 + shift.Y), Vector3.Zero) * (1 + shift.Z);
        }
        colour = Vector3.Min(colour, Vector3.One) * tint.AsVector3();
        colour += (Vector3.One - colour) * dark.AsVector3();

        // Scales the dark colour until its largest part is 1, so (0.5, 0.25, 0) flashes as (1,
        // 0.5, 0). Black would divide by zero and flashes white instead.
        var darkest = Largest(dark.AsVector3());
        var flash = darkest > 0 ? dark.AsVector3() / darkest : Vector3.One;
        colour = Vector3.Lerp(colour, flash * (0.3f + 0.7f * Vector3.Dot(colour, Grey)), marks.W);
        colour = Vector3.Lerp(colour, flash, marks.Z);
        colour = Vector3.Lerp(colour, cover.AsVector3(), cover.W);

        var alpha = picture.W * tint.W;
        if (marks.X > 0)
        {
            colour = Vector3.Lerp(colour, new Vector3(0.75f, 0.9f, 1) * (0.35f + 0.65f * Vector3.Dot(colour, Grey)), marks.X);
            alpha *= 1 - 0.45f * marks.X;
        }
        if (shift.W > 0)
        {
            // The centre of the shine runs from -0.25 to 1.25 as shift.W goes from 0 to 1, so its
            // 0.12 wide flanks start and end outside a unit part.
            var away = MathF.Abs(part.X * 0.8f + part.Y * 0.2f - (shift.W * 1.5f - 0.25f));
            colour += new Vector3(0.7f * (1 - SmoothStep(0.02f, 0.12f, away)));
        }
        // Only the alpha is lowered by dark.W, not the light: at 1 the pixel hides nothing and
        // Blend purely adds it.
        return new Vector4(Vector3.Min(colour, Vector3.One) * alpha, alpha * (1 - dark.W));
    }

    private static float Largest(Vector3 colour) => MathF.Max(colour.X, MathF.Max(colour.Y, colour.Z));

    public static float SmoothStep(float from, float to, float value)
    {
        var share = Math.Clamp((value - from) / (to - from), 0, 1);
        return share * share * (3 - 2 * share);
    }

    private static Vector3 TurnHue(Vector3 colour, float angle)
    {
        // The axis is the grey diagonal at length 1 (1/√3 a part), so turning about it leaves
        // greys unchanged.
        var axis = new Vector3(0.57735f);
        var turned = MathF.Cos(angle);
        return colour * turned + Vector3.Cross(axis, colour) * MathF.Sin(angle) + axis * Vector3.Dot(axis, colour) * (1 - turned);
    }
}
