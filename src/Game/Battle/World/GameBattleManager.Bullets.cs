/*
 * Builds a bullet as an entity of the battle world and takes it down again. CreateBullet makes the
 * art, points and scales it, fills the pools, gives it a body when it has a shape, lets its
 * behaviour start and ties it to its parent. The scale has to be set before the body, because
 * AddBulletBody reads it back from the transform. RemoveBullet lets the behaviour leave and only
 * marks the entity; the deletion itself comes later.
 */
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
    /// <summary>Lets a bullet fly; -1 when somebody whom it belongs to is gone.</summary>
    public int CreateBullet(int id, int casterEntity, int ownerEntity, int parent, float damageRaito, ref BulletAttr attributes)
    {
        // A negative parent passes, since IsDirty answers false below zero; AddRef then ties
        // nothing and the bullet flies without a parent.
        if (IsDirty(casterEntity) || IsDirty(parent) || IsDirty(ownerEntity))
            return -1;
        var row = attributes.Config;
        var caster = AttributesOf(casterEntity);
        var entity = CreateResContent(attributes.Res, ResPath.Bullet, attributes.position, out var content);
        Point(entity, row, casterEntity, attributes.direction);
        ref var transform = ref EcsCache.TransformCache.Get(entity);
        // The caster's BULLET_SIZE multiplies the bullet's own size, and a missing value counts as
        // 1: size 2 with factor 1.5 gives 3.
        transform.scale = new Vector2(SizeOr1(attributes.Scale) * (caster?.GetOr(AttrType.BULLET_SIZE, 1f) ?? 1));
        Restart(entity, attributes.position);

        var behaviour = SceService.BulletService.GetBehaviour(row.Type);
        ref var bullet = ref EcsCache.BulletCache.Add(entity);
        (bullet.casterEntity, bullet.id, bullet.parent, bullet.isBeBlocked, bullet.behaviour) = (casterEntity, id, parent, row.BeBlocked, behaviour);
        EcsCache.CollisionCache.Add(entity).collision = behaviour;
        if (casterEntity == SceService.HeroService.heroEntity && !ShowHeroBullet)
            EcsCache.InvisibleCompoentCache.Add(entity);
        if (attributes.Shape != CollisionShape.NONE)
            AddBulletBody(entity, row, casterEntity, content.GetBorder(), ref attributes);
        // Has to come before OnInit, which receives these attributes with the final speed and, for
        // a bullet with a shape, the size and border from AddBulletBody.
        attributes.moveSpeed = attributes.Speed * (caster?.GetOr(AttrType.BULLET_SPEED, 1f) ?? 1);
        behaviour?.OnInit(row, casterEntity, entity, ownerEntity, parent, damageRaito, attributes);
        AddRef(parent, entity);
        return entity;
    }

    public void RemoveBullet(int entity)
    {
        if (!EcsCache.BulletCache.Has(entity))
            return;
        GameCollision.RemoveEntity(entity);
        EcsCache.BulletCache.Get(entity).Leave();
        // With false, the mark takes over the number of children still held, so the entity waits
        // for them.
        SetAllDirty(entity, false);
    }

    /// <summary>Turns and mirrors a bullet's art the way it flies.</summary>
    private void Point(int entity, BulletCfg row, int casterEntity, Vector2 direction)
    {
        ref var transform = ref EcsCache.TransformCache.Get(entity);
        if (!row.IsDefaultRotation)
            transform.rotation = MathCommonFunction.Angle(direction);
        if (!row.IsFlipX)
            return;
        // The flip is read before the next line drops the sign. Without the caster's flip, 30
        // becomes mirrored at -30, while -30 stays unmirrored at -30.
        transform.isFlipX = row.IsUseCastFilpX ? IsFlipped(casterEntity) : transform.rotation > 0;
        transform.rotation = -MathF.Abs(transform.rotation);
    }

    /// <summary>Particles and trails begin where the bullet does, not where its node was before.</summary>
    private void Restart(int entity, Vector2 position)
    {
        if (NodeOf(entity) is not { } node)
            return;
        node.Active = false;
        node.LocalPosition = new Vector3(position, 0);
        node.Active = true;
    }

    private void AddBulletBody(int entity, BulletCfg row, int casterEntity, ContentBorder border, ref BulletAttr attributes)
    {
        // For a flipped caster the body moves over by twice Size.X: an offset of -10 with a size
        // of 10 becomes 10.
        if (row is { IsFlipX: true, IsUseCastFilpX: true } && IsFlipped(casterEntity))
            border = border with { Offset = border.Offset with { X = border.Offset.X + 2 * border.Size.X } };
        var scale = EcsCache.TransformCache.Get(entity).scale;
        var isHeros = EcsCache.CasterCache.TryGet(casterEntity, out var caster) && caster.camp == CharacterCamp.HERO;
        AddCollider(entity, attributes.Shape, isHeros ? "HeroBullet" : "MonsterBullet", new ContentBorder(border.Size * scale, border.Offset * scale));
        ref var ignores = ref EcsCache.ColliderCache.Get(entity).Ignores;
        // A hero's bullet passes through monster bullets unless it minds them; a layer that is not
        // found adds no bit to the mask.
        if (isHeros && !attributes.MindsBullets)
            ignores |= GameCollision.GetCollisionLayer("MonsterBullet")?.LayerMask ?? 0;
        // Walls stop what flies. A strike stays on its mark.
        if (attributes.bulletMoveType == BulletMoveType.NONE)
            ignores |= GameCollision.GetCollisionLayer("Bounds")?.LayerMask ?? 0;
        (attributes.size, attributes.border) = (border.Size * scale, border);
        // A bullet whose effect is delayed gets its collider here, but no rigid body.
        if (row.EffectDelayTime == 0)
            EcsCache.RigbodyCache.Add(entity).Mass = row.Mass;
    }

    private bool IsFlipped(int entity) => EcsCache.TransformCache.TryGet(entity, out var place) && place.isFlipX;
}
