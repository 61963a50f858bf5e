/*
 * Checks the shared random generator and the vector helpers of battle code against values worked
 * out by hand. The generator is seeded before its draws, so results repeat exactly. The geometry
 * tests need no world or fixture, since the functions they call depend on their arguments alone.
 */
using System.Globalization;
using System.Numerics;
using Vexa.Game.Battle;

namespace Vexa.Game.Tests.Battle;

public class MathTests
{
    [Fact]
    public void Draws_are_made_from_the_state_before_it_moves_on()
    {
        var random = new SharedRandom(1);
        // A draw returns the current state and then advances it, so the seed itself comes out
        // first.
        Assert.Equal([1u, 270369u, 67634689u], [random.Next(), random.Next(), random.Next()]);

        // This state is half of the 32-bit range, so a draw lands in the middle: 5 of 10, 0.5, or
        // 3 between 2 and 4. Every draw moves the state, hence the new seed each time.
        random.Seed(0x8000_0000);
        Assert.Equal(5, random.NextInt(10));
        random.Seed(0x8000_0000);
        Assert.Equal(0.5f, random.NextFloat());
        random.Seed(0x8000_0000);
        Assert.Equal(3, random.NextFloat(2, 4));
        random.Seed(1);
        // Two draws fill the 52 fraction bits, the first shifted up by 20. The exponent bits make
        // a number from 1 up to 2, and subtracting 1 brings it to the range from 0 to 1.
        Assert.Equal(BitConverter.Int64BitsToDouble(0x3FF0_0000_0000_0000 | ((1L << 20) ^ 270369)) - 1, random.NextDouble());
        // A xorshift state of 0 would stay 0 forever, so the seed has to be replaced.
        random.Seed(0);
        Assert.NotEqual(0u, random.State);
    }

    [Fact]
    public void Weighted_picks_follow_their_weights()
    {
        MathCommonFunction.random.Seed(9);
        var picks = new int[4];
        for (var i = 0; i < 10000; i++)
            picks[MathCommonFunction.RandWeight([0, 1, 3, 0])]++;
        Assert.Equal((0, 0), (picks[0], picks[3]));
        // Weight 1 of a total of 4 should win about 2500 of 10000 picks; entries with weight 0
        // never win.
        Assert.InRange(picks[1], 2300, 2700);
        Assert.Equal(0, MathCommonFunction.RandWeight([5]));
    }

    [Theory]
    [InlineData(0x7FFF_FFFFu, "b a")]
    [InlineData(0x8000_0000u, "a b")]
    public void Two_items_change_places_when_the_draw_is_low(uint state, string expected)
    {
        var items = new List<string> { "a", "b" };
        MathCommonFunction.random.Seed(state);
        MathCommonFunction.ShuffleArray(items);
        Assert.Equal(expected, string.Join(' ', items));
    }

    /// <summary>
    /// The second way runs from (2, 0, 0) up to (2, 3, 0). Ending exactly on it, as in the second
    /// row, still counts as crossing.
    /// </summary>
    [Theory]
    [InlineData("4 1 0", true)]
    [InlineData("2 1 0", true)]
    [InlineData("1.9 1 0", false)] // Too short
    [InlineData("-4 1 0", false)] // The other way
    [InlineData("0 3 0", false)] // Side by side
    [InlineData("4 1 1", false)] // Above it
    public void Ways_cross_only_where_both_lead(string end, bool isCrossed)
    {
        var to = end.Split(' ').Select(static part => float.Parse(part, CultureInfo.InvariantCulture)).ToArray();
        var found = MathCommonFunction.TryGetIntersectPoint(new(0, 1, 0), new(to), new(2, 0, 0), new(2, 3, 0), out var point);
        Assert.Equal((isCrossed, isCrossed ? new Vector3(2, 1, 0) : default), (found, point));
    }

    [Fact]
    public void A_line_meets_a_plane_unless_it_runs_along_it()
    {
        // The plane is x = 3. From (1, 1) along (1, 2) it takes two steps to get there, which
        // gives (3, 5).
        Assert.True(MathCommonFunction.GetIntersectWithLineAndPlane(new(1, 1), new(1, 2), Vector2.UnitX, new(3, 9), out var place));
        Assert.Equal(new Vector2(3, 5), place);
        Assert.False(MathCommonFunction.GetIntersectWithLineAndPlane(new(1, 1), new(0, 2), Vector2.UnitX, new(3, 9), out _));
    }

    [Theory]
    [InlineData(1, 0, MathF.PI / 2)]
    [InlineData(0, 1, 0)]
    [InlineData(-1, 0, -MathF.PI / 2)]
    public void Headings_run_clockwise_from_up(float x, float y, float heading)
    {
        Assert.Equal(heading, MathCommonFunction.Angle(new Vector2(x, y)));
        Assert.True(Vector2.Distance(new Vector2(x, y), MathCommonFunction.Direction(heading)) < 1e-6f);
        // Two equal points have no direction between them; the answer is 0.
        Assert.Equal(0, MathCommonFunction.Angle(Vector2.One, Vector2.One));
    }

    [Fact]
    public void Curves_begin_and_end_at_their_outer_points()
    {
        var (a, b, c, d) = (new Vector2(1, 2), new Vector2(5, 9), new Vector2(-3, 4), new Vector2(8, 8));
        Assert.Equal((a, d), (MathCommonFunction.Bezier(a, b, c, d, 0), MathCommonFunction.Bezier(a, b, c, d, 1)));
        // At one half the quadratic weights are 1/4, 1/2 and 1/4.
        Assert.Equal((a + 2 * b + c) / 4, MathCommonFunction.Bezier(a, b, c, 0.5f));
    }
}
