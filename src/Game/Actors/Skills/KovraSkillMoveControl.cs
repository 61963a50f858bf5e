/*
 * Moves the caster's root by a tween, and stops that tween when the cast is recovered, so that a
 * cast ended early carries him no further.
 */
namespace Vexa.Game.Actors;

/// <summary>A cast that takes the caster elsewhere.</summary>
public abstract class KovraSkillMoveControl : KovraSkillSubControl
{
    public override void RecoverManager()
    {
        if (Player.PlayerObjRoot.Exists())
            Tween.StopAll(Player.PlayerObjRoot);
        base.RecoverManager();
    }

    protected void Move(Vector2 place, double seconds, Ease ease = Ease.OutQuad, float delay = 0) =>
        Tween.Of(Player.PlayerObjRoot).At(delay).MoveInWorld(Player.PlayerObjRoot, place, seconds, ease);
}
