using Vexa.Engine;

namespace CManager;

/// <summary>What runs on the main thread once a job is done.</summary>
public delegate void ThreadLoadDel(object[]? param);

/// <summary>Ten lanes of work beside the main thread: each runs one job at a time, the newest first.</summary>
public sealed class ThreadLoadManager : Singleton<ThreadLoadManager>
{
    private const int LaneCount = 10;

    private readonly Lane[] lanes = [.. Enumerable.Range(0, LaneCount).Select(static _ => new Lane())];
    private TimerManager.TimerStateInfo? threadLoadIndex;

    public override void InitManager()
    {
        base.InitManager();
        threadLoadIndex?.Stop(ref threadLoadIndex);
        TimerManager.Instance.AddAction(this, ThreadLoadTimerCallBack, 0, ref threadLoadIndex, isLoop: true, "ThreadLoadTimerCallBack");
    }

    /// <summary>Queues a job; it starts after this frame when its lane is free.</summary>
    public ThreadInfo StartThread(int index, object? threadParam, Action<object?>? threadCallBack,
        ThreadLoadDel? finishCallBack = null, object[]? param = null)
    {
        var job = new ThreadInfo(threadParam, threadCallBack, finishCallBack, param);
        lanes[Math.Clamp(index, 0, LaneCount - 1)].Waiting.Push(job);
        return job;
    }

    /// <summary>Completes what is done and starts what waits.</summary>
    public void ThreadLoadTimerCallBack()
    {
        foreach (var lane in lanes)
        {
            if (lane.Running is { IsFinish: true } done)
            {
                lane.Running = null;
                Complete(done);
            }
            if (lane.Running is null && lane.Waiting.TryPop(out var next))
            {
                lane.Running = next;
                new Thread(next.Run) { IsBackground = true }.Start();
            }
        }
    }

    private static void Complete(ThreadInfo job)
    {
        try
        {
            job.FinishCallBack?.Invoke(job.Param);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
        }
    }

    private sealed class Lane
    {
        public Stack<ThreadInfo> Waiting { get; } = new();
        public ThreadInfo? Running { get; set; }
    }

    /// <summary>A job and what follows it.</summary>
    public sealed class ThreadInfo(object? threadParam, Action<object?>? threadCallBack, ThreadLoadDel? finishCallBack, object[]? param)
    {
        private volatile bool isFinish;

        public bool IsFinish => isFinish;

        internal ThreadLoadDel? FinishCallBack => finishCallBack;
        internal object[]? Param => param;

        internal void Run()
        {
            try
            {
                threadCallBack?.Invoke(threadParam);
            }
            catch (Exception error)
            {
                EngineLog.Log(error.ToString());
            }
            isFinish = true;
        }
    }
}
