using System.Numerics;
using Vexa.Engine.Entities;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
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
        candidates.Clear();
        foreach (var monster in monsters)
        {
            if (monsters.Third(monster).camp == CharacterCamp.MONSTER && monsters.Fourth(monster).AABB!.Overlap(aabb))
                candidates.Add(monster);
        }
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
        list.Clear();
        foreach (var monster in monsters)
        {
            if (monsters.Third(monster).camp == CharacterCamp.MONSTER && !EcsCache.FriendCache.Has(monster)
                && monsters.Fourth(monster).AABB!.Overlap(aabb) && IsStanding(monster))
                list.Add(monster);
        }
        if (!sort)
            return false;
        Sort(list, aabb.Centre, GameBattleSetting.Instance.IsDefenceMode);
        return list.Count > 0;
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
