/*
 * Checks how a map follows the hero, where it ends, and what it takes from its nodes: outlines,
 * obstacles, decorations and walls. The Map helper builds the node tree outside the scene and adds
 * it once it is complete, so the components find their settings and paths when they start.
 * Movement is driven by calling Locate directly, while decorations and walls need scene steps.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Tests.Battle;

public class MapTests : BattleFixture
{
    private static readonly Sprite Ground = new(new Texture("Ground", 200, 100));

    /// <summary>Tiles are 6 by 3 units, or as high or wide as one sprite across the way that an endless map runs.</summary>
    public static TheoryData<MapType, Vector2[], Vector2> Walks => new()
    {
        { MapType.SlicedFull, [new(3, 1.5f)], Vector2.Zero },
        { MapType.SlicedFull, [new(3.01f, 0)], new(6, 0) },
        { MapType.SlicedFull, [new(-3.01f, 1.51f)], new(-6, 3) },
        { MapType.SlicedFull, [new(18, 0)], new(6, 0) },
        { MapType.SlicedFull, [new(18, 0), new(18, 0), new(18, 0), new(18, 0)], new(18, 0) },
        { MapType.SlicedFull, [new(4, 0), new(-1, 0), new(-4, 0)], new(-6, 0) },
        { MapType.SliceUpDown, [new(50, 1.6f), new(50, 5)], new(0, 6) },
        { MapType.SliceUpDown, [new(0, -1.6f), new(0, -5), new(0, -3)], new(0, -3) },
        { MapType.SliceLeftRight, [new(-3.1f, 50)], new(-6, 0) },
        { MapType.Fixed, [new(50, 50)], Vector2.Zero },
    };

    [Theory]
    [MemberData(nameof(Walks))]
    public void The_ground_follows_the_hero(MapType type, Vector2[] way, Vector2 middle)
    {
        var map = Map(type);
        foreach (var place in way)
            map.Locate(place.X, place.Y);
        Assert.Equal(middle, map.Position);
        // The bounds have to travel with the map, keeping their offset from its middle.
        Assert.Equal(middle + map.BoundOffset, map.Bounds.Centre);
        if (type == MapType.Fixed)
            return;
        // Dividing by the tile size gives positions counted in tiles. No two tiles may share a
        // place, and each must lie within 1.5 tiles of the middle: a diagonal neighbour is about
        // 1.41 away, while a tile left behind would be at 2 or more.
        var tiles = map.Node.Find("node")!.Children.Select(static tile => tile.Position.AsVector2() / new Vector2(6, 3)).ToArray();
        Assert.Equal(tiles.Length, tiles.Distinct().Count());
        Assert.All(tiles, tile => Assert.True((tile - middle / new Vector2(6, 3)).Length() < 1.5f));
    }

    [Theory]
    [InlineData(MapType.SlicedFull, false, false, false)]
    [InlineData(MapType.SliceUpDown, true, false, true)]
    [InlineData(MapType.SliceLeftRight, false, false, false)]
    [InlineData(MapType.Fixed, true, true, true)]
    public void A_map_ends_where_its_kind_says(MapType type, bool beside, bool above, bool both)
    {
        var map = Map(type);
        // The box of 12 by 8 reaches to (6, 4), and a point right on its corner still counts as
        // inside.
        Assert.False(map.OutOfBounds(6, 4));
        Assert.Equal((beside, above, both), (map.OutOfBounds(6.1f, 0), map.OutOfBounds(0, 100), map.OutOfBounds(6.1f, 100)));
        Assert.Single(map.PathFindingOutVectors);
    }

    [Fact]
    public void Outlines_and_obstacles_come_from_the_paths_of_the_map()
    {
        var map = Map(MapType.Pathfinding, static map =>
        {
            AddPath(map, "OutPath", new(10, 0), new(0, 0), new(0, 5), new(5, 0));
            AddPath(map, "InPath", new(1, 1), new(0, 0), new(0, 1), new(1, 1), new(1, 0));
            AddPath(map, "InPath", new(2, 2), new(0, 0), new(0, 1), new(1, 1), new(1, 0));
        });
        // Path points are relative to their node, so (0, 5) under a node at (10, 0) becomes (10,
        // 5).
        Assert.Equal([new(10, 0), new(10, 5), new(15, 0)], map.PathFindingOutVectors.Single());
        // Obstacles lie in one flat list with four corners each, so the second begins at index 4.
        Assert.Equal([new(1, 1), new(2, 2)], new[] { map.PathfindInBoxsVectors[0], map.PathfindInBoxsVectors[4] });

        Vector2[] moved = [new(7, 7), new(7, 8), new(8, 8), new(8, 7)];
        // Inserting at 0 takes the place of the first obstacle rather than pushing it along: the
        // list still holds eight corners afterwards.
        map.AddOrRemovePathfindInBoxsVectorBox(new(moved, 0), isInsert: true);
        Assert.Equal([.. moved, new(2, 2), new(2, 3), new(3, 3), new(3, 2)], map.PathfindInBoxsVectors);
        map.AddOrRemovePathfindInBoxsVectorBox(new([], 0), isInsert: false);
        // An index past the end is ignored.
        map.AddOrRemovePathfindInBoxsVectorBox(new([], 9), isInsert: false);
        Assert.Equal([new(2, 2), new(2, 3), new(3, 3), new(3, 2)], map.PathfindInBoxsVectors);
    }

    [Fact]
    public void Decorations_stand_where_the_camera_looks()
    {
        var camera = Scene.Add("Camera").Add<Camera>();
        Scene.Step();
        var top = new Node("Map");
        // The inactive parent keeps the template out of sight. The entries below refer to it by
        // the name of its child, "Flower".
        new Node("Temp", top) { Active = false };
        new Node("Flower", top.Find("Temp")!);
        new Node("Plants", top);
        var plants = top.Add<SceneExpand>();
        plants.parentObject = top.Find("Plants");
        plants.templatePositionEntries.Add(new TemplatePositionEntry { templateName = "Flower", positions = [new(0, 1, 0), new(100, 2, 0), new(100, 3, 0)] });
        // Positions and scales are matched by index. The heights 1, 2 and 3 differ so that Shown
        // can tell which scale went to which position.
        plants.templateScaleEntries.Add(new TemplateScaleEntry { templateName = "Flower", scales = [new(2), new(3), new(4)] });
        Scene.Add(top);
        // The first decorations are there as soon as the map is in the scene, without a step.
        // After the camera moves, the test allows 60 steps.
        Assert.Equal([(1, 2)], Shown());
        camera.Node.Position = new Vector3(100, 0, 0);
        Wait();
        Assert.Equal([(2, 3), (3, 4)], Shown());
        camera.Node.Position = Vector3.Zero;
        Wait();
        // Nodes out of view may remain as inactive children, so just the active ones count.
        Assert.Equal([(1, 2)], Shown());

        (float, float)[] Shown() => [.. top.Find("Plants")!.Children.Where(static node => node.Active).Select(static node => (node.Position.Y, node.Scale.X)).Order()];

        void Wait()
        {
            for (var i = 0; i < 60; i++)
                Scene.Step();
        }
    }

    [Fact]
    public void A_wall_is_as_large_as_what_it_shows()
    {
        // The wall takes its layer by name, so "Bounds" has to exist before the fence starts.
        var layers = new GameCollision("Hero", "Bounds");
        var fence = Scene.Add("Fence");
        fence.LocalPosition = new Vector3(3, 4, 0);
        fence.Add<SpriteView>().TiledSize = new Vector2(8, 2);
        var wall = fence.Add<SpriteBounds>();
        Scene.Step();
        var shape = Pools.ColliderCache.Get(wall.entity);
        // Collider sizes are half extents: a sprite of 8 by 2 gives (4, 1).
        Assert.Equal((new Vector2(3, 4), new Vector2(4, 1), "Bounds"), (PlaceOf(wall.entity), shape.Size, layers.GetLayerByIndex(shape.Layer).LayerName));
        Assert.True(Pools.RigbodyCache.Get(wall.entity).IsStatic);
    }

    private MapComponent Map(MapType type, Action<Node>? furnish = null)
    {
        var top = new Node("Map");
        top.Add<Box>().Size = new Vector2(12, 8);
        var map = top.Add<MapComponent>();
        (map.mapType, map.baseSprite) = (type, Ground);
        // Paths must be in place before the node enters the scene.
        furnish?.Invoke(top);
        Scene.Add(top);
        return map;
    }

    private static void AddPath(Node map, string kind, Vector2 place, params Vector2[] points)
    {
        // A second path of the same kind joins the existing parent instead of making another.
        var parent = map.Find(kind) ?? new Node(kind, map);
        new Node("Path", parent) { LocalPosition = new Vector3(place, 0) }.Add<PathShape>().Points.AddRange(points);
    }
}
