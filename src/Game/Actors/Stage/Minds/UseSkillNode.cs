namespace Vexa.Game.Actors;

/// <summary>Casts the selected skill at the target.</summary>
public sealed class UseSkillNode : TreePart
{
    private Pace pace;
    private bool useSkillState;

    [Setting] public float frequency { get; set; } = Pace.Usual;

    [Setting] public KovraPlayerControlReference player { get; set; } = new();

    public override void OnEnter() => useSkillState =
        player.ActorFor(this) is { PlayerAIControl: { target: { } target, selectSkillCfg: { } skill } } me
        && TableManager.Instance.Config is var tables
        && tables.InBattleSkillShow.GetOrDefault(skill.SkillShowConfigId) is var show
        && me.PlayerSkillControl.UseSkill(skill, show, show is null ? null : tables.InBattleSkillBullet.GetOrDefault(show.BulletId), target, target.Place);

    /// <summary>A cast that was refused fails at once; one that runs is looked at now and then.</summary>
    public override TreeResult Execute()
    {
        if (!useSkillState)
            return TreeResult.Failure;
        if (!pace.IsDue(Clock, frequency))
            return TreeResult.Running;
        return player.ActorFor(this) is { PlayerSkillControl.IsDoingSkill: true } ? TreeResult.Running : TreeResult.Success;
    }
}
