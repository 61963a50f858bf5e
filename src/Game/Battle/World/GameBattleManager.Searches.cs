using Vexa.Engine.Entities;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
    /// <summary>Who is nearest is asked of the grid in widening boxes of these half sizes, and after that of everybody.</summary>
    private const float NearestReach = 2;
    private const float FurthestReach = 8;

    private readonly NearestFirst nearestFirst = new();
    private readonly List<int> candidates = [];
    private Filter<MonsterComponent, TransformComponent, CasterComponent, BroadphaseRefComponent> monsters = null!;

    /// <summary>Whether a unit is there and stays.</summary>
    public bool ExistCaster(int caster) => caster >= 0 && EcsCache.CasterCache.Has(caster) && !IsDirty(caster);

    /// <summary>Whether the entity is a monster that the hero fights, dead or alive.</summary>
    public bool CheackHaveMomonster(int entity) =>
        EcsCache.MonsterCache.Has(entity) && !IsDirty(entity) && !EcsCache.FriendCache.Has(entity);

    /// <summary>Any enemy in the box; 0 without one.</summary>
    public bool GetRandomMonster(AABB aabb, out int entity)
    {
        FindEnemies(aabb, candidates);
        entity = candidates.Count > 0 ? candidates[MathCommonFunction.random.NextInt(candidates.Count)] : 0;
        return candidates.Count > 0;
    }

    /// <summary>Fills the list with the living monsters of one side.</summary>
    public bool GetNearestMonster(Vector2 pos, List<int> list, bool sort, bool isFriend)
    {
        list.Clear();
        var camp = isFriend ? CharacterCamp.HERO : CharacterCamp.MONSTER;
        foreach (var monster in monsters)
        {
            if (monsters.Third(monster).camp == camp && IsStanding(monster))
                list.Add(monster);
        }
        if (sort)
            Sort(list, pos, isLowestFirst: false);
        return list.Count > 0;
    }

    /// <summary>Fills the list with the living enemies in a box. The answer counts only when they were to be sorted.</summary>
    public bool GetNearestMonster(AABB aabb, List<int> list, bool sort)
    {
        FindEnemies(aabb, list);
        list.RemoveAll(static monster => Instance.EcsCache.FriendCache.Has(monster) || !Instance.IsStanding(monster));
        if (!sort)
            return false;
        Sort(list, aabb.Centre, GameBattleSetting.Instance.IsDefenceMode);
        return list.Count > 0;
    }

    /// <summary>The living enemy nearest to a point; -1 without one.</summary>
    public int NearestMonster(Vector2 from)
    {
        for (var reach = NearestReach; reach <= FurthestReach && AskGrid(from - new Vector2(reach), from + new Vector2(reach), candidates); reach *= 2)
        {
            if (Nearest(from, reach) is var near and >= 0)
                return near;
        }
        GetNearestMonster(from, candidates, sort: false, isFriend: false);
        return Nearest(from, float.PositiveInfinity);
    }

    /// <summary>Fills the list with the enemies whose boxes overlap this one, standing or not.</summary>
    private void FindEnemies(AABB box, List<int> list)
    {
        if (AskGrid(box.Min, box.Max, list))
            return;
        foreach (var monster in monsters)
        {
            if (monsters.Third(monster).camp == CharacterCamp.MONSTER && monsters.Fourth(monster).AABB!.Overlap(box))
                list.Add(monster);
        }
    }

    /// <summary>The same, as long as the grid can tell.</summary>
    private bool AskGrid(Vector2 min, Vector2 max, List<int> list)
    {
        list.Clear();
        if (!Bodies.TryFind(min, max, list))
            return false;
        list.RemoveAll(static body => !Instance.monsters.Has(body) || Instance.monsters.Third(body).camp != CharacterCamp.MONSTER);
        return true;
    }

    private int Nearest(Vector2 from, float reach)
    {
        var (nearest, least) = (-1, reach * reach);
        foreach (var monster in candidates)
        {
            var distance = Vector2.DistanceSquared(monsters.Second(monster).position, from);
            if (distance <= least && IsStanding(monster))
                (nearest, least) = (monster, distance);
        }
        return nearest;
    }

    private bool IsStanding(int monster) => monsters.Third(monster).attributes?.GetValue(AttrType.HP) > 0;

    private void Sort(List<int> list, Vector2 centre, bool isLowestFirst)
    {
        if (list.Count < 2)
            return;
        (nearestFirst.Places, nearestFirst.Centre, nearestFirst.IsLowestFirst) = (EcsCache.TransformCache, centre, isLowestFirst);
        list.Sort(nearestFirst);
    }

    /// <summary>Orders units by their distance from a point, or from the bottom up.</summary>
    private sealed class NearestFirst : IComparer<int>
    {
        public Pool<TransformComponent> Places { get; set; } = null!;

        public Vector2 Centre { get; set; }

        public bool IsLowestFirst { get; set; }

        public int Compare(int one, int other) => KeyOf(one).CompareTo(KeyOf(other));

        private float KeyOf(int unit)
        {
            var place = Places.Get(unit).position;
            return IsLowestFirst ? place.Y : Vector2.DistanceSquared(place, Centre);
        }
    }
}
