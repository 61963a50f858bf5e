/*
 * Finishes a task when the wanted boss falls while a condition holds. BossTask listens for the
 * kill and compares the progress with the target; each derived class says where in the target the
 * boss stands and tests the other number in IsMet.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>A certain boss must fall, and something must be true then.</summary>
public abstract class BossTask(int bossPlace) : TaskBase
{
    protected abstract bool IsMet { get; }

    protected override bool IsOutOfReach => Services.StatisticsService.BossProgress >= target[bossPlace];

    protected override void OnInit() => Hear(BattleEvent.OnBossKill, _ =>
    {
        if (Services.StatisticsService.BossProgress == target[bossPlace] && IsMet)
            Finish();
    });
}

[Task(InnerTaskType.KILL_BOSS_CHECK_HP)]
public sealed class TaskKillBossCheckHeroHP() : BossTask(0)
{
    /// <summary>
    /// With 80 in the target, a share of 0.85 gives 85 and passes.
    /// </summary>
    protected override bool IsMet => Services.HeroService.HeroHpPorgress * 100 >= target[1];
}

[Task(InnerTaskType.KILL_BOSS_CHECK_SKILL)]
public sealed class TaskKillBossCheckSkill() : BossTask(1)
{
    protected override bool IsMet => Services.SkillGroupService.HasLearnSkill(target[0]);
}

[Task(InnerTaskType.KILL_BOSS_TIME)]
public sealed class TaskKillMonsterInTime() : BossTask(1)
{
    /// <summary>
    /// A kill in exactly the given time still counts.
    /// </summary>
    protected override bool IsMet => Services.StatisticsService.BossKillTime <= target[0];
}
