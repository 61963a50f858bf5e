/*
 * Turns an effect into one bullet, either let go or tied to the effect. The free one exits at once
 * and leaves the making to a delayed call; the tied one keeps the bullet's entity and removes it
 * on exit.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Makes a single bullet; its row is the bullet's.</summary>
[Effect(EffectType.SUMMON_BULLET)]
public sealed class SummonBulletShow : BaseShow
{
    protected override void OnStart()
    {
        Exit();
        // Copied before the delay, so that the bullet gets the values of this moment, whatever
        // becomes of the effect by then.
        var (id, caster, owner, above, ratio, told, place) = (Id, Caster, ownerEntity, parent, damagePercentage, userParams, SummonPlace());
        Battle.DelayExe(() =>
        {
            var attributes = Services.BulletService.NewAttributes(id);
            (attributes.position, attributes.direction, attributes.userParams) = (place, MathCommonFunction.up2, told);
            Battle.CreateBullet(id, caster, owner, above, ratio, ref attributes);
        }, 0);
    }
}

/// <summary>Makes a bullet that goes when the effect does.</summary>
[Effect(EffectType.SUMMON_BUFF_BULLET)]
public sealed class SummonBuffBulletShow : BaseShow
{
    private int bulletEntity;

    public override void OnInit() => bulletEntity = -1;

    public override void OnExit()
    {
        // The bullet may have gone by itself before the effect ends.
        if (bulletEntity >= 0 && Battle.EcsCache.BulletCache.Has(bulletEntity))
            Battle.RemoveBullet(bulletEntity);
        bulletEntity = -1;
    }

    protected override void OnStart() => bulletEntity = CreateBullet(Id, SummonPlace(), MathCommonFunction.up2, useParent: true);
}
