/*
 * Judges the tasks that are settled when the level is won: each class hands JudgeAtTheEnd a
 * condition, which runs when OnPassLevel arrives and calls Finish if it holds.
 */
namespace Vexa.Game.Battle.Rules;

[Task(InnerTaskType.PASS_LEVEL)]
public sealed class TaskPassLevel : TaskBase
{
    protected override void OnInit() => JudgeAtTheEnd(static () => true);
}

[Task(InnerTaskType.NO_REVIVE_PASS_LEVEL)]
public sealed class TaskNoRevivePassLevel : TaskBase
{
    protected override bool IsOutOfReach => Services.StatisticsService.ReviveCount > 0;

    protected override void OnInit() => JudgeAtTheEnd(() => !IsOutOfReach);
}

[Task(InnerTaskType.TIME_PASS)]
public sealed class TaskTimePass : TaskBase
{
    protected override bool IsOutOfReach => Services.StatisticsService.SurvivalTime > target[0];

    protected override void OnInit() => JudgeAtTheEnd(() => !IsOutOfReach);
}

[Task(InnerTaskType.CHECK_SUPER_SKILL_PASS_LEVEL)]
public sealed class TaskPassLevelCheckSuperSkill : TaskBase
{
    protected override void OnInit()
    {
        ProgressTarget = target[0];
        // A learned skill whose type carries HEIGHT adds 1. Others add 0, though the setter still
        // sends OnTaskProgressChange for them.
        Hear(BattleEvent.OnHeroLearnSkill, skill => Progress += skill.Config().Type.HasFlag(SkillGroupType.HEIGHT) ? 1 : 0);
        JudgeAtTheEnd(() => Progress >= ProgressTarget);
    }
}
