/*
 * Checks the side goals of a chapter by starting single tasks and sending them the battle's
 * events. The constructor starts the sample battle and listens for task news before any test task
 * begins, because Init itself already reports the progress. Note keeps the news of one place in
 * heard, and the tests compare that list or the state of the task.
 */
using GameConfig;
using GameConfig.External;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Flow;
using Vexa.Game.Tests.UI;
using Vexa.Game.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

/// <summary>What chapters ask for besides a victory.</summary>
public sealed class TaskTests : UIFixture
{
    /// <summary>The sample battle has tasks of its own at the first places.</summary>
    private const int Place = 7;

    private readonly List<string> heard = [];

    public TaskTests()
    {
        TableManager.Instance.Active();
        LocalizationMgr.Instance.Active();
        SampleBattle.Begin();
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnTaskProgressChange, (place, progress, target) => Note(place, $"{progress}/{target}"));
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnTaskFinish, (place, isInitial) => Note(place, isInitial ? "was done" : "done"));
    }

    [Fact]
    public void A_count_goes_on_where_it_was_saved_and_ends_at_its_goal()
    {
        var task = Begin(new TaskKillMonsterAmount(), [50], progress: 48);
        GameEventMgr.Instance.Send(BattleEvent.OnMonsterKill, 3);
        GameEventMgr.Instance.Send(BattleEvent.OnMonsterKill, 3);
        // Progress is not cut off at the goal: 48 + 3 gives 51. The second kill brings no more
        // news because the task is done.
        Assert.Equal(["48/50", "51/50", "done"], heard);
        heard.Clear();
        Begin(new TaskKillMonsterAmount(), [50], progress: 50, isFinish: true);
        GameEventMgr.Instance.Send(BattleEvent.OnMonsterKill, 1);
        Assert.Equal(["50/50", "was done"], heard);
        // The first task still listens, yet a finished task no longer counts.
        Assert.Equal(51, task.Progress);
    }

    [Theory]
    [InlineData(228, true)]
    [InlineData(227, false)]
    public void A_quick_victory_is_judged_at_the_end(int seconds, bool isDone)
    {
        var task = Begin(new TaskTimePass(), [seconds]);
        GameEventMgr.Instance.Send(BattleEvent.OnPassLevel);
        // The sample battle's time lies within 228 seconds but not within 227. Whatever is not
        // finished at the end is missed.
        Assert.Equal((isDone, !isDone), (task.IsFinish, task.IsMissed));
    }

    [Fact]
    public void Only_the_boss_that_is_meant_counts()
    {
        var task = Begin(new TaskKillMonsterInTime(), [60, 2]);
        // Both events carry the same 1, so the boss is told by BossProgress, which must match the
        // 2 in the target and be set before the event is sent.
        GameBattleManager.Instance.SceService.StatisticsService.BossProgress = 1;
        GameEventMgr.Instance.Send(BattleEvent.OnBossKill, 1);
        Assert.False(task.IsFinish);
        GameBattleManager.Instance.SceService.StatisticsService.BossProgress = 2;
        GameEventMgr.Instance.Send(BattleEvent.OnBossKill, 1);
        Assert.True(task.IsFinish);
    }

    private void Note(int place, string news)
    {
        // The sample battle's own tasks hear the same events, and their news would otherwise mix
        // with that of the tested task.
        if (place == Place)
            heard.Add(news);
    }

    private static TaskBase Begin(TaskBase task, int[] target, int progress = 0, bool isFinish = false)
    {
        task.Init(Place, new InnerTask { Target = target }, progress, isFinish);
        return task;
    }
}
