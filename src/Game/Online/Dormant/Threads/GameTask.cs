namespace Vexa.Game.Online;

/// <summary>Makes tasks that run beside the main thread.</summary>
public interface GameThread
{
    GameTask Task(Action action);
    GameTask Task(Func<object?> function);
}

/// <summary>Work beside the main thread while it is being set up. All answers come on the main thread.</summary>
public interface GameTask
{
    GameTask Delay(float seconds);
    GameTask OnComplete(Action action);
    GameTask OnComplete(Action<object?> action);
    GameTask OnError(Action<Exception> action);
    GameTaskHandler Start();
}

/// <summary>A started task.</summary>
public interface GameTaskHandler
{
    /// <summary>Only a task that still waits can be stopped.</summary>
    void Cancel();
}

/// <summary>Something that <see cref="GameThreadManager"/> calls after every frame.</summary>
public interface GameUpdate
{
    void Update();
}
