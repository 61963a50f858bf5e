/*
 * Compares DrawList's sorting of 3000 random quads with a LINQ ordering by the same keys. The
 * owner holds the number in which a quad was added, so the sorted list can be read back as a
 * sequence of those numbers.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Engine.Tests.Drawing;

public class DrawListTests
{
    [Fact]
    public void Sorts_by_layer_order_depth_and_place_and_keeps_the_order_of_equals()
    {
        var list = new DrawList();
        var expected = new List<(SortingLayer Layer, int Order, float Depth, int Place, int Added)>();
        // The fixed seed gives the same quads in each run.
        var random = new Random(7);
        for (var i = 0; i < 3000; i++)
        {
            var quad = new Quad
            {
                Layer = (SortingLayer)random.Next(2),
                Order = random.Next(-3, 3) * 700,
                Depth = random.Next(-4, 5) * 0.5f,
                Place = random.Next(-2, 500),
                Owner = i,
            };
            list.Add(quad);
            expected.Add((quad.Layer, quad.Order, quad.Depth, quad.Place, i));
        }

        list.Sort();

        // LINQ's ordering is stable, so equal keys stay as added; greater depth comes first.
        var sorted = expected.OrderBy(e => e.Layer).ThenBy(e => e.Order).ThenByDescending(e => e.Depth).ThenBy(e => e.Place);
        Assert.Equal(sorted.Select(e => e.Added), Enumerable.Range(0, list.Count).Select(rank => (int)list[rank].Owner));
    }
}
