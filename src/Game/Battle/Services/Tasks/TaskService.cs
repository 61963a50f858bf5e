using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

/// <summary>Sets the tasks of a chapter, each worth a star, and remembers how far they are.</summary>
public sealed class TaskService : ServiceBase
{
    private readonly ClassFactory<InnerTaskType, TaskBase> taskFactory = new ClassFactory<InnerTaskType, TaskBase>().RegisterMarked<TaskAttribute>();
    private readonly List<TaskBase> taskList = [];
    private UserData userData = new([], []);

    /// <summary>In the chapter's order.</summary>
    public IReadOnlyList<TaskBase> TaskList => taskList;

    private static Tables Rows => TableManager.Instance.Config;

    public override void OnLoad(string text) => userData = Utility.Json.ToObject<UserData>(text) ?? userData;

    public override string OnSave() => Utility.Json.ToJson(new UserData(
        [.. taskList.Select(static task => task.Progress)], [.. taskList.Select(static task => task.IsFinish)]));

    public override void OnStart()
    {
        var run = GameBattleManager.Instance.SceService.OutSideAttributeInfo.EchoInfo;
        if (run.Type == WarType.Level && run.Tag.HasFlag(BattleType.Task))
            Set(Rows.TbChapterMain[run.Index].Task, GameDataManager.Instance.PlayerModule.GetChapterTaskData(run.Index).Status);
        else if (run.Type == WarType.AreaChapter)
            Set(Rows.TbAreaChapter[run.Index].Task, []);
    }

    public override void OnDestroy()
    {
        foreach (var task in taskList)
            task.Exit();
        taskList.Clear();
    }

    /// <param name="done">What the player has done in earlier battles stays done.</param>
    private void Set(int[] ids, IReadOnlyList<bool> done)
    {
        for (var i = 0; i < ids.Length; i++)
        {
            var row = Rows.TbInnerTask[ids[i]];
            var task = taskFactory.Create(row.Type)!;
            taskList.Add(task);
            task.Init(i, row, userData.progress.ElementAtOrDefault(i), userData.isFinish.ElementAtOrDefault(i) || done.ElementAtOrDefault(i));
        }
    }

    /// <summary>What is saved of the tasks, in their order.</summary>
    private sealed record UserData(int[] progress, bool[] isFinish);
}
