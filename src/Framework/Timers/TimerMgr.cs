using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Called when a timer has run down, with the arguments given when it was added.</summary>
public delegate void TimerHandler(object[] args);

/// <summary>
/// Countdowns in seconds of game time or real time, known by their numbers. A timer that was removed or stopped stays silent
/// from that moment on; one that fails costs only its own call.
/// </summary>
public sealed class TimerMgr : BehaviourSingleton<TimerMgr>
{
    private const float Shortest = 0.001f;

    /// <summary>Sums of frames miss round times by less than this.</summary>
    private const double Grain = 1e-6;

    /// <summary>After a long pause a looping timer does not make up for more intervals than these.</summary>
    private const int MostAtOnce = 100;

    private readonly Dictionary<int, Timer> byId = [];
    private readonly List<Timer> _timerList = [];
    private readonly List<Timer> _unscaledTimerList = [];
    private readonly List<Timer> walked = [];
    private readonly List<System.Threading.Timer> _ticker = [];
    private int _curTimerId;

    public int AddTimer(TimerHandler? callback, float time, bool isLoop = false, bool isUnscaled = false, params object[] args)
    {
        time = Math.Max(time, Shortest);
        var timer = new Timer
        {
            TimerId = ++_curTimerId, CurTime = time, Time = time, Handler = callback, IsLoop = isLoop, IsUnscaled = isUnscaled, Args = args,
        };
        byId.Add(timer.TimerId, timer);
        InsertTimer(timer);
        return timer.TimerId;
    }

    /// <summary>Holds a timer; it keeps its remaining time.</summary>
    public void Stop(int id)
    {
        if (byId.TryGetValue(id, out var timer))
            timer.IsRunning = false;
    }

    public void Resume(int id)
    {
        if (byId.TryGetValue(id, out var timer))
            timer.IsRunning = true;
    }

    public bool IsRunning(int id) => byId.TryGetValue(id, out var timer) && timer.IsRunning;

    public float GetLeftTime(int id) => byId.TryGetValue(id, out var timer) ? (float)timer.CurTime : 0;

    public void Restart(int id)
    {
        if (!byId.TryGetValue(id, out var timer))
            return;
        timer.CurTime = timer.Time;
        timer.IsRunning = true;
        timer.IsOver = false;
    }

    public void Reset(int id, TimerHandler? callback, float time, bool isLoop, bool isUnscaled)
    {
        if (byId.TryGetValue(id, out var timer))
            timer.Handler = callback;
        Reset(id, time, isLoop, isUnscaled);
    }

    public void Reset(int id, float time, bool isLoop, bool isUnscaled)
    {
        if (!byId.TryGetValue(id, out var timer))
            return;
        timer.CurTime = timer.Time = Math.Max(time, Shortest);
        timer.IsLoop = isLoop;
        timer.IsNeedRemove = false;
        timer.IsOver = false;
        if (timer.IsUnscaled == isUnscaled)
            return;
        ListOf(timer).Remove(timer);
        timer.IsUnscaled = isUnscaled;
        InsertTimer(timer);
    }

    public void RemoveTimer(int id)
    {
        if (byId.TryGetValue(id, out var timer))
            timer.IsNeedRemove = true;
    }

    public void RemoveAllTimer()
    {
        foreach (var timer in byId.Values)
            timer.IsNeedRemove = true;
        byId.Clear();
        _timerList.Clear();
        _unscaledTimerList.Clear();
    }

    /// <summary>Calls back every second on a worker thread, which must not touch the game's state.</summary>
    public System.Threading.Timer AddSystemTimer(TimerCallback callback)
    {
        var ticker = new System.Threading.Timer(callback, null, 1000, 1000);
        _ticker.Add(ticker);
        return ticker;
    }

    public override void Update()
    {
        var clocks = GameRun.Scene.Clocks;
        Pass(_timerList, clocks.Engine.Delta, isUnscaled: false);
        Pass(_unscaledTimerList, clocks.Real.Delta, isUnscaled: true);
    }

    public override void Destroy()
    {
        foreach (var ticker in _ticker)
            ticker.Dispose();
    }

    /// <summary>Walks a copy, so that handlers may add, move and remove timers.</summary>
    private void Pass(List<Timer> list, double seconds, bool isUnscaled)
    {
        if (list.Count == 0)
            return;
        walked.AddRange(list);
        var isBehind = false;
        foreach (var timer in walked)
        {
            if (!timer.Counts(isUnscaled))
                continue;
            timer.Count(seconds);
            if (timer.IsDue)
                isBehind |= Fire(timer);
        }
        while (isBehind)
        {
            isBehind = false;
            foreach (var timer in walked)
            {
                if (timer.IsLoop && timer.IsDue && timer.Counts(isUnscaled))
                    isBehind |= Fire(timer);
            }
        }
        walked.Clear();
        for (var i = list.Count - 1; i >= 0; i--)
        {
            if (!list[i].IsNeedRemove && !list[i].IsOver)
                continue;
            byId.Remove(list[i].TimerId);
            list.RemoveAt(i);
        }
    }

    /// <summary>Retires or re-arms the timer before its call; true when a looping one is due once more.</summary>
    private static bool Fire(Timer timer)
    {
        if (timer.IsLoop)
            timer.CurTime += timer.Time;
        else
            timer.IsOver = true;
        try
        {
            timer.Handler?.Invoke(timer.Args);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
        }
        return timer.IsLoop && timer.IsDue;
    }

    private void InsertTimer(Timer timer)
    {
        var list = ListOf(timer);
        var place = list.FindIndex(other => other.CurTime > timer.CurTime);
        list.Insert(place < 0 ? list.Count : place, timer);
    }

    private List<Timer> ListOf(Timer timer) => timer.IsUnscaled ? _unscaledTimerList : _timerList;

    private sealed class Timer
    {
        public int TimerId { get; init; }
        public double CurTime { get; set; }
        public double Time { get; set; }
        public TimerHandler? Handler { get; set; }
        public bool IsLoop { get; set; }
        public bool IsNeedRemove { get; set; }

        /// <summary>Has fired for the only time.</summary>
        public bool IsOver { get; set; }

        public bool IsRunning { get; set; } = true;
        public bool IsUnscaled { get; set; }
        public object[] Args { get; init; } = [];

        public bool IsDue => CurTime <= Grain;

        public void Count(double seconds)
        {
            CurTime -= seconds;
            if (IsLoop && CurTime < -MostAtOnce * Time)
                CurTime = CurTime % Time - (MostAtOnce - 1) * Time;
        }

        public bool Counts(bool isUnscaled) => IsRunning && !IsNeedRemove && !IsOver && IsUnscaled == isUnscaled;
    }
}
