/*
 * Checks when Picture leaves out what a page covers. ListWith puts a small quad below the page and
 * one above it, and Drawn counts the quads that remain: 3 when all are drawn, 2 when the page
 * hides the lower one.
 */
using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Studio.Tests;

/// <summary>A page fills the plain view, which is 20 units wide and 10 high; something small lies below it and above it.</summary>
public sealed class PictureTests : IDisposable
{
    private static readonly Quad Page = new() { Owner = 1, Order = 1, Corners = new Corners(new Rect(-10, -5, 20, 10)), Colour = Colour.White };

    /// <summary>Its outermost pixels let through what lies behind.</summary>
    private readonly Texture texture = new("Page", 10, 10) { SolidRegion = new Rect(0.1f, 0.1f, 0.8f, 0.8f) };

    public void Dispose() => texture.Dispose();

    [Fact]
    public void What_shows_through_a_page_or_beside_it_is_drawn()
    {
        // Each entry spoils the page in one way: a little see-through, one clear corner, additive,
        // clipped, rounded, a tenth of a unit too narrow, turned, or with a texture whose rim is
        // not solid.
        Quad[] windows =
        [
            Page with { Colour = Colour.White.WithAlpha(0.99f) },
            Page with { Colour = new CornerColours(Colour.White, Colour.White, Colour.Clear, Colour.White) },
            Page with { Effects = new Effects { IsAdditive = true } },
            Page with { Clip = new Rect(-10, -5, 19, 10) },
            Page with { Round = new RoundArea(new Rect(-10, -5, 20, 10), 1) },
            Page with { Corners = new Corners(new Rect(-10, -5, 19.9f, 10)) },
            Page with { Corners = Page.Corners.Transform(Matrix3x2.CreateRotation(0.1f)) },
            Page with { Texture = texture, Region = texture.Region(0, 0, 10, 10) },
        ];

        Assert.All(windows, static window => Assert.Equal(3, Drawn(ListWith(window))));
        Assert.Equal(2, Drawn(ListWith(Page)));
        // Pixels 1 to 9 of 10 are exactly the solid region of 0.1 to 0.9, so this page hides
        // again.
        Assert.Equal(2, Drawn(ListWith(Page with { Texture = texture, Region = texture.Region(1, 1, 8, 8) })));
    }

    [Fact]
    public void A_page_that_slides_in_or_out_hides_nothing_on_its_way()
    {
        // Moved by 2 units it covers -8 to 12, which leaves the view open from -10 to -8. One such
        // end of the movement is enough to keep the lower quad.
        var beside = Page with { Corners = Page.Corners.Transform(Matrix3x2.CreateTranslation(2, 0)) };

        Assert.Equal(3, Drawn(ListWith(Page), ListWith(beside)));
        Assert.Equal(3, Drawn(ListWith(beside), ListWith(Page)));
        Assert.Equal(2, Drawn(ListWith(Page), ListWith(Page)));
    }

    private static int Drawn(DrawList list, DrawList? former = null)
    {
        var (picture, blending) = (new Picture(), new Blending());
        if (former is not null)
            blending.Compare(list, former);
        picture.Fill(list, former, blending, 0.5f);
        // A quad has four vertices.
        return picture.Vertices.Length / 4;
    }

    private static DrawList ListWith(in Quad page)
    {
        // Its order stays at the default 0, below the page's 1; the copy with order 2 lies above.
        var small = new Quad { Corners = new Corners(new Rect(-1, -1, 2, 2)), Colour = Colour.White };
        var list = new DrawList();
        list.Add(small with { Owner = 2 });
        list.Add(page);
        list.Add(small with { Owner = 3, Order = 2 });
        list.Sort();
        return list;
    }
}
