/*
 * Keeps returning Running until SearchEnemy finds somebody, which ends it with Success; between
 * looks it sends an idle actor to random places nearby.
 */
namespace Vexa.Game.Actors;

/// <summary>Looks for an enemy, and wanders about meanwhile.</summary>
public sealed class PathfindingSearchNode : TreePart
{
    private const float Stroll = 5, Detour = 20;

    private Pace pace;

    [Setting] public float frequency { get; set; } = Pace.Usual;

    [Setting] public KovraPlayerControlReference targetPlayer { get; set; } = new();

    public override TreeResult Execute()
    {
        // The pace is asked first, so a look without an actor uses up the interval too.
        if (!pace.IsDue(Clock, frequency) || targetPlayer.ActorFor(this) is not { } me)
            return TreeResult.Running;
        if (me.PlayerAIControl.SearchEnemy())
            return TreeResult.Success;
        if (me.PlayerNavControl.isMoving || !me.PlayerStateControl.CanMove)
            return TreeResult.Running;
        // A random angle gives a direction of length 1; a quarter turn, for example, leads 5 units
        // along Y.
        var (sine, cosine) = MathF.SinCos(me.RPG.Chance.Between(0, MathF.Tau));
        if (me.PlayerNavControl.SampleNearestWalkablePosition(me.Place + new Vector2(cosine, sine) * Stroll, Detour, out var place))
            me.PlayerNavControl.MoveToTargetPos(place);
        return TreeResult.Running;
    }
}
