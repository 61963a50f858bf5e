/*
 * Carries a body from setup to callbacks: Start gives the task to ThreadDo, whose pool thread
 * calls Run, and Run queues the callbacks at GameThreadManager for the main thread.
 */
namespace Vexa.Game.Online;

/// <summary>One piece of work and what follows it on the main thread.</summary>
public sealed class GameThreadTask(ThreadDo doing, Func<object?> body) : GameTask, GameTaskHandler
{
    private Action? finish;
    private Action<object?>? CompleteResult;
    private Action<Exception>? retError;

    /// <summary>Seconds of game time.</summary>
    public float DelayTime { get; private set; }

    /// <summary>
    /// Set by ThreadDo.AddTask; started at 10 with a delay of 2.5, the task is due at 12.5.
    /// </summary>
    internal double StartTime { get; set; }

    public GameTask Delay(float seconds)
    {
        DelayTime = seconds;
        return this;
    }

    public GameTask OnComplete(Action action)
    {
        finish = action;
        return this;
    }

    public GameTask OnComplete(Action<object?> action)
    {
        CompleteResult = action;
        return this;
    }

    public GameTask OnError(Action<Exception> action)
    {
        retError = action;
        return this;
    }

    public GameTaskHandler Start() => doing.AddTask(this);

    public void Cancel() => doing.Cancel(this);

    internal void Run(GameThreadManager manager)
    {
        try
        {
            var result = body();
            // Queued before the callback with the result, so it runs first; null is ignored.
            manager.GameCoreThread(finish);
            if (CompleteResult is { } complete)
                manager.GameCoreThread(() => complete(result));
        }
        catch (Exception failure)
        {
            // A callback's own failure does not arrive here, as it runs later, outside this try.
            if (retError is { } tell)
                manager.GameCoreThread(() => tell(failure));
        }
    }
}
