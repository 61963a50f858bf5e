namespace Vexa.Framework;

/// <summary>The listeners of all events of one kind of key.</summary>
internal sealed class EventTable<TKey> where TKey : notnull
{
    private readonly Dictionary<TKey, IEventInfo> holders = [];

    public int ListenerCount => holders.Values.Sum(static holder => holder.EventCount);

    public void Add<THolder, TAction>(TKey key, TAction? action)
        where THolder : EventInfoBase<TAction>, new()
        where TAction : Delegate
    {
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
        if (holder.EventCount <= 0)
            Remove(key);
    }

    public void Remove(TKey key)
    {
        if (holders.Remove(key, out var holder))
            holder.Free();
    }

    /// <summary>The listeners for exactly these arguments, as they stand now; none when the event takes others.</summary>
    public TAction? Find<TAction>(TKey key) where TAction : Delegate =>
        holders.TryGetValue(key, out var known) && known is EventInfoBase<TAction> holder ? holder.Actions : null;

    public void Clear()
    {
        foreach (var holder in holders.Values)
            holder.Free();
        holders.Clear();
    }
}
