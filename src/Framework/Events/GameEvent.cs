/*
 * Delivers events synchronously, with numbered events in one EventTable and named ones in the
 * other. Each overload only turns its argument count into a delegate type and passes on to its
 * table, which finds or makes the holder, checks the types and makes the calls. While an event has
 * listeners, adding or removing one with other types throws, but sending with other types just
 * logs an error. Numbered events take up to five arguments, named ones up to three.
 */
namespace Vexa.Framework;

/// <summary>
/// Calls the listeners of an event at once, in the order in which they were added. An event takes the argument types of its
/// first listener. Numbered and named events are two worlds.
/// </summary>
public sealed class GameEvent : IMemory
{
    private readonly EventTable<int> byId = new();
    private readonly EventTable<string> byName = new();

    /// <summary>How many listeners all events have together.</summary>
    public int ListenerCount => byId.ListenerCount + byName.ListenerCount;

    /// <summary>
    /// Both type arguments are written out because THolder appears in no parameter, so the compiler
    /// can't infer it. They must agree: the holder has to be one for that very delegate type.
    /// </summary>
    public void AddEventListener(int eventId, Action? action) => byId.Add<EventInfo, Action>(eventId, action);

    public void AddEventListener<T>(int eventId, Action<T>? action) => byId.Add<EventInfo<T>, Action<T>>(eventId, action);

    public void AddEventListener<T1, T2>(int eventId, Action<T1, T2>? action) => byId.Add<EventInfo<T1, T2>, Action<T1, T2>>(eventId, action);

    public void AddEventListener<T1, T2, T3>(int eventId, Action<T1, T2, T3>? action) => byId.Add<EventInfo<T1, T2, T3>, Action<T1, T2, T3>>(eventId, action);

    public void AddEventListener<T1, T2, T3, T4>(int eventId, Action<T1, T2, T3, T4>? action) => byId.Add<EventInfo<T1, T2, T3, T4>, Action<T1, T2, T3, T4>>(eventId, action);

    public void AddEventListener<T1, T2, T3, T4, T5>(int eventId, Action<T1, T2, T3, T4, T5>? action) => byId.Add<EventInfo<T1, T2, T3, T4, T5>, Action<T1, T2, T3, T4, T5>>(eventId, action);

    /// <summary>
    /// A delegate added twice is called twice, and one call here takes out only the later entry. A
    /// null action or an event without listeners is passed over.
    /// </summary>
    public void RemoveEventListener(int eventId, Action? action) => byId.Remove(eventId, action);

    public void RemoveEventListener<T>(int eventId, Action<T>? action) => byId.Remove(eventId, action);

    public void RemoveEventListener<T1, T2>(int eventId, Action<T1, T2>? action) => byId.Remove(eventId, action);

    public void RemoveEventListener<T1, T2, T3>(int eventId, Action<T1, T2, T3>? action) => byId.Remove(eventId, action);

    public void RemoveEventListener<T1, T2, T3, T4>(int eventId, Action<T1, T2, T3, T4>? action) => byId.Remove(eventId, action);

    public void RemoveEventListener<T1, T2, T3, T4, T5>(int eventId, Action<T1, T2, T3, T4, T5>? action) => byId.Remove(eventId, action);

    /// <summary>Drops every listener of the event.</summary>
    public void RemoveEventListener(int eventId) => byId.Remove(eventId);

    /// <summary>
    /// The table's Send needs a value to hand on, so 0 fills the place and the lambda ignores it.
    /// </summary>
    public void Send(int eventId) => byId.Send<Action, int>(eventId, 0, static (listener, _) => listener());

    /// <summary>
    /// T comes from the compile-time type of the argument and must match the listener's exactly.
    /// With an Action&lt;object&gt; added, Send(5, "a") makes T string and reaches nobody, while
    /// Send&lt;object&gt;(5, "a") is heard.
    /// </summary>
    public void Send<T>(int eventId, T info) => byId.Send<Action<T>, T>(eventId, info, static (listener, info) => listener(info));

    /// <summary>
    /// The table hands on a single value, so several arguments travel as a tuple that the lambda
    /// takes apart: Send(5, 1, "a") ends as listener(1, "a"). Being static, the lambda captures
    /// nothing, so the arguments have to come through the tuple.
    /// </summary>
    public void Send<T1, T2>(int eventId, T1 info, T2 info2) => byId.Send<Action<T1, T2>, (T1, T2)>(eventId, (info, info2), static (listener, told) => listener(told.Item1, told.Item2));

    public void Send<T1, T2, T3>(int eventId, T1 info, T2 info2, T3 info3) => byId.Send<Action<T1, T2, T3>, (T1, T2, T3)>(eventId, (info, info2, info3), static (listener, told) => listener(told.Item1, told.Item2, told.Item3));

    public void Send<T1, T2, T3, T4>(int eventId, T1 info, T2 info2, T3 info3, T4 info4) => byId.Send<Action<T1, T2, T3, T4>, (T1, T2, T3, T4)>(eventId, (info, info2, info3, info4), static (listener, told) => listener(told.Item1, told.Item2, told.Item3, told.Item4));

    public void Send<T1, T2, T3, T4, T5>(int eventId, T1 info, T2 info2, T3 info3, T4 info4, T5 info5) => byId.Send<Action<T1, T2, T3, T4, T5>, (T1, T2, T3, T4, T5)>(eventId, (info, info2, info3, info4, info5), static (listener, told) => listener(told.Item1, told.Item2, told.Item3, told.Item4, told.Item5));

    public void AddEventListener(string eventId, Action? action) => byName.Add<EventInfo, Action>(eventId, action);

    public void AddEventListener<T>(string eventId, Action<T>? action) => byName.Add<EventInfo<T>, Action<T>>(eventId, action);

    public void AddEventListener<T1, T2>(string eventId, Action<T1, T2>? action) => byName.Add<EventInfo<T1, T2>, Action<T1, T2>>(eventId, action);

    public void AddEventListener<T1, T2, T3>(string eventId, Action<T1, T2, T3>? action) => byName.Add<EventInfo<T1, T2, T3>, Action<T1, T2, T3>>(eventId, action);

    public void RemoveEventListener(string eventId, Action? action) => byName.Remove(eventId, action);

    public void RemoveEventListener<T>(string eventId, Action<T>? action) => byName.Remove(eventId, action);

    public void RemoveEventListener<T1, T2>(string eventId, Action<T1, T2>? action) => byName.Remove(eventId, action);

    public void RemoveEventListener<T1, T2, T3>(string eventId, Action<T1, T2, T3>? action) => byName.Remove(eventId, action);

    /// <summary>
    /// An exception in a listener is caught and logged in the table, so the sender doesn't see it
    /// and goes on once the last listener has returned.
    /// </summary>
    public void Send(string eventId) => byName.Send<Action, int>(eventId, 0, static (listener, _) => listener());

    public void Send<T>(string eventId, T info) => byName.Send<Action<T>, T>(eventId, info, static (listener, info) => listener(info));

    public void Send<T1, T2>(string eventId, T1 info, T2 info2) => byName.Send<Action<T1, T2>, (T1, T2)>(eventId, (info, info2), static (listener, told) => listener(told.Item1, told.Item2));

    public void Send<T1, T2, T3>(string eventId, T1 info, T2 info2, T3 info3) => byName.Send<Action<T1, T2, T3>, (T1, T2, T3)>(eventId, (info, info2, info3), static (listener, told) => listener(told.Item1, told.Item2, told.Item3));

    /// <summary>Drops all listeners of all events.</summary>
    public void Clear()
    {
        // The holders go back to the memory pool but the tables stay usable, so events can be
        // given new listeners afterwards, even with other argument types.
        byId.Clear();
        byName.Clear();
    }

    public void Destroy() => Clear();
}
