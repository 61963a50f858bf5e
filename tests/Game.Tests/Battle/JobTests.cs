/*
 * Runs the movement jobs on single entities and checks which way they head and where they may
 * stand. A test picks its systems with Run, makes a unit, adds the records those systems read, and
 * lets Frame do the work before reading the result back. The map tests first hand outline and
 * obstacles to the shared PathFindingManager.
 */
using System.Numerics;
using Vexa.Game.Battle;

namespace Vexa.Game.Tests.Battle;

public class JobTests : BattleFixture
{
    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(3, 0, 5.5f, 0.25f)]
    [InlineData(0, -2, 0, -3.5f)]
    public void Monsters_walk_a_little_beside_the_straight_way(float x, float y, float alongX, float alongY)
    {
        Run(new MoveDirctionJobSystem(), new DistanceJobSystem());
        var entity = Unit();
        Pools.MonsterDirectionCache.Add(entity).targetPosition = new Vector2(x, y);
        Pools.DistanceCache.Add(entity).targetPosition = new Vector2(x, y);
        Frame();
        var way = Pools.MonsterDirectionCache.Get(entity);
        // The row holds an unscaled direction, so (5.5, 0.25) is normalized before it is compared.
        Assert.Equal(MathCommonFunction.Normalize(new Vector2(alongX, alongY)), way.value);
        // The distance is kept squared, so the target (3, 0) gives 9. In the row where the unit
        // already stands on its target, the speed is 0.
        Assert.Equal((alongX == alongY ? 0 : 1, x * x + y * y), (way.speedSqr, Pools.DistanceCache.Get(entity).value));
    }

    [Theory]
    [InlineData(12, 3, 10, 3)]
    [InlineData(-5, 0, -5, 0)]
    [InlineData(1.9f, 0.5f, 2, 0.5f)]
    public void Bodies_stay_on_the_map_and_out_of_what_blocks_it(float x, float y, float keptX, float keptY)
    {
        PathFindingManager.Instance.RefreshMapBoxVectors([new(-10, -10), new(-10, 10), new(10, 10), new(10, -10)]);
        PathFindingManager.Instance.RefreshMapInBoxVectors([new(-2, -2), new(-2, 2), new(2, 2), new(2, -2)]);
        Run(new MapBoxJobSystem());
        var entity = Unit(x, y);
        Pools.MapLimitCache.Add(entity);
        Pools.ColliderCache.Add(entity);
        Pools.RigbodyCache.Add(entity);
        Frame();
        Assert.True(Vector2.Distance(new Vector2(keptX, keptY), PlaceOf(entity)) < 0.02f, $"{PlaceOf(entity)}");
        Assert.Equal(PlaceOf(entity), PathFindingManager.Instance.GetNearestPointOnNavMesh(new Vector2(x, y)));
    }

    [Theory]
    [InlineData(2, 2, 1, 1, 3, 3)]
    [InlineData(2, -3.5f, 1, 1, 3, 3)]
    [InlineData(2, -3.5f, 1, 0, 3, -3.5f)]
    [InlineData(6, 4.5f, -1, -1, 4.37f, -4.6f)]
    public void Nobody_slips_through_where_blocks_meet_or_sticks_there(float x, float y, float wayX, float wayY, float endX, float endY)
    {
        PathFindingManager.Instance.RefreshMapBoxVectors([new(-10, -10), new(-10, 10), new(10, 10), new(10, -10)]);
        PathFindingManager.Instance.RefreshMapInBoxVectors(
            [new(3, -4), new(3, 0), new(5, 0), new(5, -4), new(3, 0), new(3, 4), new(5, 4), new(5, 0), new(-1, 3), new(-1, 5), new(3, 5), new(3, 3)]);
        Run(new MapBoxJobSystem());
        var entity = Unit(x, y);
        Pools.MapLimitCache.Add(entity);
        Pools.ColliderCache.Add(entity);
        Pools.RigbodyCache.Add(entity);
        // Covers 130 * 0.07 = 9.1 units on each axis. In the last row the block holds x at 5 until
        // y drops below -4 after 122 moves; those last 9 moves lead to 5 - 0.63 = 4.37.
        for (var i = 0; i < 130; i++)
        {
            Frame();
            Pools.TransformCache.Get(entity).position += new Vector2(wayX, wayY) * 0.07f;
        }
        // The loop moves the body after its frame, so the last move still has to be corrected.
        Frame();
        Assert.True(Vector2.Distance(new Vector2(endX, endY), PlaceOf(entity)) < 0.1f, $"{PlaceOf(entity)}");
    }
}
