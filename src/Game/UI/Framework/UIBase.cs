using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>The tie between a class of the interface and the node that it works on.</summary>
public abstract class UIBase : CManager.Base
{
    private readonly List<Action> m_eventTable = [];
    private readonly List<int> timers = [];
    private Node? m_go;
    private string m_name = "";

    /// <summary>The class name.</summary>
    public string name => m_name.Length > 0 ? m_name : m_name = GetType().Name;

    public bool IsCreated => !IsDestroyed;

    /// <summary>True before a node is bound, and again from the destruction on.</summary>
    public bool IsDestroyed { get; private protected set; } = true;

    /// <summary>The node that this object works on, from its creation to its destruction.</summary>
    public Node Node => m_go is Node known ? known : throw new InvalidOperationException($"{name} has no node: it is not created yet, or destroyed.");

    /// <summary>The same node as a rectangle.</summary>
    public Panel transform => (Panel)Node;

    protected static GameEventMgr EventMgr => GameEventMgr.Instance;

    private protected bool HasNode => m_go.Exists();

    /// <summary>Hears an event until this object is destroyed.</summary>
    public void AddUIEvent(EventId eventId, Action callback) => m_eventTable.Add(EventMgr.Listen(eventId, callback));

    public void AddUIEvent<T>(EventId<T> eventId, Action<T> callback) => m_eventTable.Add(EventMgr.Listen(eventId, callback));

    public void AddUIEvent<T1, T2>(EventId<T1, T2> eventId, Action<T1, T2> callback) => m_eventTable.Add(EventMgr.Listen(eventId, callback));

    public void AddUIEvent<T1, T2, T3>(EventId<T1, T2, T3> eventId, Action<T1, T2, T3> callback) => m_eventTable.Add(EventMgr.Listen(eventId, callback));

    public void AddUIEvent<T1, T2, T3, T4>(EventId<T1, T2, T3, T4> eventId, Action<T1, T2, T3, T4> callback) => m_eventTable.Add(EventMgr.Listen(eventId, callback));

    public void AddUIEvent<T1, T2, T3, T4, T5>(EventId<T1, T2, T3, T4, T5> eventId, Action<T1, T2, T3, T4, T5> callback) => m_eventTable.Add(EventMgr.Listen(eventId, callback));

    public void AddUIEvent(Signal signal, Action callback)
    {
        signal.Add(callback);
        m_eventTable.Add(() => signal.Remove(callback));
    }

    /// <summary>Hears none of the events any more that <see cref="AddUIEvent(EventId, Action)"/> added.</summary>
    public void ClearAllRegisterEvent()
    {
        foreach (var remove in m_eventTable)
            remove();
        m_eventTable.Clear();
    }

    /// <summary>
    /// Calls back after a time, or again and again, until this object is destroyed. The answer is the timer's number for
    /// <see cref="TimerMgr"/>, 0 from an object that is gone.
    /// </summary>
    public int AddUITimer(float seconds, Action callback, bool isLoop = false, bool isUnscaled = false)
    {
        if (IsDestroyed)
            return 0;
        timers.RemoveAll(static known => TimerMgr.Instance.GetLeftTime(known) <= 0);
        var timer = TimerMgr.Instance.AddTimer(_ => callback(), seconds, isLoop, isUnscaled);
        timers.Add(timer);
        return timer;
    }

    private protected void ClearTimers()
    {
        foreach (var timer in timers)
            TimerMgr.Instance.RemoveTimer(timer);
        timers.Clear();
    }

    private protected void BindNode(Node? node) => m_go = node;
}
