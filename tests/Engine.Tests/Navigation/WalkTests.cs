/*
 * Checks path finding on a small walkable map and the Walker that follows such paths. The
 * constructor builds one scene with a graph called town, which the tests query directly, through
 * the scene's answers, or by stepping a walker across it. Some tests replace the ground or add a
 * second graph, which is harmless to the others because xUnit makes a new instance, and so a new
 * scene, for each case.
 */
using System.Numerics;

namespace Vexa.Engine.Tests;

public sealed class WalkTests : IDisposable
{
    private readonly Scene scene = new();
    private readonly WalkGraph town;
    private readonly List<Vector2> path = [];

    /// <summary>A yard from (0, 0) to (10, 10) without its upper right quarter, two overlapping houses, and a walled garden.</summary>
    public WalkTests()
    {
        // The last two blocks are walls that close off the lower right corner, from about (8.2, 0)
        // to (10, 1.8). The ground inside stays walkable but cannot be reached.
        town = scene.Add("Town").Add<WalkGraph>();
        town.Replace([new(0, 0), new(10, 0), new(10, 5), new(5, 5), new(5, 10), new(0, 10)],
            [Block(1, 1, 3, 2), Block(2, 1.5f, 4, 4), Block(8, 0, 8.2f, 2), Block(8, 1.8f, 10, 2)]);
    }

    public void Dispose() => scene.Dispose();

    /// <summary>
    /// Corners run clockwise with y pointing up, while the outline of the yard runs
    /// counterclockwise.
    /// </summary>
    private static Vector2[] Block(float left, float bottom, float right, float top) =>
        [new(left, bottom), new(left, top), new(right, top), new(right, bottom)];

    /// <summary>
    /// The var pattern matches whatever Split returns, so it only gives the parts a name within one
    /// expression and the default branch is not taken.
    /// </summary>
    private static Vector2 Point(string text) => text.Split(' ') is var parts ? new Vector2(float.Parse(parts[0]), float.Parse(parts[1])) : default;

    /// <summary>
    /// Lengths follow from the corners. From (9, 4.5) to (4.5, 9) the way bends at (5, 5), giving
    /// twice the root of 16.25, or 8.06. Ends off the ground move to the nearest walkable point:
    /// (20, 4) becomes (10, 4), and (3.5, 3) inside a house becomes (4, 3), one unit from (5, 3).
    /// </summary>
    [Theory]
    [InlineData("5 1", "9 4", 5)]
    [InlineData("0.5 0.5", "4.5 0.5", 4)]
    [InlineData("9 4.5", "4.5 9", 8.06)]
    [InlineData("0.5 1.5", "4.5 1.5", 4.33)]
    [InlineData("3.5 1.2", "1.5 2.5", 4.25)]
    [InlineData("5 1", "20 4", 5.83)]
    [InlineData("5 3", "3.5 3", 1)]
    [InlineData("1 1", "1 1", 0)]
    public void The_shortest_way_leads_round_corners_over_walkable_ground(string from, string to, double length)
    {
        Assert.True(town.FindPath(Point(from), Point(to), path));
        // FindPath may have moved the start onto walkable ground, so measuring begins there and
        // not at the point asked for.
        var (place, total) = (town.Nearest(Point(from))!.Value, 0f);
        foreach (var point in path)
        {
            // Checking only the corners would miss a leg that cuts through a house, so each leg is
            // sampled in twentieths.
            for (var share = 0f; share <= 1; share += 0.05f)
                Assert.True(town.IsWalkable(Vector2.Lerp(place, point, share)));
            total += Vector2.Distance(place, point);
            place = point;
        }
        // A way may be up to 0.35 longer than the ideal, but hardly shorter, since a shorter one
        // would have to cross blocked ground.
        Assert.InRange(total, length - 0.01, length + 0.35);
    }

    /// <summary>
    /// The nearest edge decides: (1.2, 1.75) is 0.2 from the left wall of its house and 0.25 from
    /// the top, so it moves left to (1, 1.75).
    /// </summary>
    [Theory]
    [InlineData("5 1", true, "5 1")]
    [InlineData("1.2 1.75", false, "1 1.75")]
    [InlineData("3.9 3", false, "4 3")]
    [InlineData("7 9", false, "5 9")]
    [InlineData("-3 -4", false, "0 0")]
    public void Every_point_has_a_nearest_walkable_one(string point, bool walkable, string nearest)
    {
        Assert.Equal(walkable, town.IsWalkable(Point(point)));
        Assert.Equal(Point(nearest), town.Nearest(Point(point))!.Value);
    }

    [Fact]
    public void No_way_leads_into_a_closed_garden_and_nothing_is_near_to_nowhere()
    {
        Assert.False(town.FindPath(new Vector2(5, 1), new Vector2(9, 1), path));
        Assert.Empty(path);
        // The block covers the whole triangle, so no walkable point is left to return.
        town.Replace([new(0, 0), new(1, 0), new(1, 1)], [Block(-1, -1, 2, 2)]);
        Assert.Null(town.Nearest(Vector2.Zero));
    }

    [Fact]
    public void A_way_can_be_asked_for()
    {
        // With this set, the single Step below is enough to bring the worker's answer, whatever
        // the speed of the thread.
        scene.Answers.WaitsForWorkers = true;
        Vector2[]? found = null;
        town.AskPath(new Vector2(9, 4.5f), new Vector2(4.5f, 9), way => found = way);
        Assert.Null(found);
        scene.Step();
        Assert.Equal(new Vector2(4.5f, 9), found![^1]);
    }

    [Fact]
    public void Shapes_of_the_map_make_the_graph()
    {
        var map = scene.Add("Map");
        map.LocalPosition = new Vector3(100, 0, 0);
        var outline = new Node("Out", map).Add<PathShape>();
        outline.Points.AddRange([new(0, 0), new(4, 0), new(4, 4), new(0, 4)]);
        var houses = new Node("Houses", map);
        new Node("House", houses) { LocalPosition = new Vector3(2, 2, 0) }.Add<Box>().On = false;
        var graph = map.Add<WalkGraph>();
        graph.Outline = outline;
        graph.Blocked.Add(houses);
        Assert.Same(graph, WalkGraph.Of(scene));
        // The map stands at x = 100, so its 4 by 4 outline covers 100 to 104 in the world: 1 is
        // outside, 101 is free, and 102 is the house, which blocks although its Box is switched
        // off.
        Assert.Equal([false, true, false], new[] { 1f, 101, 102 }.Select(x => graph.IsWalkable(new Vector2(x, 2))));
        map.Active = false;
        Assert.Same(town, WalkGraph.Of(scene));
    }

    [Fact]
    public void A_walker_goes_at_full_speed_slows_down_and_arrives()
    {
        var walker = scene.Add("Hero").Add<Walker>();
        walker.Node.LocalPosition = new Vector3(9, 4.5f, 7);
        walker.Destination = new Vector2(4.5f, 9);
        var (speeds, place) = (new List<float>(), walker.Node.Position);
        // The way of 8.06 units at 4.5 a second takes about 86 steps of 1/48 second. The limit of
        // 200 keeps a walker that never arrives from hanging the test.
        for (var i = 0; i < 200 && !walker.HasArrived; i++)
        {
            scene.Step();
            Assert.True(town.IsWalkable(walker.Node.Position.AsVector2()));
            speeds.Add(Vector3.Distance(place, walker.Node.Position) * Clocks.StepsPerSecond);
            place = walker.Node.Position;
        }
        Assert.True(walker.HasArrived);
        Assert.Equal(0, walker.DistanceLeft);
        Assert.InRange(Vector3.Distance(place, new Vector3(4.5f, 9, 7)), 0, 0.05f);
        Assert.Equal(4.5f, speeds[0], 0.01f);
        Assert.InRange(speeds[^1], 0.5f, 2.5f);
        Assert.InRange(speeds.Count, 70, 90);
        Assert.Equal(0, walker.Node.Turn);
    }

    [Fact]
    public void A_destination_can_move_ahead_in_every_step_and_the_ground_can_change()
    {
        var walker = scene.Add("Hero").Add<Walker>();
        walker.Node.LocalPosition = new Vector3(4.5f, 1, 0);
        for (var i = 0; i < Clocks.StepsPerSecond / 2; i++)
        {
            walker.Destination = new Vector2(walker.Node.Position.X + 0.5f, 1);
            scene.Step();
        }
        // Half a second at the full 4.5 would cover 2.25 units; with the goal kept only 0.5 ahead,
        // about 2.05 are expected.
        Assert.Equal(6.55f, walker.Node.Position.X, 0.05f);
        walker.Destination = new Vector2(9, 4);
        // The destination is not set again: the walker must notice the new ground itself and end
        // at its edge, x = 7, the nearest it can get to (9, 4).
        town.Replace([new(0, 0), new(7, 0), new(7, 5), new(0, 5)], []);
        scene.Steps(100);
        Assert.Equal(7, walker.Node.Position.X, 0.05f);
        walker.Destination = new Vector2(0, 0);
        walker.IsStopped = true;
        scene.Step();
        Assert.Equal(7, walker.Node.Position.X, 0.05f);
    }
}
