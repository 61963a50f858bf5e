namespace Vexa.Engine;

/// <summary>A question under way whose answer comes in a later step; a routine can wait for it.</summary>
public abstract class Answer : IWait
{
    private protected Answer(SceneObject? owner) => Owner = owner;

    /// <summary>Answered or cancelled.</summary>
    public bool IsOver { get; private protected set; }

    internal SceneObject? Owner { get; }

    /// <summary>Whoever asked does not want to know any more: nobody is called.</summary>
    public void Cancel() => IsOver = true;

    internal abstract bool IsReady { get; }
    internal abstract void WaitForWorker();
    internal abstract void Deliver();
}

/// <summary>A question whose answer is a <typeparamref name="T"/>, or nothing when it failed.</summary>
public sealed class Answer<T> : Answer
{
    private readonly Task<T?> work;
    private readonly Action<T?>? then;

    internal Answer(Task<T?> work, Action<T?>? then, SceneObject? owner) : base(owner)
    {
        this.work = work;
        this.then = then;
    }

    /// <summary>The answer, once there is one.</summary>
    public T? Value { get; private set; }

    internal override bool IsReady => work.IsCompleted;

    internal override void WaitForWorker() => ((IAsyncResult)work).AsyncWaitHandle.WaitOne();

    internal override void Deliver()
    {
        if (IsOver || Owner is { Gone: true })
        {
            IsOver = true;
            return;
        }
        if (work.IsCompletedSuccessfully)
            Value = work.Result;
        else if (work.Exception?.InnerException is { } error)
            EngineLog.Exception(error);
        IsOver = true;
        then?.Invoke(Value);
    }
}

/// <summary>Brings what workers found out to the main thread: in a later step, once, in the order of the questions.</summary>
public sealed class Answers : IDisposable
{
    private readonly Lock gate = new();
    private readonly List<Answer> pending = [];
    private readonly List<Answer> ready = [];
    private readonly Queue<Action> posted = new();
    private int due;
    private int duePosts;

    /// <summary>Waits for all workers before each delivery, so that runs repeat exactly; for runs stepped by hand.</summary>
    public bool WaitsForWorkers { get; set; }

    /// <summary>Lets a worker find the answer. A lost owner is not called.</summary>
    public Answer<T> Ask<T>(Func<T?> work, Action<T?>? then = null, SceneObject? owner = null) =>
        Await(Task.Run(work), then, owner);

    /// <summary>The same for something that is under way already.</summary>
    public Answer<T> Await<T>(Task<T?> work, Action<T?>? then = null, SceneObject? owner = null)
    {
        var answer = new Answer<T>(work, then, owner);
        lock (gate)
            pending.Add(answer);
        return answer;
    }

    /// <summary>Runs an action on the main thread in the next step; can be called from any thread.</summary>
    public void Post(Action action)
    {
        lock (gate)
            posted.Enqueue(action);
    }

    /// <summary>Drops all questions under way: nobody will be called.</summary>
    public void CancelAll()
    {
        lock (gate)
            pending.ForEach(static answer => answer.Cancel());
    }

    public void Dispose() => CancelAll();

    /// <summary>What is asked from now on has its answer in a later step, however quick the worker is.</summary>
    internal void BeginStep()
    {
        lock (gate)
            (due, duePosts) = (pending.Count, posted.Count);
    }

    internal void Deliver()
    {
        lock (gate)
        {
            for (var i = 0; i < due; i++)
            {
                if (WaitsForWorkers || pending[i].IsReady || pending[i].IsOver)
                    ready.Add(pending[i]);
            }
        }
        foreach (var answer in ready)
        {
            if (!answer.IsOver)
                answer.WaitForWorker();
            lock (gate)
                pending.Remove(answer);
            Action deliver = answer.Deliver;
            deliver.Raise();
        }
        ready.Clear();
        for (; duePosts > 0; duePosts--)
        {
            Action action;
            lock (gate)
                action = posted.Dequeue();
            action.Raise();
        }
    }
}
