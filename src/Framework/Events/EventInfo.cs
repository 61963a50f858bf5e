namespace Vexa.Framework;

/// <summary>Keeps the listeners of one event.</summary>
public interface IEventInfo
{
    int EventCount { get; }

    /// <summary>Gives the holder back to the memory pool.</summary>
    void Free();
}

/// <summary>Listeners of one kind, in the order in which they were added.</summary>
public abstract class EventInfoBase<TAction> : IEventInfo, IMemory where TAction : Delegate
{
    public TAction? Actions { get; private set; }

    public int EventCount { get; set; }

    public void AddAction(TAction? action)
    {
        if (action is null)
            return;
        Actions = (TAction)Delegate.Combine(Actions, action);
        EventCount++;
    }

    /// <summary>Takes out the last listener equal to that one.</summary>
    public void RmvAction(TAction? action)
    {
        var left = (TAction?)Delegate.Remove(Actions, action);
        if (ReferenceEquals(left, Actions))
            return;
        Actions = left;
        EventCount--;
    }

    public void Free() => MemoryPool.Release(this);

    public void Clear()
    {
        Actions = null;
        EventCount = 0;
    }
}

/// <summary>Listeners without arguments.</summary>
public sealed class EventInfo : EventInfoBase<Action>;

/// <summary>Listeners with one argument.</summary>
public sealed class EventInfo<T> : EventInfoBase<Action<T>>;

/// <summary>Listeners with two arguments.</summary>
public sealed class EventInfo<T1, T2> : EventInfoBase<Action<T1, T2>>;

/// <summary>Listeners with three arguments.</summary>
public sealed class EventInfo<T1, T2, T3> : EventInfoBase<Action<T1, T2, T3>>;

/// <summary>Listeners with four arguments.</summary>
public sealed class EventInfo<T1, T2, T3, T4> : EventInfoBase<Action<T1, T2, T3, T4>>;

/// <summary>Listeners with five arguments.</summary>
public sealed class EventInfo<T1, T2, T3, T4, T5> : EventInfoBase<Action<T1, T2, T3, T4, T5>>;
