/*
 * Works out where an effect aims, whom it can target and how its bullets start. GetDir maps a
 * configured mode to a direction, using the caster's attributes, the owner's facing or one of the
 * three locking methods. Those choose by side: the hero has his own locked direction, his camp
 * looks for monsters or follows its owner, and monsters aim at him. The target searches make a
 * similar split through FightsMonsters. Where data is missing, fixed directions or positions stand
 * in, so callers get a usable vector.
 */
namespace Vexa.Game.Battle.Rules;

public abstract partial class BaseShow
{
    /// <summary>
    /// Scratch list shared by all effects. Its content holds only until the next search, so read it
    /// at once and do not keep a reference.
    /// </summary>
    private static readonly List<int> found = [];

    /// <summary>The direction that a row asks for, seen from a point, normally the owner's place.</summary>
    protected Vector2 GetDir(EmitterDir dir, Vector2 origin)
    {
        if (Battle.AttributesOf(Caster) is not { } attributes)
            return MathCommonFunction.up2;
        // The origin matters only to the three locking modes; the others read a stored heading or
        // facing.
        return dir switch
        {
            EmitterDir.DIRECTION => Heading(attributes, AttrType.DIRECTION),
            EmitterDir.FACE => FaceOf(ownerEntity),
            EmitterDir.LOCKED => LockedOn(origin),
            EmitterDir.LOCKED_IM => NowLockedOn(origin),
            EmitterDir.UN_DIRECTION => -Heading(attributes, AttrType.DIRECTION),
            EmitterDir.LOCKED_PREDICTION => AheadOfHero(origin),
            EmitterDir.JOYSTK_DIRECTION => Heading(attributes, AttrType.JOYSTK_DIRECTION),
            EmitterDir.FIXED_LEFT => MathCommonFunction.left2,
            _ => MathCommonFunction.up2,
        };
    }

    /// <summary>Any enemy of the caster in the box; its middle and false without one.</summary>
    protected bool GetRandomTargetPosition(AABB aabb, out Vector2 position)
    {
        // Against monsters one is picked at random; against the hero the box must overlap his own.
        var isFound = FightsMonsters ? Battle.GetRandomMonster(aabb, out var target) : IsHeroIn(aabb, out target);
        position = isFound ? Battle.PlaceOf(target) : aabb.Centre;
        return isFound;
    }

    /// <summary>The nearest enemy of the caster to the middle of the box; the hero wherever he is.</summary>
    protected bool GetNearestTargetPosition(AABB aabb, out Vector2 position)
    {
        if (!FightsMonsters)
        {
            position = Hero.HeroPosition;
            return true;
        }
        var isFound = Battle.GetNearestMonster(aabb, found, sort: true);
        // Sorting puts the nearest first. Without a find the position is zero, so the result has
        // to be checked before it is used.
        position = isFound ? Battle.PlaceOf(found[0]) : Vector2.Zero;
        return isFound;
    }

    /// <summary>Where something that it calls appears.</summary>
    protected Vector2 SummonPlace() => GetUserParmas(out EffectParmas.TransformInfo place) ? place.position
        : Battle.PlaceOf(GetUserParmas(out EffectParmas.TargetInfo hit) ? hit.target : ownerEntity);

    protected int CreateBullet(int id, Vector2 position, Vector2 direction, bool useParent, Vector2 target = default)
    {
        var attributes = Services.BulletService.NewAttributes(id);
        (attributes.position, attributes.direction, attributes.targetPosition, attributes.userParams) = (position, direction, target, userParams);
        // With useParent the bullet gets this effect's parent, otherwise the caster takes that
        // place.
        return Battle.CreateBullet(id, Caster, ownerEntity, useParent ? parent : Caster, damagePercentage, ref attributes);
    }

    /// <summary>
    /// A friend sits in the monster cache but fights on the hero's side. Any other caster, even one
    /// that is not in the cache, is taken to fight the hero.
    /// </summary>
    private bool FightsMonsters =>
        IsHeros || (Battle.EcsCache.MonsterCache.TryGet(Caster, out var monster) && monster.type == MonsterType.FRIEND);

    private bool OwnerHasPlace => Battle.EcsCache.TransformCache.Has(ownerEntity);

    /// <summary>
    /// A caster missing from the cache counts as the hero's camp.
    /// </summary>
    private CharacterCamp Camp => Battle.EcsCache.CasterCache.TryGet(Caster, out var unit) ? unit.camp : CharacterCamp.HERO;

    private static Vector2 Heading(Attrs attributes, int slot) =>
        attributes.Has(slot) ? attributes.GetValue<Vector2>(slot) : MathCommonFunction.up2;

    /// <summary>
    /// A unit that is not flipped looks left, so the flip means right.
    /// </summary>
    private static Vector2 FaceOf(int owner) =>
        !Battle.EcsCache.TransformCache.TryGet(owner, out var place) ? MathCommonFunction.up2
            : place.isFlipX ? MathCommonFunction.right2 : MathCommonFunction.left2;

    private static bool IsHeroIn(AABB aabb, out int hero)
    {
        hero = Hero.heroEntity;
        return Battle.EcsCache.BroadphaseCache.TryGet(hero, out var place) && place.AABB!.Overlap(aabb);
    }

    private Vector2 LockedOn(Vector2 origin)
    {
        if (IsHeros)
            return Hero.LockedDirection;
        // Others in the hero's camp take the heading of their owner, which may be a different unit
        // from the caster.
        if (Camp == CharacterCamp.HERO)
            return Battle.AttributesOf(ownerEntity) is { } owner ? Heading(owner, AttrType.DIRECTION) : MathCommonFunction.up2;
        if (Camp != CharacterCamp.MONSTER || !OwnerHasPlace)
            return MathCommonFunction.up2;
        // A monster's stored direction goes before the hero's present place, so it can keep an aim
        // taken earlier; NowLockedOn ignores that direction.
        return Battle.AttributesOf(Caster) is { } own && own.Has(AttrType.DIRECTION)
            ? own.GetValue<Vector2>(AttrType.DIRECTION)
            : MathCommonFunction.Direction(Hero.HeroPosition, origin);
    }

    private Vector2 NowLockedOn(Vector2 origin)
    {
        // Companions stand beside the hero, so they aim for themselves.
        if (ownerEntity == Hero.heroEntity)
            return Hero.LockedDirection;
        if (Camp == CharacterCamp.HERO)
        {
            // A negative result means that no monster was found, and the hero's own aim is used
            // instead.
            return Battle.NearestMonster(origin) is var target and >= 0
                ? MathCommonFunction.Direction(Battle.PlaceOf(target), origin)
                : Hero.LockedDirection;
        }
        if (Camp == CharacterCamp.MONSTER && OwnerHasPlace)
            return MathCommonFunction.Direction(Hero.HeroPosition, origin);
        // Reached by a camp that is neither of the two, or by a monster whose owner has no
        // transform.
        Log.Error("实时索敌 超出预期，可能是新增类型需要添加处理");
        return MathCommonFunction.left2;
    }

    /// <summary>Aims at where a walking hero will be: further ahead the further away he is.</summary>
    private Vector2 AheadOfHero(Vector2 origin)
    {
        const float ShareOfDistance = 0.25f;
        if (IsHeros)
            return Hero.LockedDirection;
        if (Camp != CharacterCamp.MONSTER || !OwnerHasPlace)
            return MathCommonFunction.up2;
        var goal = Hero.HeroPosition;
        // The lead is speed times distance times 0.25, measured to where he is now. At speed 4 and
        // with a direction of length 1, a distance of 8 aims 8 ahead of him and a distance of 2
        // only 2. A hero standing still is aimed at directly.
        if (Hero.IsMoving)
            goal += Hero.HeroDirection * Hero.HeroAttributes.GetValue(AttrType.MOVE_SPEED) * Vector2.Distance(origin, goal) * ShareOfDistance;
        return MathCommonFunction.Direction(goal, origin);
    }
}
