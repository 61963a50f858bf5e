/*
 * Fills in the two things that the emitter base leaves open: the row that sets the pace, and what
 * one shot does. The base's OnUpdate calls Emit whenever a shot is due and adds one to count
 * itself. Both Emit methods take an area around the owner, ask it for a target and release it.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Drops bullets around the owner.</summary>
[Effect(EffectType.EMI_RANGE)]
public sealed class EmitterRangeShow : EmitterShow<EffectEmitterRangeCfg>
{
    protected override EffectEmitterRangeCfg ReadRow() => Rows.InEffectEmitterRange.Get(Id);

    protected override void Emit()
    {
        var owner = Battle.PlaceOf(ownerEntity);
        var area = AABB.New(config.Range, owner);
        if (!config.IsLockTarget || !GetRandomTargetPosition(area, out var place))
        {
            // Also reached when locking finds nobody: a random heading and a distance between
            // Range.X and Range.Y, so with 2 and 6 a draw of 0.5 lands 4 away.
            var heading = MathCommonFunction.Direction(Draw * MathF.Tau);
            place = owner + heading * float.Lerp(config.Range.X, config.Range.Y, Draw);
        }
        area.Release();
        CreateBullet(config.BulletID, place, MathCommonFunction.up2, !config.UseCasterToParent);
    }
}

/// <summary>Shoots at enemies near the owner.</summary>
[Effect(EffectType.EMI_LOCKED)]
public sealed class EmitterLockedShow : EmitterShow<EffectEmitterLockedCfg>
{
    protected override EffectEmitterLockedCfg ReadRow() => Rows.InEffectEmitterLocked.Get(Id);

    protected override void Emit()
    {
        var owner = Battle.PlaceOf(ownerEntity);
        var area = AABB.New(config.Range, owner);
        var isFound = config.IsNearest ? GetNearestTargetPosition(area, out var target) : GetRandomTargetPosition(area, out target);
        area.Release();
        // The base still counts this shot, so an effect without enemies also comes to its end.
        if (!isFound)
            return;
        CreateBullet(config.BulletID, owner, MathCommonFunction.up2, useParent: true, target);
        // A shot at the nearest one counts for two.
        if (config.IsNearest)
            count++;
    }
}
