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
        Assert.Equal(MathCommonFunction.Normalize(new Vector2(alongX, alongY)), way.value);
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
}
