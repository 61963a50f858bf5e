namespace Vexa.Game.Online;

/// <summary>Hands tasks to other threads, those with a delay once their time has come.</summary>
public sealed class ThreadDo : GameThread, GameUpdate
{
    private readonly Lock lockers = new();
    private readonly List<GameThreadTask> doTasks = [];

    public GameTask Task(Action action) => new GameThreadTask(this, () =>
    {
        action();
        return null;
    });

    public GameTask Task(Func<object?> function) => new GameThreadTask(this, function);

    /// <summary>Starts a task or lets it wait; to be called on the main thread.</summary>
    public GameTaskHandler AddTask(GameThreadTask task)
    {
        var manager = GameThreadManager.Instance;
        task.StartTime = GameRun.Scene.Clocks.Engine.Now;
        if (task.DelayTime <= 0)
        {
            ThreadExe(task, manager);
            return task;
        }
        lock (lockers)
            doTasks.Add(task);
        manager.AddUpdate(this);
        return task;
    }

    /// <summary>Starts what is due; the manager calls this while something waits.</summary>
    public void Update()
    {
        var manager = GameThreadManager.Instance;
        var now = GameRun.Scene.Clocks.Engine.Now;
        lock (lockers)
        {
            for (var i = doTasks.Count - 1; i >= 0; i--)
            {
                if (doTasks[i].StartTime + doTasks[i].DelayTime > now)
                    continue;
                ThreadExe(doTasks[i], manager);
                doTasks.RemoveAt(i);
            }
            if (doTasks.Count == 0)
                manager.RemoveUpdate(this);
        }
    }

    public void Cancel(GameThreadTask task)
    {
        lock (lockers)
            doTasks.Remove(task);
    }

    private static void ThreadExe(GameThreadTask task, GameThreadManager manager) =>
        ThreadPool.QueueUserWorkItem(static work => work.task.Run(work.manager), (task, manager), preferLocal: false);
}
