/*
 * Paints a sorted draw list into an array of light, which ToPixels and ToPng then turn into bytes.
 * Paint unpacks the textures, then takes the views in turn: background, quads, passes. PaintView
 * splits the picture into bands of rows that run in parallel, and PaintQuad hands each quad to a
 * TrianglePainter as two triangles. All of them share the one array, so a painter must finish one
 * Paint before the next begins or the result is read.
 */
using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>Paints a draw list without a graphics card, pixel for pixel as the window would.</summary>
public sealed class SoftwarePainter(int width, int height)
{
    private const int BandHeight = 24;

    private readonly Vector4[] light = new Vector4[width * height];

    /// <summary>Paints everything that a sorted list shows, as seen through its cameras.</summary>
    public void Paint(DrawList list)
    {
        Array.Fill(light, Vector4.UnitW);
        var textures = new HashSet<Texture>();
        foreach (ref readonly var quad in list.Quads)
        {
            if (quad.Texture is { } texture)
                textures.Add(texture);
        }
        // Unpacked side by side first, or all bands would wait for one texture after the other.
        Parallel.ForEach(textures, static texture => TextureReader.Of(texture));
        // Sorting puts the camera first, so each view owns one unbroken run of keys. A view
        // without quads gets an empty run but still its background and passes.
        var next = 0;
        for (var view = 0; view < list.Views.Count; view++)
        {
            var first = next;
            while (next < list.Count && list.Keys[next].Camera == view)
                next++;
            PaintView(list, view, first, next);
        }
    }

    /// <summary>The painted picture: rows from the top, four bytes a pixel.</summary>
    public byte[] ToPixels()
    {
        var pixels = new byte[light.Length * 4];
        for (var i = 0; i < light.Length; i++)
        {
            var colour = Vector4.Clamp(light[i], Vector4.Zero, Vector4.One) * 255;
            for (var part = 0; part < 3; part++)
                pixels[i * 4 + part] = (byte)(colour[part] + 0.5f);
            pixels[i * 4 + 3] = 255;
        }
        return pixels;
    }

    public byte[] ToPng() => PictureFile.ToPng(ToPixels(), width, height);

    private void PaintView(DrawList list, int view, int first, int end)
    {
        // View places run from -1 to 1 with y upwards, pixels from the top left with y downwards,
        // hence the negative scale: (-1, 1) becomes (0, 0).
        var toPixels = list.Views[view].ToView
            * Matrix3x2.CreateScale(width / 2f, -height / 2f) * Matrix3x2.CreateTranslation(width / 2f, height / 2f);
        // Any background that isn't fully transparent is filled in as solid and wipes out the
        // views painted before; with alpha 0 they stay visible beneath.
        if (list.Views[view].Camera is { Background.A: > 0 } camera)
            Array.Fill(light, (camera.Background with { A = 255 }).ToParts());
        // Each band writes only its own rows, so no lock is needed, and goes through the quads in
        // rank order, so blending stays right. The count rounds up: 50 rows make three bands, the
        // last with two rows.
        Parallel.For(0, (height + BandHeight - 1) / BandHeight, band =>
        {
            var rows = new Rows(band * BandHeight, Math.Min(height, (band + 1) * BandHeight));
            for (var rank = first; rank < end; rank++)
                PaintQuad(list[rank], toPixels, rows);
        });
        // Passes read pixels from all over the picture, so they must wait until every band is
        // done.
        foreach (var pass in list.Views[view].Passes)
            SoftwarePasses.Apply(pass, light, width, height);
    }

    private void PaintQuad(in Quad quad, in Matrix3x2 toPixels, Rows rows)
    {
        var place = quad.Corners.Transform(toPixels);
        var bounds = place.Bounds;
        var seen = new Rect(0, rows.First, width, rows.End - rows.First);
        if (quad.Clip != default)
            seen = seen.Intersect(quad.Clip.Transform(toPixels));
        if (!bounds.Overlaps(seen))
            return;
        var part = new Corners(quad.Part == default ? Rect.Unit : quad.Part);
        var painter = new TrianglePainter(light, width, seen, RoundLimit.From(quad.Round, toPixels), quad.Texture, quad.Effects);
        var bottomLeft = new Corner(place.BottomLeft, quad.Region.BottomLeft, part.BottomLeft, quad.Colour.BottomLeft);
        var topRight = new Corner(place.TopRight, quad.Region.TopRight, part.TopRight, quad.Colour.TopRight);
        // Both triangles use the same diagonal from bottom left to top right; its pixels go to
        // just one of them, so a translucent quad shows no seam.
        painter.Paint(bottomLeft, new Corner(place.TopLeft, quad.Region.TopLeft, part.TopLeft, quad.Colour.TopLeft), topRight);
        painter.Paint(bottomLeft, topRight, new Corner(place.BottomRight, quad.Region.BottomRight, part.BottomRight, quad.Colour.BottomRight));
    }

    private readonly record struct Rows(int First, int End);
}
