/*
 * Places bullets by the camera's present view, not by their owner. One emitter draws a spot within
 * part of the view, unless a told position or a near target takes its place; the other shoots once
 * from a set point.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Drops bullets all over the view.</summary>
[Effect(EffectType.EMI_POINT)]
public sealed class EmitterPointShow : EmitterShow<EffectEmitterPointCfg>
{
    protected override EffectEmitterPointCfg ReadRow() => Rows.InEffectEmitterPoint.Get(Id);

    protected override void Emit()
    {
        var view = Services.CameraService.CameraBounds;
        // Each scale is measured from the opposite edge: in a view from 0 to 10, scales of 0.9 and
        // 0.8 give most 9 and least 2.
        var most = view.Min + (view.Max - view.Min) * config.BoundsMaxScale;
        var least = view.Max + (view.Min - view.Max) * config.BoundsMinScale;
        var place = least + (most - least) * new Vector2(Draw, Draw);
        if (GetUserParmas(out EffectParmas.TransformInfo told))
            place = told.position;
        var area = AABB.New((most - least) / 2, (most + least) / 2);
        if (config.IsLockTarget && GetNearestTargetPosition(area, out var target))
            place = target;
        // Given back only after the search, which still needs it.
        area.Release();
        CreateBullet(config.BulletID, place, MathCommonFunction.Direction(float.DegreesToRadians(config.Angle)), !config.UseCasterToParent, place);
    }
}

/// <summary>Shoots from a fixed point of the view.</summary>
[Effect(EffectType.EMI_FIXED)]
public sealed class EmitterFixedPointShow : EmitterShow
{
    private EffectEmitterFixedPointCfg config = null!;

    protected override (float Delay, float Interval, int Count) Pace => (config.Delay, 0, 1);

    public override void OnInit()
    {
        base.OnInit();
        config = Rows.InEffectEmitterFixedPoint.Get(Id);
    }

    protected override void Emit()
    {
        var view = Services.CameraService.CameraBounds;
        // The point is a share of the view: 0.5 on both axes is its middle, whatever its size.
        var place = view.Min + (view.Max - view.Min) * config.VeiwPoint;
        CreateBullet(config.BulletID, place, MathCommonFunction.Direction(float.DegreesToRadians(config.Rotation)), !config.UseCasterToParent);
    }
}
