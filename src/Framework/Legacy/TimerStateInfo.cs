namespace CManager;

public sealed partial class TimerManager
{
    /// <summary>One timer. Whoever holds a reference ends it with <see cref="Stop"/>.</summary>
    public sealed class TimerStateInfo
    {
        public bool IsPause { get; set; }

        /// <summary>Set from the moment the timer is added to that when it is stopped.</summary>
        public bool IsActivity { get; internal set; }

        public int Index { get; internal set; } = -1;
        public string Flag { get; internal set; } = "";

        internal bool IsCycle { get; set; }
        internal long WaitTime { get; set; }
        internal long DueTime { get; set; }

        /// <summary>Somebody holds a reference, so that the record is his until he stops it.</summary>
        internal bool IsHeld { get; set; }

        /// <summary>Waits in a list; only a record that is in none may be used again.</summary>
        internal bool IsListed { get; set; }

        internal bool IsFixedUp { get; set; }
        internal Base? BaseObj { get; set; }
        internal Delegate? Action { get; set; }
        internal object? Param { get; set; }

        /// <summary>Ends the timer and empties the reference; nothing happens to one that has ended.</summary>
        public void Stop(ref TimerStateInfo? outInfo)
        {
            if (!IsActivity)
                return;
            outInfo = null;
            Clear();
            if (!IsListed)
                Instance.free.Push(this);
        }

        public void Clear()
        {
            (Action, BaseObj, Param) = (null, null, null);
            (IsActivity, IsPause, IsHeld) = (false, false, false);
            (WaitTime, DueTime, Index) = (0, 0, -1);
        }

        internal void Call()
        {
            if (!IsActivity || BaseObj is null)
                return;
            switch (Action)
            {
                case Action action:
                    action();
                    break;
                case Action<object?> action:
                    action(Param);
                    break;
                case Action<TimerStateInfo> action:
                    action(this);
                    break;
            }
        }
    }
}
