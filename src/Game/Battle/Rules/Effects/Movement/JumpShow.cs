/*
 * Carries the owner along a curve from where he stands to a target point, both fixed in OnInit, so
 * he does not follow a target that moves on.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>A jump to somewhere near an enemy.</summary>
[Effect(EffectType.JUMP)]
public sealed class JumpShow : BaseShow
{
    private EffectJumpCfg config = null!;
    private float time;
    private Vector2 startPoint;
    private Vector2 midPoint;
    private Vector2 targetPoint;

    public override void OnInit()
    {
        (config, time) = (Rows.InEffectJump.Get(Id), 0);
        GetRandomTargetPosition(Services.CameraService.CameraBounds, out targetPoint);
        startPoint = Battle.PlaceOf(ownerEntity);
        midPoint = (startPoint + targetPoint) / 2 + new Vector2(0, config.Height);
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        time += dt;
        // A Duration of 0 lands in the first update, and the cap at 1 keeps a late last update
        // from going past the target.
        var share = config.Duration > 0 ? Math.Min(time / config.Duration, 1) : 1;
        Battle.EcsCache.TransformCache.Get(ownerEntity).position = MathCommonFunction.Bezier(startPoint, midPoint, targetPoint, share);
        if (share >= 1)
            Exit();
    }
}
