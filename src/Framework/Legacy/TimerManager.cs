/*
 * Keeps timer records in two lists, one run by FixedUpdate and one by LateUpdate. A new record
 * waits in a list of its own until the next pass of either kind, which enlists it, tidies and
 * sorts its list, and runs what is due. Records are reused: one without a holder returns to the
 * free stack after its call, while one handed out by reference belongs to its holder until Stop.
 * InitManager must come first, as nothing is added or run before it.
 */
using Vexa.Engine;
using Vexa.Framework;

namespace CManager;

/// <summary>Timers in milliseconds of game time; some run with the frame, the others after it.</summary>
public sealed partial class TimerManager : Singleton<TimerManager>
{
    /// <summary>
    /// In seconds, and applied only to timers handed out by reference: 0.05 becomes 0, which means
    /// due at the next pass.
    /// </summary>
    private const float ShortestDelay = 0.06f;

    private static readonly Comparison<TimerStateInfo> LatestFirst = SortList;

    private readonly Stack<TimerStateInfo> free = new();
    /// <summary>
    /// Keeps callbacks that add timers from changing the list being walked; such a timer runs in a
    /// later pass at the earliest.
    /// </summary>
    private readonly List<TimerStateInfo> added = [];
    private readonly TimerList frameTimers = new();
    private readonly TimerList lateTimers = new();
    private bool isRunning;
    private int index;

    /// <summary>Whether timers can be added and run.</summary>
    public bool IsRunning => isRunning;

    /// <summary>
    /// Puts the earliest at the end, where removal is cheap and the walk can stop at the first
    /// timer not yet due.
    /// </summary>
    public static int SortList(TimerStateInfo a, TimerStateInfo b) => b.DueTime.CompareTo(a.DueTime);

    public override void InitManager() => isRunning = true;

    public override void RecoverManager()
    {
        isRunning = false;
        // Cleared records stay in their lists, and the first passes after a new start move them to
        // the free stack.
        foreach (var timer in frameTimers.Timers.Concat(lateTimers.Timers).Concat(added))
            timer.Clear();
    }

    /// <summary>Milliseconds of game time.</summary>
    public long GetTime() => (long)(GameRun.Scene.Clocks.Engine.Now * 1000);

    public void AddAction(Base owner, Action action, float time) => AddAction(owner, action, time, "", false);

    public void AddAction(Base owner, Action action, float time, string flag, bool isFixedUpdate) =>
        Add(owner, action, Math.Max(time, 0), false, flag, isFixedUpdate, null);

    public void AddAction(Base owner, Action<object?> action, float time, string flag, bool isFixedUpdate, object[] param) =>
        Add(owner, action, Math.Max(time, 0), false, flag, isFixedUpdate, param);

    public void AddAction(Base owner, Action<TimerStateInfo> action, float delayTime, ref TimerStateInfo? timer,
        bool isLoop = false, string flag = "", bool isFixedUpdate = false) =>
        AddHeld(owner, action, delayTime, ref timer, isLoop, flag, isFixedUpdate, null);

    public void AddAction(Base owner, Action action, float delayTime, ref TimerStateInfo? timer,
        bool isLoop = false, string flag = "", bool isFixedUpdate = false) =>
        AddHeld(owner, action, delayTime, ref timer, isLoop, flag, isFixedUpdate, null);

    public void AddAction(Base owner, Action<object?> action, float delayTime, ref TimerStateInfo? timer,
        bool isLoop, string flag, bool isFixedUpdate, object[] param) =>
        AddHeld(owner, action, delayTime, ref timer, isLoop, flag, isFixedUpdate, param);

    /// <summary>Runs what is due among the timers of the frame, or among the others.</summary>
    public void ToDoTimerAction(bool isFixed)
    {
        if (!isRunning)
            return;
        Enlist();
        var list = isFixed ? frameTimers : lateTimers;
        var now = GetTime();
        // Must precede the sort, because it moves the due times of paused timers.
        list.Tidy(now, free);
        var timers = list.Timers;
        timers.Sort(LatestFirst);
        for (var i = timers.Count - 1; isRunning && i >= 0 && timers[i].DueTime <= now; i--)
        {
            var timer = timers[i];
            // An earlier callback in this pass may have stopped or paused this one.
            if (timer.IsPause || !timer.IsActivity)
                continue;
            // Both branches come before the call, so that a callback can stop its own timer. The
            // next time counts from now, and missed rounds are not made up: a 100 ms timer due at
            // 1000 but run at 1030 is next due at 1130.
            if (timer.IsCycle)
                timer.DueTime = now + timer.WaitTime;
            else
                Retire(timers, i);
            Guard(timer);
            // A record stopped in its callback was already pushed by Stop, and one reused there is
            // listed again; pushing either would hand it out twice. A held one stays out, or the
            // old reference could stop somebody else's timer.
            if (!timer.IsListed && !timer.IsHeld && timer.IsActivity)
            {
                timer.Clear();
                free.Push(timer);
            }
        }
    }

    public void FixedUpdate() => ToDoTimerAction(true);

    public void LateUpdate() => ToDoTimerAction(false);

    private static void Retire(List<TimerStateInfo> timers, int place)
    {
        // Flag and list must change together, since Stop pushes a record to the free stack only
        // when it is unlisted.
        timers[place].IsListed = false;
        timers.RemoveAt(place);
    }

    private static void Guard(TimerStateInfo timer)
    {
        try
        {
            timer.Call();
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
        }
    }

    private void AddHeld(Base owner, Delegate action, float delayTime, ref TimerStateInfo? timer, bool isLoop, string flag,
        bool isFixedUpdate, object? param)
    {
        if (!isRunning)
        {
            timer = null;
            return;
        }
        if (timer is { } former)
        {
            EngineLog.Error("系统级日志:你复用了一个不为null的计时器，此计时器将自动终止，这将会影响你的业务逻辑，请使用此timer时先Stop(ref timer)它!");
            former.Stop(ref timer);
        }
        var delay = delayTime < ShortestDelay ? 0 : delayTime;
        // A loop below the shortest delay runs in every pass of its list, so it must carry a flag;
        // without one the caller gets null.
        if (isLoop && delay == 0 && flag.Length == 0)
        {
            timer = null;
            EngineLog.Error("系统级日志:每帧执行请考虑必要性，如果需要每帧执行，请提供flag信息，以便性能优化逆源，并联系技术负责人商量每帧执行的必要性");
            return;
        }
        timer = Add(owner, action, delay, isLoop, flag, isFixedUpdate, param);
        timer!.IsHeld = true;
    }

    private TimerStateInfo? Add(Base owner, Delegate action, float delay, bool isLoop, string flag, bool isFixedUpdate, object? param)
    {
        if (!isRunning)
            return null;
        // A reused record was emptied by Clear, which resets pause and hold but not flag, cycle or
        // list kind; those are set anew here.
        if (!free.TryPop(out var timer))
            timer = new TimerStateInfo();
        (timer.BaseObj, timer.Action, timer.Param) = (owner, action, param);
        (timer.IsCycle, timer.Flag, timer.IsFixedUp) = (isLoop, flag, isFixedUpdate);
        timer.WaitTime = (long)Math.Round(delay * 1000);
        // Counts from the moment of adding, not of enlisting: 1.5 seconds added at 2000 is due at
        // 3500.
        timer.DueTime = GetTime() + timer.WaitTime;
        timer.Index = ++index;
        timer.IsActivity = true;
        timer.IsListed = true;
        added.Add(timer);
        return timer;
    }

    private void Enlist()
    {
        foreach (var timer in added)
            (timer.IsFixedUp ? frameTimers : lateTimers).Timers.Add(timer);
        added.Clear();
    }

    private sealed class TimerList
    {
        /// <summary>
        /// Kept per list, because the two passes run at different times.
        /// </summary>
        private long lastTime;

        public List<TimerStateInfo> Timers { get; } = [];

        /// <summary>Frees what was stopped, and lets paused timers keep their remaining time.</summary>
        public void Tidy(long now, Stack<TimerStateInfo> free)
        {
            for (var i = Timers.Count - 1; i >= 0; i--)
            {
                var timer = Timers[i];
                if (timer.IsPause)
                    timer.DueTime += now - lastTime;
                if (timer.IsActivity)
                    continue;
                Retire(Timers, i);
                free.Push(timer);
            }
            lastTime = now;
        }
    }
}
