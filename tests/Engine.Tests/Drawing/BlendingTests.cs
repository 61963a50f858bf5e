/*
 * Checks which quad of the former picture a quad of the present one is blended with. PartnerOf
 * sorts both sets into draw lists, lets Blending compare them and returns the partner's rank in
 * the former list, or -1 where there is none.
 */
using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.Tests.Drawing;

/// <summary>The plain view is 20 units wide and 10 high, so a quarter of it is 5 or 2.5.</summary>
public class BlendingTests
{
    /// <summary>
    /// The limits are 5 sideways and 2.5 upwards, so 4.9 still blends while 5.1 and 2.6 count as
    /// jumps. A turn of 60 degrees blends, half a turn doesn't.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0, 0, true)]
    [InlineData(4.9f, 0, 0, true)]
    [InlineData(5.1f, 0, 0, false)]
    [InlineData(0, 2.6f, 0, false)]
    [InlineData(0, 0, 60, true)]
    [InlineData(0, 0, 180, false)]
    public void Blends_what_moved_but_not_what_jumped_or_turned_round(float x, float y, float turn, bool blends)
    {
        // Rotation comes first, so the quad turns about its own centre and is then moved by
        // exactly x and y.
        var matrix = Matrix3x2.CreateRotation(float.DegreesToRadians(turn)) * Matrix3x2.CreateTranslation(x, y);

        Assert.Equal(blends, PartnerOf([Quad(7)], [Quad(7, matrix)]) == 0);
    }

    [Fact]
    public void Blends_neither_mirrored_nor_new_nor_ownerless_quads()
    {
        Assert.Equal(-1, PartnerOf([Quad(7)], [Quad(7, Matrix3x2.CreateScale(-1, 1))]));
        Assert.Equal(-1, PartnerOf([Quad(7)], [Quad(7) with { IsNew = true }]));
        // Owner 0 means no owner, so even two equal quads find no partner.
        Assert.Equal(-1, PartnerOf([Quad(0)], [Quad(0)]));
        Assert.Equal(-1, PartnerOf([Quad(8)], [Quad(7)]));
    }

    [Fact]
    public void Finds_an_owners_quads_wherever_they_stood_as_long_as_they_are_as_many()
    {
        Quad[] former = [Quad(1), Quad(2), Quad(2), Quad(3)];

        // Index 2 is the second quad of owner 2, and its partner is that owner's second quad in
        // the former list, also at rank 2.
        Assert.Equal(2, PartnerOf(former, [Quad(3), Quad(2), Quad(2)], index: 2));
        // Owner 2 had two quads and now has one, so none can be matched.
        Assert.Equal(-1, PartnerOf(former, [Quad(3), Quad(2)], index: 1));
    }

    private static int PartnerOf(Quad[] former, Quad[] now, int index = 0)
    {
        var blending = new Blending();
        blending.Compare(ListOf(now), ListOf(former));
        return blending.PartnerOf(index);
    }

    private static DrawList ListOf(Quad[] quads)
    {
        var list = new DrawList();
        foreach (var quad in quads)
            list.Add(quad);
        list.Sort();
        return list;
    }

    private static Quad Quad(long owner, Matrix3x2? matrix = null) => new()
    {
        Owner = owner,
        Corners = new Corners(new Rect(-0.5f, -0.5f, 1, 1)).Transform(matrix ?? Matrix3x2.Identity),
    };
}
