using System.Collections;

namespace Vexa.Game.Online;

/// <summary>The main thread's end of work beside it: what other threads hand back runs here, after the frame.</summary>
public sealed class GameThreadManager : SceneSingleton<GameThreadManager>
{
    private readonly Lock locker = new();
    private readonly Queue<Action> mainQueue = [];
    private readonly List<GameUpdate> updatel = [];
    private readonly int threadId = Environment.CurrentManagedThreadId;
    private GameTask? subTask;

    public bool IsMain => Environment.CurrentManagedThreadId == threadId;

    /// <summary>Starts a routine: at once on the main thread, from another one after the frame.</summary>
    public void GameCoreThread(IEnumerator? routine)
    {
        if (routine is null)
            return;
        if (IsMain)
        {
            Start(routine);
            return;
        }
        lock (locker)
            mainQueue.Enqueue(() => Start(routine));
    }

    /// <summary>Runs an action: at once on the main thread, from another one after the frame.</summary>
    public void GameCoreThread(Action? action)
    {
        if (action is null)
            return;
        if (IsMain)
            action();
        else
            GameCoreThread(ActionFun(action));
    }

    public IEnumerator ActionFun(Action action)
    {
        action();
        yield return null;
    }

    /// <summary>Runs an action after some game time.</summary>
    public void DelayFun(float seconds, Action? action) => GameCoreThread(DealyFunWarp(seconds, action));

    /// <summary>Runs one action beside the main thread, the first that is given in a run.</summary>
    public void SubThread(Action? action)
    {
        if (action is null || subTask is not null)
            return;
        subTask = new ThreadDo().Task(action);
        subTask.Start();
    }

    public void AddUpdate(GameUpdate update)
    {
        if (!updatel.Contains(update))
            updatel.Add(update);
    }

    public void RemoveUpdate(GameUpdate update) => updatel.Remove(update);

    protected override void OnLate()
    {
        foreach (var update in updatel.ToArray())
            ((Action)update.Update).Raise();
        while (Next() is { } action)
            action.Raise();
    }

    private static IEnumerator DealyFunWarp(float seconds, Action? action)
    {
        yield return Wait.Seconds(seconds);
        action?.Invoke();
    }

    private Action? Next()
    {
        lock (locker)
            return mainQueue.TryDequeue(out var action) ? action : null;
    }
}
