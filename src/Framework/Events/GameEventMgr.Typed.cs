/*
 * Lets callers use the event bus through EventId values that carry the payload types, so the
 * compiler holds a listener's parameters and a sender's arguments to what the event declares.
 * Adding, removing and sending unwrap id.Id and pass the call to the GameEvent behind the Events
 * property, the same one that the overloads with plain numbers and strings use. Listen joins an
 * adding and its removal into one step by giving back an action that undoes the registration.
 */
namespace Vexa.Framework;

public sealed partial class GameEventMgr
{
    public void AddEventListener(EventId id, Action? action) => Events.AddEventListener(id.Id, action);

    public void AddEventListener<T>(EventId<T> id, Action<T>? action) => Events.AddEventListener(id.Id, action);

    public void AddEventListener<T1, T2>(EventId<T1, T2> id, Action<T1, T2>? action) => Events.AddEventListener(id.Id, action);

    public void AddEventListener<T1, T2, T3>(EventId<T1, T2, T3> id, Action<T1, T2, T3>? action) => Events.AddEventListener(id.Id, action);

    public void AddEventListener<T1, T2, T3, T4>(EventId<T1, T2, T3, T4> id, Action<T1, T2, T3, T4>? action) => Events.AddEventListener(id.Id, action);

    public void AddEventListener<T1, T2, T3, T4, T5>(EventId<T1, T2, T3, T4, T5> id, Action<T1, T2, T3, T4, T5>? action) => Events.AddEventListener(id.Id, action);

    public void RemoveEventListener(EventId id, Action? action) => Events.RemoveEventListener(id.Id, action);

    public void RemoveEventListener<T>(EventId<T> id, Action<T>? action) => Events.RemoveEventListener(id.Id, action);

    public void RemoveEventListener<T1, T2>(EventId<T1, T2> id, Action<T1, T2>? action) => Events.RemoveEventListener(id.Id, action);

    public void RemoveEventListener<T1, T2, T3>(EventId<T1, T2, T3> id, Action<T1, T2, T3>? action) => Events.RemoveEventListener(id.Id, action);

    public void RemoveEventListener<T1, T2, T3, T4>(EventId<T1, T2, T3, T4> id, Action<T1, T2, T3, T4>? action) => Events.RemoveEventListener(id.Id, action);

    public void RemoveEventListener<T1, T2, T3, T4, T5>(EventId<T1, T2, T3, T4, T5> id, Action<T1, T2, T3, T4, T5>? action) => Events.RemoveEventListener(id.Id, action);

    /// <summary>Hears an event until the answer is called.</summary>
    public Action Listen(EventId id, Action action)
    {
        AddEventListener(id, action);
        // The closure keeps both the id and the very delegate that was added, so a lambda can be
        // removed without the caller storing it. Events is looked up when the answer is called,
        // not now: after a Release, the removal goes to a newly acquired GameEvent.
        return () => RemoveEventListener(id, action);
    }

    public Action Listen<T>(EventId<T> id, Action<T> action)
    {
        AddEventListener(id, action);
        return () => RemoveEventListener(id, action);
    }

    public Action Listen<T1, T2>(EventId<T1, T2> id, Action<T1, T2> action)
    {
        AddEventListener(id, action);
        return () => RemoveEventListener(id, action);
    }

    public Action Listen<T1, T2, T3>(EventId<T1, T2, T3> id, Action<T1, T2, T3> action)
    {
        AddEventListener(id, action);
        return () => RemoveEventListener(id, action);
    }

    public Action Listen<T1, T2, T3, T4>(EventId<T1, T2, T3, T4> id, Action<T1, T2, T3, T4> action)
    {
        AddEventListener(id, action);
        return () => RemoveEventListener(id, action);
    }

    public Action Listen<T1, T2, T3, T4, T5>(EventId<T1, T2, T3, T4, T5> id, Action<T1, T2, T3, T4, T5> action)
    {
        AddEventListener(id, action);
        return () => RemoveEventListener(id, action);
    }

    public void Send(EventId id) => Events.Send(id.Id);

    /// <summary>
    /// The id takes part in fixing T, so the argument is converted to the event's type before it is
    /// sent. With an EventId&lt;long&gt;, Send(id, 5) sends a long, where the overload with a plain
    /// number would infer int from the 5.
    /// </summary>
    public void Send<T>(EventId<T> id, T info) => Events.Send(id.Id, info);

    public void Send<T1, T2>(EventId<T1, T2> id, T1 info, T2 info2) => Events.Send(id.Id, info, info2);

    public void Send<T1, T2, T3>(EventId<T1, T2, T3> id, T1 info, T2 info2, T3 info3) => Events.Send(id.Id, info, info2, info3);

    public void Send<T1, T2, T3, T4>(EventId<T1, T2, T3, T4> id, T1 info, T2 info2, T3 info3, T4 info4) => Events.Send(id.Id, info, info2, info3, info4);

    public void Send<T1, T2, T3, T4, T5>(EventId<T1, T2, T3, T4, T5> id, T1 info, T2 info2, T3 info3, T4 info4, T5 info5) => Events.Send(id.Id, info, info2, info3, info4, info5);
}
