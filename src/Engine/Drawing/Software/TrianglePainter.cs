/*
 * Paints one triangle at a time into the shared light array. Paint works out how the corner values
 * change per pixel, finds where each row enters and leaves the triangle, and sends each pixel
 * between through Read, the effects, the round limit and Blend. A pixel belongs to a triangle by
 * its centre alone. The seen rectangle is what keeps writes in bounds, so it must lie inside the
 * picture, and inside the band when bands run in parallel.
 */
using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>Fills triangles row by row. Triangles that share an edge neither overlap nor leave a gap.</summary>
internal readonly ref struct TrianglePainter(Vector4[] light, int width, in Rect seen, in RoundLimit round, Texture? texture, in Effects effects)
{
    private readonly TextureReader? reader = texture is null ? null : TextureReader.Of(texture);
    private readonly PixelEffects effects = new(effects);
    private readonly RoundLimit round = round;
    private readonly Vector2 min = seen.Min;
    private readonly Vector2 max = seen.Max;

    public void Paint(in Corner a, in Corner b, in Corner c)
    {
        var (toB, toC) = (b - a, c - a);
        // Twice the signed area. The sign cancels out in the steps below, so corners may run
        // either way round; a sliver near zero is skipped before it is divided by.
        var area = toB.Place.X * toC.Place.Y - toB.Place.Y * toC.Place.X;
        if (MathF.Abs(area) < 1e-6f)
            return;
        // Mixes the two edges so that Place changes by exactly (1, 0), and by (0, 1) for down; the
        // other values follow. With edges (10, 0) and (0, 20), right is a tenth of toB.
        var right = (toB * toC.Place.Y - toC * toB.Place.Y) * (1 / area);
        var down = (toC * toB.Place.X - toB * toC.Place.X) * (1 / area);
        var level = reader?.LevelFor(right.Region, down.Region) ?? 0;

        var top = MathF.Max(min.Y, MathF.Min(a.Place.Y, MathF.Min(b.Place.Y, c.Place.Y)));
        var bottom = MathF.Min(max.Y, MathF.Max(a.Place.Y, MathF.Max(b.Place.Y, c.Place.Y)));
        // The end is left out: triangles meeting at y 2.5 share no row, as the upper stops before
        // row 2 and the lower starts with it.
        for (var row = FirstPixel(top); row < FirstPixel(bottom); row++)
        {
            var y = row + 0.5f;
            var (left, end) = (float.PositiveInfinity, float.NegativeInfinity);
            Cross(a.Place, b.Place, y, ref left, ref end);
            Cross(b.Place, c.Place, y, ref left, ref end);
            Cross(c.Place, a.Place, y, ref left, ref end);
            var first = FirstPixel(MathF.Max(left, min.X));
            var last = FirstPixel(MathF.Min(end, max.X));
            var here = a + right * (first + 0.5f - a.Place.X) + down * (y - a.Place.Y);
            for (var x = first; x < last; x++, here += right)
                Blend(ref light[row * width + x], effects.Apply(Read(here.Region, right.Region, level), here.Tint, here.Part) * round.CoverOf(new Vector2(x + 0.5f, y)));
        }
    }

    private Vector4 Read(Vector2 region, Vector2 step, float level)
    {
        if (reader is null)
            return Vector4.One;
        var picture = reader.Read(region, level);
        if (effects.Fringe <= 0)
            return picture;
        // Full fringe takes red from eight screen pixels to the left and blue from eight to the
        // right.
        var fringe = step * effects.Fringe * 8;
        var (left, right) = (reader.Read(region - fringe, level), reader.Read(region + fringe, level));
        return new Vector4(left.X, picture.Y, right.Z, (left.W + picture.W + right.W) / 3);
    }

    /// <summary>
    /// The front is already multiplied by its alpha, so only what lies behind is scaled.
    /// </summary>
    private static void Blend(ref Vector4 behind, Vector4 front) => behind = front + behind * (1 - front.W);

    /// <summary>The first pixel whose centre lies at or behind a place.</summary>
    private static int FirstPixel(float place) => (int)MathF.Ceiling(place - 0.5f);

    private static void Cross(Vector2 from, Vector2 to, float y, ref float left, ref float right)
    {
        // Neighbours may run along a shared edge in opposite directions; ordering its ends gives
        // both the same x, to the last bit.
        if (from.Y > to.Y)
            (from, to) = (to, from);
        // Leaving out the lower end counts a corner between two stacked edges once, and drops
        // level edges before the division by their height.
        if (y < from.Y || y >= to.Y)
            return;
        var x = from.X + (to.X - from.X) * ((y - from.Y) / (to.Y - from.Y));
        left = MathF.Min(left, x);
        right = MathF.Max(right, x);
    }
}
