using Common;

namespace Vexa.Game.Actors;

/// <summary>Walks until the target is in reach of the selected skill.</summary>
public sealed class MoveToTargetPlayerPosNode : TreePart
{
    /// <summary>A little nearer than the skill needs.</summary>
    private const float Margin = 0.2f;

    /// <summary>How far the target may go before the actor takes another way.</summary>
    private const float Tolerance = 1;

    private Pace pace;

    /// <summary>Where the target was when the actor set out.</summary>
    private Vector2? targetOldPos;

    [Setting] public float frequency { get; set; } = Pace.Usual;

    [Setting] public KovraPlayerControlReference player { get; set; } = new();

    public override void OnEnter() => targetOldPos = null;

    public override TreeResult Execute()
    {
        if (!pace.IsDue(Clock, frequency) || player.ActorFor(this) is not { } me
            || me.PlayerAIControl is not { target: { } target, selectSkillCfg: { } skill })
            return TreeResult.Running;
        if (me.DistanceTo(target) < skill.Distance)
            return TreeResult.Success;
        if (!me.PlayerStateControl.CanMove || me.PlayerNavControl.isMoving && targetOldPos is { } before && Vector2.Distance(target.Place, before) < Tolerance)
            return TreeResult.Running;
        targetOldPos = target.Place;
        me.PlayerNavControl.MoveToTargetPos(CommonFun.GetBetweenPoint2D(target.Place, me.Place, skill.Distance - Margin));
        return TreeResult.Running;
    }
}
