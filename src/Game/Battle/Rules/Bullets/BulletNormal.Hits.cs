/*
 * Decides what a bullet's contacts lead to. The enter and stay callbacks filter by the row's
 * collision type and hand over to OnHit, which checks that the bullet may still hit, strikes the
 * target and then lets the bullet bounce if its RefType says so. Strike tells the effects about
 * the hit and raises the counters in attr, by which IsEnable ends the bullet and OnUpdate times
 * the next hit of one that stays.
 */
namespace Vexa.Game.Battle.Rules;

public sealed partial class BulletNormal
{
    private const int UsualCollisionLevel = 10;

    /// <summary>Shared by all hits while the caster stays where he is; most of them strike in the same moment.</summary>
    private static EffectParamsInterface? lastStrike;

    /// <summary>
    /// Belongs to one life of the bullet: Clear drops it, or the next bullet from the pool could
    /// tell of this one.
    /// </summary>
    private EffectParamsInterface? lastInfo;
    private Vector2 lastInfoDirection;

    public void OnEnterCollision(int other, string layerName, in ContactInfo contact)
    {
        // A stopped bullet settles the contact: it uses up no hit and causes no bounce. If the
        // other cannot be blocked, the contact goes on below.
        if (layerName is "MonsterBullet" or "HeroBullet" && Config.BlockBullet && Stop(other))
            return;
        if ((Config.CollisionType & CollisionType.ENTER) != 0)
            OnHit(other, layerName, contact, isEntering: true);
    }

    public void OnStatyCollision(int other, string layerName, in ContactInfo contact)
    {
        if ((Config.CollisionType & CollisionType.STAY) != 0)
            OnHit(other, layerName, contact, isEntering: false);
    }

    public void OnExitCollision(int other, string layerName) { }

    public EffectParmas.BulletInfo GetBulletInfoParmas() => new(attr, Entity, Config.ID);

    /// <summary>It may still hit somebody.</summary>
    public bool CheckEffectTimes() => attr.MaxEffectTimes < 0 || attr.effectTimes < attr.MaxEffectTimes;

    /// <summary>It may still bounce.</summary>
    public bool CheckReflectTimes() => attr.Reflect < 0 || attr.reflectTimes < attr.Reflect;

    private static bool Stop(int other)
    {
        if (!Battle.EcsCache.BulletCache.TryGet(other, out var bullet) || !bullet.isBeBlocked)
            return false;
        Battle.RemoveBullet(other);
        return true;
    }

    private void OnHit(int target, string layer, in ContactInfo contact, bool isEntering)
    {
        // Only staying contacts wait for the interval; somebody who enters is struck at once.
        if (!CheckEffectTimes() || Battle.IsDirty(Entity) || (!isEntering && attr.effectInterval > 0))
            return;
        if (layer is "Hero" or "Neutral" or "Monster" && !Battle.IsDirty(target) && Battle.ExistCaster(CasterEntity))
        {
            // Leaves the method altogether, so a target without attributes or health causes no
            // bounce either.
            if (Battle.AttributesOf(target) is not { } victim || victim.GetValue(AttrType.HP) <= 0)
                return;
            if (layer == "Hero" && !Reaches(Battle.PlaceOf(target)))
                return;
            Strike(target, victim, layer, contact, isEntering);
        }
        // Also reached after a strike, so one contact can both hurt and bounce. With the MONSTER
        // flag the layer is not asked at all; NEUTRAL counts only on its own layer.
        if ((attr.RefType & BulletRefType.MONSTER) != 0 || (layer == "Neutral" && (attr.RefType & BulletRefType.NEUTRAL) != 0))
            Bounce(target, contact.Normal);
    }

    /// <summary>What falls on a mark, or lies flat on the ground, strikes who stands there, not whose hair reaches over it.</summary>
    private bool Reaches(Vector2 feet)
    {
        var body = Battle.EcsCache.ColliderCache.Get(Entity);
        var isFlat = body.ColliderType == ColliderType.Circle && body.Size.Y < body.Size.X;
        // Only a bullet without a flight that is momentary or a flattened circle is measured at
        // the feet; for all others the contact is enough.
        if (attr.bulletMoveType != BulletMoveType.NONE || !(Config.Moment || isFlat))
            return true;
        var shape = new BodyShape(body, Battle.EcsCache.TransformCache.Get(Entity));
        // The feet along the body's own axes, as shares of its size: with size (2, 1), feet 1 to
        // the right and 0.5 up give (0.5, 0.5), whose squared length of 0.5 lies inside the
        // ellipse.
        var away = new Vector2(Vector2.Dot(feet - shape.Centre, shape.Right), Vector2.Dot(feet - shape.Centre, shape.Up)) / body.Size;
        return shape.IsCircle ? away.LengthSquared() <= 1 : Vector2.Abs(away) is { X: <= 1, Y: <= 1 };
    }

    private void Strike(int target, Attrs victim, string layer, in ContactInfo contact, bool isEntering)
    {
        // An unseen target gets no effects and no hit animation, yet the strike counts and sounds.
        var isSeen = !victim.GetValue<bool>(AttrType.IN_VISIBLE);
        if (isSeen)
        {
            EffectParamsInterface[] told =
            [
                new EffectParmas.HitInfo(contact.HitPoint, layer), new EffectParmas.TargetInfo(target, parent),
                StrikeOfCaster(), InfoForHit(),
            ];
            // At 0 the hit effects come every time, otherwise by chance: 0.3 needs a draw below
            // 0.3. Target and extra effects are not drawn for.
            if (Config.HitEffectPro == 0 || Config.HitEffectPro > MathCommonFunction.random.NextFloat())
                Do(attr.HitEffects, CasterEntity, CasterEntity, told);
            Do(attr.TargetHitEffects, target, target, told);
            Do(attr.ExtraHitEffects, CasterEntity, parent, told);
        }
        attr.effectTimes++;
        // Only marks the hit; the wait begins at the next OnUpdate, so others touched before then
        // are still struck.
        attr.restriction |= !isEntering;
        Battle.PlaySound(Config.HitSound);
        if (isSeen && layer != "Neutral")
            Battle.CreateDisplay(attr.HitEffectAnim, Config.HitEffectAnimUseTargetPos ? Battle.PlaceOf(target) : contact.HitPoint);
    }

    private EffectParamsInterface StrikeOfCaster()
    {
        var strike = new EffectParmas.StrikeInfo(Battle.PlaceOf(CasterEntity), CollisionLevelOfCaster());
        return lastStrike is EffectParmas.StrikeInfo last && last == strike ? lastStrike : lastStrike = strike;
    }

    /// <summary>Of what changes in flight, effects read only the direction: as long as it stays, all hits share one record.</summary>
    private EffectParamsInterface InfoForHit()
    {
        // The record keeps the counters from when it was made, so an effect that read effectTimes
        // or distance from it could get old numbers.
        if (lastInfo is null || lastInfoDirection != attr.direction)
            (lastInfo, lastInfoDirection) = (GetBulletInfoParmas(), attr.direction);
        return lastInfo;
    }

    /// <summary>Somebody who has fallen hurts nobody any more, though his shots still fly.</summary>
    private void Do(EffetInfo[] effects, int caster, int holder, EffectParamsInterface[] told)
    {
        if (!Battle.IsDirty(caster) && !Battle.IsDirty(holder) && !Battle.IsDirty(OwnerEntity))
            Battle.CreateEffects(effects, caster, OwnerEntity, holder, damageRaito, told);
    }

    private int CollisionLevelOfCaster() =>
        (IsHeros || Battle.CheackHaveMomonster(CasterEntity)) && Battle.EcsCache.RigbodyCache.TryGet(CasterEntity, out var body)
            ? body.CollisionLevel
            : UsualCollisionLevel;

    /// <summary>The hero's shots bounce to the next enemy; without one, and all others, as off a wall.</summary>
    private void Bounce(int from, Vector2 normal)
    {
        // IsEnable compares this count with Reflect: at 3 the bullet ends after its third bounce.
        attr.reflectTimes++;
        attr.moveSpeed += Config.ReflectAcceleration;
        attr.direction = IsHeros && NextTo(from) is >= 0 and var next
            ? MathCommonFunction.Direction(Battle.PlaceOf(next), Battle.PlaceOf(Entity)) : Vector2.Reflect(attr.direction, normal);
    }
}
