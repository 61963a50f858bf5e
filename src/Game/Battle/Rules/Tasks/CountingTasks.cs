/*
 * Counts the hero's deeds towards a goal. Each OnInit takes the goal from the task's target and
 * listens for one battle event; the handler hands the new total, not the increase, to Reach.
 * Events that report an amount are therefore added to Progress first, while those that already
 * bring a total go straight to Reach.
 */
namespace Vexa.Game.Battle.Rules;

[Task(InnerTaskType.LEARN_SKILL)]
public sealed class TaskLearnSkill : TaskBase
{
    protected override void OnInit()
    {
        ProgressTarget = target[1];
        Hear(BattleEvent.OnHeroLearnSkill, skill =>
        {
            // The index starts at 0, so a skill learned at index 2 reaches 3. Other groups are
            // passed over.
            if (skill.GroupID == target[0])
                Reach(skill.Index + 1);
        });
    }
}

[Task(InnerTaskType.KILL_MONSTER_AMOUNT)]
public sealed class TaskKillMonsterAmount : TaskBase
{
    protected override void OnInit()
    {
        ProgressTarget = target[0];
        Hear(BattleEvent.OnMonsterKill, count => Reach(Progress + count));
    }
}

[Task(InnerTaskType.KILL_MONSTER_STAND)]
public sealed class TaskKillMonsterStand : TaskBase
{
    protected override void OnInit()
    {
        ProgressTarget = target[0];
        // Kills made on the move add 0, so the progress stays but isn't lost.
        Hear(BattleEvent.OnMonsterKill, count => Reach(Progress + (Services.HeroService.IsMoving ? 0 : count)));
    }
}

[Task(InnerTaskType.KILL_MONSTER_MOVE)]
public sealed class TaskKillMonsterMove : TaskBase
{
    protected override void OnInit()
    {
        ProgressTarget = target[0];
        // The reverse of the standing task: only kills made while he moves are added.
        Hear(BattleEvent.OnMonsterKill, count => Reach(Progress + (Services.HeroService.IsMoving ? count : 0)));
    }
}

[Task(InnerTaskType.DESTROY_BOX)]
public sealed class TaskDestroyBox : TaskBase
{
    protected override void OnInit()
    {
        ProgressTarget = target[0];
        Hear(BattleEvent.OnBoxKill, count => Reach(Progress + count));
    }
}

[Task(InnerTaskType.KEEP_STAND_NO_HURT)]
public sealed class TaskKeppStandAndNoHurt : TaskBase
{
    protected override void OnInit()
    {
        ProgressTarget = target[0];
        // The event's value becomes the progress as it is; adding it to Progress would count the
        // same stretch again.
        Hear(BattleEvent.OnHeroNotHurt, Reach);
    }
}

[Task(InnerTaskType.CURE_HP)]
public sealed class TaskCureHP : TaskBase
{
    protected override void OnInit()
    {
        ProgressTarget = target[0];
        Hear(BattleEvent.OnHeroCure, amount => Reach(Progress + amount));
    }
}

[Task(InnerTaskType.REWARD_MYSTERY)]
public sealed class TaskRewardMystery : TaskBase
{
    protected override void OnInit()
    {
        ProgressTarget = target[0];
        // Taken as the total too, not added up here.
        Hear(BattleEvent.OnGetSkillBuff, Reach);
    }
}

[Task(InnerTaskType.USE_ITEM)]
public sealed class TaskUseItem : TaskBase
{
    protected override void OnInit()
    {
        ProgressTarget = target[0];
        Hear(BattleEvent.OnUseItem, item =>
        {
            // The goal is in the first place of the target and the wanted item in the second; each
            // use adds one.
            if (item == target[1])
                Reach(Progress + 1);
        });
    }
}
