/*
 * Paints single quads with SoftwarePainter and checks the values of chosen pixels. Paint puts the
 * quad into a sorted list, paints it on 40 x 20 pixels and returns a function that reads the red
 * value at x and y, counted from the top left.
 */
using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.Tests.Drawing;

/// <summary>Pictures of 40 x 20 pixels: two to the unit, with the origin in the middle.</summary>
public class PaintingTests
{
    /// <summary>
    /// Covers the pixels 16 to 23 across and 6 to 13 down.
    /// </summary>
    private static readonly Quad Square = new() { Corners = new Corners(new Rect(-2, -2, 4, 4)), Colour = Colour.White };

    [Fact]
    public void Clipping_cuts_turned_quads_along_an_upright_edge()
    {
        var turned = Square with
        {
            Corners = Square.Corners.Transform(Matrix3x2.CreateRotation(MathF.PI / 4)),
            Clip = new Rect(-1, -5, 2, 10),
        };

        var picture = Paint(turned);

        // The clip runs from -1 to 1, which is pixel 18 to 21, so 17 and 22 stay empty.
        Assert.Equal((0, 255, 255, 0), (picture(17, 10), picture(18, 10), picture(21, 10), picture(22, 10)));
        // Pixel (18, 3) lies within the clip but outside the turned square, whose corners reach
        // 2.83 units from the middle.
        Assert.Equal((0, 255), (picture(18, 3), picture(20, 7)));
    }

    [Fact]
    public void A_round_area_cuts_the_corners_off()
    {
        var picture = Paint(Square with { Round = new RoundArea(new Rect(-2, -2, 4, 4), 2) });

        // A radius of 2 on a side of 4 leaves a circle, so the square's corner pixels are empty.
        Assert.Equal((255, 0, 0), (picture(20, 10), picture(16, 6), picture(23, 13)));
        // The centres of these pixels lie about 1.77 units from the middle, just inside the
        // radius, so they may be softened but not empty.
        Assert.All([picture(20, 6), picture(16, 10), picture(17, 7)], static edge => Assert.InRange(edge, 100, 255));
    }

    [Fact]
    public void Half_transparent_quads_have_no_seam_between_their_triangles()
    {
        var turned = Square with
        {
            Corners = Square.Corners.Transform(Matrix3x2.CreateRotation(0.3f)),
            Colour = Colour.White.WithAlpha(0.5f),
        };

        var picture = Paint(turned);

        var shades = from x in Enumerable.Range(0, 40) from y in Enumerable.Range(0, 20) select picture(x, y);
        // A pixel painted by both triangles would reach about 191, and a gap would show as another
        // shade or a hole; only background and plain half are allowed.
        Assert.Equal([0, 128], shades.Distinct().Order());
    }

    [Fact]
    public void Textures_stand_upright_and_take_tint_and_effects()
    {
        using var texture = new Texture("Halves", 1, 2, [255, 255, 255, 255, 0, 0, 0, 255]) { IsSharp = true };
        var quad = Square with { Texture = texture, Region = texture.Region(0, 0, 1, 2), Colour = Colour.FromParts(0.2f, 1, 1) };
        var flash = new EffectValues();
        flash.Set("_HitEffectBlend", 1);
        flash.Set("_NoSuchValue", 1);

        // The first row of the texture is white and lies on top. The tint's red of 0.2 makes it
        // 51, while black stays 0.
        Assert.Equal((51, 0), (Paint(quad)(20, 8), Paint(quad)(20, 11)));
        // The effect turns even the black half fully bright, and the unknown name set beside it
        // does no harm.
        Assert.Equal(255, Paint(quad with { Effects = flash.Effects })(20, 11));
    }

    [Fact]
    public void Fine_lines_of_a_drawing_do_not_break_up_when_it_is_shown_much_smaller()
    {
        // Every fourth column is white, as the width of 32 is a multiple of 4.
        var lines = Enumerable.Range(0, 32 * 32).SelectMany(static i => i % 4 == 0 ? new byte[] { 255, 255, 255, 255 } : [0, 0, 0, 255]).ToArray();
        var folder = Directory.CreateTempSubdirectory("vexa-").FullName;
        File.WriteAllBytes(Path.Combine(folder, "Fine.png"), PictureFile.ToPng(lines, 32, 32));
        File.WriteAllText(Path.Combine(folder, "Fine.atlas"),
            """{"density":4,"pages":["Fine.png"],"sprites":[{"name":"lines","page":0,"x":0,"y":0,"width":8,"height":8}]}""");
        using var bundle = Bundle.OfFolder(folder);
        var sprite = ((Atlas)bundle.Load("Fine.atlas", null!)!)["lines"]!;
        // The sprite must be painted from what the bundle holds, as the folder is gone by then.
        Directory.Delete(folder, recursive: true);

        var picture = Paint(Square with { Texture = sprite.Texture, Region = sprite.Region });

        // 32 texture pixels shrink to 8, so each shows one white and three black columns: 255 / 4
        // is about 64. The edge columns 16 and 23 are left out.
        Assert.All(Enumerable.Range(17, 6), x => Assert.InRange(picture(x, 10), 50, 80));
    }

    private static Func<int, int, int> Paint(Quad quad)
    {
        var list = new DrawList();
        list.Add(quad);
        list.Sort();
        var painter = new SoftwarePainter(40, 20);
        painter.Paint(list);
        var pixels = painter.ToPixels();
        // Four bytes to the pixel, row by row: (20, 10) begins at (10 * 40 + 20) * 4 = 1680.
        return (x, y) => pixels[(y * 40 + x) * 4];
    }
}
