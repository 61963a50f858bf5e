/*
 * Offers one shared event bus and passes its calls on to a single GameEvent, which holds the
 * listeners. That object is acquired from MemoryPool at the first call that goes through Events,
 * and Release gives it back, after which the next such call acquires another. ListenerCount and
 * Release look at the field directly and so never acquire one. Events are keyed by number, with up
 * to five payload values, or by string, with up to three.
 */
namespace Vexa.Framework;

/// <summary>The game's event bus; see <see cref="GameEvent"/> for its rules.</summary>
public sealed partial class GameEventMgr : VexaSingleton<GameEventMgr>
{
    /// <summary>
    /// Null before the first use and again after Release. Go through Events to use the bus, and
    /// read the field itself where an idle bus should stay idle.
    /// </summary>
    private GameEvent? gameEvent;

    /// <summary>How many listeners all events have together: what is left over when a part of the game ends.</summary>
    public int ListenerCount => gameEvent?.ListenerCount ?? 0;

    /// <summary>
    /// Acquires when the field is null and otherwise returns what is there, so sending or removing
    /// on an idle bus also takes an object from the pool.
    /// </summary>
    private GameEvent Events => gameEvent ??= MemoryPool.Acquire<GameEvent>();

    public void AddEventListener(int eventId, Action? action) => Events.AddEventListener(eventId, action);

    public void AddEventListener<T>(int eventId, Action<T>? action) => Events.AddEventListener(eventId, action);

    public void AddEventListener<T1, T2>(int eventId, Action<T1, T2>? action) => Events.AddEventListener(eventId, action);

    public void AddEventListener<T1, T2, T3>(int eventId, Action<T1, T2, T3>? action) => Events.AddEventListener(eventId, action);

    public void AddEventListener<T1, T2, T3, T4>(int eventId, Action<T1, T2, T3, T4>? action) => Events.AddEventListener(eventId, action);

    public void AddEventListener<T1, T2, T3, T4, T5>(int eventId, Action<T1, T2, T3, T4, T5>? action) => Events.AddEventListener(eventId, action);

    public void RemoveEventListener(int eventId, Action? action) => Events.RemoveEventListener(eventId, action);

    public void RemoveEventListener<T>(int eventId, Action<T>? action) => Events.RemoveEventListener(eventId, action);

    public void RemoveEventListener<T1, T2>(int eventId, Action<T1, T2>? action) => Events.RemoveEventListener(eventId, action);

    public void RemoveEventListener<T1, T2, T3>(int eventId, Action<T1, T2, T3>? action) => Events.RemoveEventListener(eventId, action);

    public void RemoveEventListener<T1, T2, T3, T4>(int eventId, Action<T1, T2, T3, T4>? action) => Events.RemoveEventListener(eventId, action);

    public void RemoveEventListener<T1, T2, T3, T4, T5>(int eventId, Action<T1, T2, T3, T4, T5>? action) => Events.RemoveEventListener(eventId, action);

    /// <summary>Drops every listener of the event.</summary>
    public void RemoveEventListener(int eventId) => Events.RemoveEventListener(eventId);

    public void Send(int eventId) => Events.Send(eventId);

    /// <summary>
    /// Nothing here checks T against the event: it is inferred from the argument alone. Send(id, 5)
    /// is Send&lt;int&gt;, so for listeners of Action&lt;long&gt; the sender has to write
    /// Send&lt;long&gt;(id, 5).
    /// </summary>
    public void Send<T>(int eventId, T info) => Events.Send(eventId, info);

    public void Send<T1, T2>(int eventId, T1 info, T2 info2) => Events.Send(eventId, info, info2);

    public void Send<T1, T2, T3>(int eventId, T1 info, T2 info2, T3 info3) => Events.Send(eventId, info, info2, info3);

    public void Send<T1, T2, T3, T4>(int eventId, T1 info, T2 info2, T3 info3, T4 info4) => Events.Send(eventId, info, info2, info3, info4);

    public void Send<T1, T2, T3, T4, T5>(int eventId, T1 info, T2 info2, T3 info3, T4 info4, T5 info5) => Events.Send(eventId, info, info2, info3, info4, info5);

    public void AddEventListener(string eventId, Action? action) => Events.AddEventListener(eventId, action);

    public void AddEventListener<T>(string eventId, Action<T>? action) => Events.AddEventListener(eventId, action);

    public void AddEventListener<T1, T2>(string eventId, Action<T1, T2>? action) => Events.AddEventListener(eventId, action);

    public void AddEventListener<T1, T2, T3>(string eventId, Action<T1, T2, T3>? action) => Events.AddEventListener(eventId, action);

    public void RemoveEventListener(string eventId, Action? action) => Events.RemoveEventListener(eventId, action);

    public void RemoveEventListener<T>(string eventId, Action<T>? action) => Events.RemoveEventListener(eventId, action);

    public void RemoveEventListener<T1, T2>(string eventId, Action<T1, T2>? action) => Events.RemoveEventListener(eventId, action);

    public void RemoveEventListener<T1, T2, T3>(string eventId, Action<T1, T2, T3>? action) => Events.RemoveEventListener(eventId, action);

    public void Send(string eventId) => Events.Send(eventId);

    public void Send<T>(string eventId, T info) => Events.Send(eventId, info);

    public void Send<T1, T2>(string eventId, T1 info, T2 info2) => Events.Send(eventId, info, info2);

    public void Send<T1, T2, T3>(string eventId, T1 info, T2 info2, T3 info3) => Events.Send(eventId, info, info2, info3);

    /// <summary>
    /// Keeps the GameEvent for further use, whereas Release also hands the object back to the pool.
    /// </summary>
    public void Clear() => Events.Clear();

    /// <summary>Drops all listeners; the next use starts afresh.</summary>
    public override void Release()
    {
        // Makes a second Release, or one before any use, do nothing; going through Events here
        // would acquire an object just to return it.
        if (gameEvent is null)
            return;
        MemoryPool.Release(gameEvent);
        // The pool may hand the returned object to someone else, so the reference has to go; the
        // next use of Events then acquires its own.
        gameEvent = null;
    }
}
