/*
 * Maps each key to a pooled holder of one delegate type, made by the first Add and given back when
 * its last listener goes. Add and Remove throw when the delegate type differs from the holder's,
 * whereas Send logs that and calls nobody.
 */
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>The listeners of all events of one kind of key.</summary>
internal sealed class EventTable<TKey> where TKey : notnull
{
    private readonly Dictionary<TKey, IEventInfo> holders = [];
    /// <summary>
    /// Keys whose mismatch was already logged. Clear leaves them, so a key is reported once in the
    /// life of the table.
    /// </summary>
    private readonly HashSet<TKey> misfits = [];

    public int ListenerCount => holders.Values.Sum(static holder => holder.EventCount);

    public void Add<THolder, TAction>(TKey key, TAction? action)
        where THolder : EventInfoBase<TAction>, new()
        where TAction : Delegate
    {
        // The first Add fixes the type: after an Action<int>, an Action<string> for the same key
        // throws below.
        if (!holders.TryGetValue(key, out var known))
            holders.Add(key, known = MemoryPool.Acquire<THolder>());
        if (known is not THolder holder)
            throw new FrameworkException("The Same GameEventId AddEventListener Need Same Args");
        holder.AddAction(action);
    }

    public void Remove<TAction>(TKey key, TAction? action) where TAction : Delegate
    {
        if (action is null || !holders.TryGetValue(key, out var known))
            return;
        if (known is not EventInfoBase<TAction> holder)
            throw new FrameworkException("The Same GameEventId RemoveEventListener Need Same Args");
        holder.RmvAction(action);
        // Once the last listener is gone the key is free again and may be added with other
        // argument types.
        if (holder.EventCount <= 0)
            Remove(key);
    }

    public void Remove(TKey key)
    {
        // The holder leaves the map before it goes to the pool, so no key still points to it when
        // it is handed out again.
        if (holders.Remove(key, out var holder))
            holder.Free();
    }

    /// <summary>Calls the listeners as they stand now. One that fails is logged, and costs the others nothing.</summary>
    public void Send<TAction, TInfo>(TKey key, TInfo info, Action<TAction, TInfo> call) where TAction : Delegate
    {
        // Delegates are immutable, so a listener that adds or removes others during the loop
        // affects only later sends. A null from Find gives an empty loop.
        foreach (var listener in Delegate.EnumerateInvocationList(Find<TAction>(key)))
        {
            try
            {
                call(listener, info);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
        }
    }

    /// <summary>The listeners of an event. When they take other arguments nobody hears it, which is told once.</summary>
    private TAction? Find<TAction>(TKey key) where TAction : Delegate
    {
        if (!holders.TryGetValue(key, out var known))
            return null;
        if (known is EventInfoBase<TAction> holder)
            return holder.Actions;
        if (misfits.Add(key))
            Log.Error($"Event {NameOf(key)} is sent with {typeof(TAction).Name}, but its listeners take {known.GetType().Name}: nobody hears it.");
        return null;
    }

    public void Clear()
    {
        foreach (var holder in holders.Values)
            holder.Free();
        holders.Clear();
    }

    private static string NameOf(TKey key) => key is int id ? StringId.HashToString(id) : key.ToString()!;
}
