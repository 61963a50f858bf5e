namespace Vexa.Game.Actors;

/// <summary>The actor may cast now, and its living target is in reach.</summary>
public sealed class CheckUseSkillCondition : TreeCondition
{
    [Setting] public KovraPlayerControlReference player { get; set; } = new();

    public override bool Check() =>
        player.ActorFor(this) is { PlayerAIControl: { PlayerIsDeath: false, target: { } target, selectSkillCfg: { } skill }, PlayerStateControl.CanUseSkill: true } me
        && !target.PlayerAIControl.PlayerIsDeath && me.DistanceTo(target) < skill.Distance;
}

/// <summary>The actor has nobody to fight.</summary>
public sealed class IsPathfindingSearchCondition : TreeCondition
{
    [Setting] public KovraPlayerControlReference targetPlayer { get; set; } = new();

    public override bool Check() => targetPlayer.ActorFor(this) is { PlayerAIControl: { target: null } };
}

/// <summary>The actor knows whom to fight, and how.</summary>
public sealed class MoveToTargetCondition : TreeCondition
{
    [Setting] public KovraPlayerControlReference targetPlayer { get; set; } = new();

    public override bool Check() => targetPlayer.ActorFor(this) is { PlayerAIControl: { target: not null, selectSkillCfg: not null } };
}
