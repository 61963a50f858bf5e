/*
 * Shoots volleys whose direction, offset and distance are worked out anew for each one, so they
 * follow an owner who moves or turns.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Shoots volleys in one direction.</summary>
[Effect(EffectType.EMI_LINE)]
public sealed class EmitterLineShow : EmitterShow
{
    private EffectEmitterLineCfg config = null!;
    private int configCount;

    protected override (float Delay, float Interval, int Count) Pace => (config.Delay, config.Interval, configCount);

    public override void OnInit()
    {
        base.OnInit();
        config = Rows.InEffectEmitterLine.Get(Id);
        configCount = config.Count + More;
    }

    protected override void Emit()
    {
        // Drawn once per volley, so all its bullets share one place and angle.
        var (along, aside) = (Draw, Draw);
        var isFlipped = Battle.EcsCache.TransformCache.TryGet(ownerEntity, out var owner) && owner.isFlipX;
        // A told position goes before the owner's. The sideways offset is mirrored unless the
        // owner is flipped: 2 becomes -2.
        var origin = (GetUserParmas(out EffectParmas.TransformInfo told) ? told.position : Battle.PlaceOf(ownerEntity))
            + config.PosOffset with { X = isFlipped ? config.PosOffset.X : -config.PosOffset.X };
        // Between -10 and 10 degrees, a draw of 0.75 turns the shot by 5.
        var angle = MathCommonFunction.Angle(GetDir(config.EmitterDir, origin))
            + float.DegreesToRadians(float.Lerp(config.AngelOffset.X, config.AngelOffset.Y, aside));
        var direction = MathCommonFunction.Direction(angle);
        var position = origin + direction * float.Lerp(config.DisOffset.X, config.DisOffset.Y, along);
        foreach (var id in config.BulletIDs)
            CreateBullet(id, position, direction, !config.UseCasterToParent);
    }
}
