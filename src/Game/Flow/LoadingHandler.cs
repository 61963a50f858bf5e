using System.Collections;

namespace Vexa.Game.Flow;

/// <summary>Something that loads in steps.</summary>
public interface ILoadingTask
{
    /// <summary>Fresh routines, in the order in which they are to run. They do nothing before they are first advanced.</summary>
    IEnumerator[] CollectTask();
}

/// <summary>Hears how far a loading has come.</summary>
public interface ILoadingListener
{
    void OnTaskStart();

    /// <summary>From 0 to 1.</summary>
    void OnTaskLoading(float progress);

    void OnTaskFinish();
}

/// <summary>Runs the steps of one or more tasks one after another and tells listeners of a smooth progress.</summary>
public sealed class LoadingHandler
{
    /// <summary>How much of the bar may fill in a second; nobody should wait for the bar alone.</summary>
    private const float Pace = 4;

    private readonly List<ILoadingTask> allTask = [];
    private readonly List<ILoadingListener> loadingListener = [];
    private int totalCount;

    /// <summary>Hears why a step could not be finished; the loading has stopped then.</summary>
    public Action<Exception>? Failed { get; init; }

    public void CollectTask(ILoadingTask task)
    {
        if (allTask.Contains(task))
            return;
        totalCount += task.CollectTask().Length;
        allTask.Add(task);
    }

    public void AddListener(ILoadingListener listener)
    {
        if (!loadingListener.Contains(listener))
            loadingListener.Add(listener);
    }

    public void Start() => FrameUtility.StartCoroutine(StartExecute());

    public IEnumerator StartExecute()
    {
        if (totalCount == 0)
            throw new InvalidOperationException("There is nothing to load.");
        Tell(static listener => listener.OnTaskStart());
        var step = new LoadingStep(totalCount);
        FrameUtility.StartCoroutine(CalculatePorgress(step));
        foreach (var routine in allTask.SelectMany(static task => task.CollectTask()))
        {
            while (Advance(routine, step))
                yield return routine.Current;
            step.finish++;
        }
        yield return null;
    }

    private bool Advance(IEnumerator routine, LoadingStep step)
    {
        try
        {
            return routine.MoveNext();
        }
        catch (Exception error)
        {
            step.hasFailed = true;
            Failed?.Invoke(error);
            throw;
        }
    }

    private IEnumerator CalculatePorgress(LoadingStep step)
    {
        var progress = 0f;
        while (progress < 1)
        {
            if (step.hasFailed)
                yield break;
            var room = step.Porgress - progress;
            progress += Math.Min(room, Pace * GameRun.Scene.Clocks.Engine.Step);
            var reached = progress;
            Tell(listener => listener.OnTaskLoading(reached));
            yield return null;
        }
        Tell(static listener => listener.OnTaskLoading(1));
        yield return null;
        Tell(static listener => listener.OnTaskFinish());
    }

    private void Tell(Action<ILoadingListener> notice)
    {
        foreach (var listener in loadingListener)
            notice(listener);
    }

    private sealed class LoadingStep(int total)
    {
        public int finish;
        public bool hasFailed;

        public float Porgress => (float)finish / total;
    }
}
