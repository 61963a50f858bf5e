/*
 * Maps the number of an enumeration member to a list of delegates with their owners. The typed
 * overloads of registering, removing and notifying all end in one untyped method each, so the
 * delegate type is checked only when an event is sent. Calls are counted per handler, and a
 * looping timer of TimerManager empties the counts. TimerManager must therefore run before
 * InitManager is called here; otherwise no timer is made and the counts only grow.
 */
namespace CManager;

/// <summary>
/// The older bus, keyed by the numbers of enumerations. A handler hears only while its owner is active; one that fails is
/// logged, and one that is called without end is held back until the next frame.
/// </summary>
public sealed class NotifyManager : Singleton<NotifyManager>
{
    private const int MostCalls = 1000;

    private readonly Dictionary<int, List<Handler>> m_EventMap = [];
    /// <summary>
    /// Keyed by the delegate alone, so a handler registered for two events has one count for both.
    /// </summary>
    private readonly Dictionary<Delegate, int> calls = [];
    /// <summary>
    /// Emptied lists for reuse. It is a stack because a handler may notify in turn, and each nested
    /// call needs a list of its own.
    /// </summary>
    private readonly Stack<List<Delegate>> lists = new();
    private TimerManager.TimerStateInfo? timer;

    public override void InitManager()
    {
        base.InitManager();
        m_EventMap.Clear();
        timer?.Stop(ref timer);
        // A loop without delay is refused by TimerManager when its flag is empty, so the text at
        // the end is required.
        TimerManager.Instance.AddAction(this, ClearHashCode, 0, ref timer, isLoop: true, "NotifyManager编辑器性能检查");
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        m_EventMap.Clear();
    }

    /// <summary>Lets every handler be called again as often as is allowed.</summary>
    public void ClearHashCode() => calls.Clear();

    public void RegistNotify(Enum evtName, Action handler, Base owner) => Regist(evtName, handler, owner);
    public void RegistNotify<V1>(Enum evtName, Action<V1> handler, Base owner) => Regist(evtName, handler, owner);
    public void RegistNotify<V1, V2>(Enum evtName, Action<V1, V2> handler, Base owner) => Regist(evtName, handler, owner);
    public void RegistNotify<V1, V2, V3>(Enum evtName, Action<V1, V2, V3> handler, Base owner) => Regist(evtName, handler, owner);
    public void RegistNotify<V1, V2, V3, V4>(Enum evtName, Action<V1, V2, V3, V4> handler, Base owner) => Regist(evtName, handler, owner);

    public void RemoveNotify(Enum evtName, Action handler) => RemoveNotifyExpand(evtName, handler);
    public void RemoveNotify<V1>(Enum evtName, Action<V1> handler) => RemoveNotifyExpand(evtName, handler);
    public void RemoveNotify<V1, V2>(Enum evtName, Action<V1, V2> handler) => RemoveNotifyExpand(evtName, handler);
    public void RemoveNotify<V1, V2, V3>(Enum evtName, Action<V1, V2, V3> handler) => RemoveNotifyExpand(evtName, handler);
    public void RemoveNotify<V1, V2, V3, V4>(Enum evtName, Action<V1, V2, V3, V4> handler) => RemoveNotifyExpand(evtName, handler);

    public void Notify(Enum evtName) => Call<Action>(evtName, static handler => handler());
    public void Notify<V1>(Enum evtName, V1 v1) => Call<Action<V1>>(evtName, handler => handler(v1));
    public void Notify<V1, V2>(Enum evtName, V1 v1, V2 v2) => Call<Action<V1, V2>>(evtName, handler => handler(v1, v2));
    public void Notify<V1, V2, V3>(Enum evtName, V1 v1, V2 v2, V3 v3) =>
        Call<Action<V1, V2, V3>>(evtName, handler => handler(v1, v2, v3));
    public void Notify<V1, V2, V3, V4>(Enum evtName, V1 v1, V2 v2, V3 v3, V4 v4) =>
        Call<Action<V1, V2, V3, V4>>(evtName, handler => handler(v1, v2, v3, v4));

    /// <summary>
    /// Only the number counts: members of two enumerations with the same number share a list.
    /// </summary>
    public void Regist(Enum evtName, Delegate handler, Base owner)
    {
        var key = Convert.ToInt32(evtName);
        if (!m_EventMap.TryGetValue(key, out var handlers))
            m_EventMap.Add(key, handlers = []);
        // Delegates are equal when target and method are equal. A second registration under the
        // same number is ignored, and the first owner stays.
        if (!handlers.Exists(known => known.Action.Equals(handler)))
            handlers.Add(new Handler(handler, owner));
    }

    public void RemoveNotifyExpand(Enum evtName, Delegate? handler)
    {
        if (handler is not null && m_EventMap.TryGetValue(Convert.ToInt32(evtName), out var handlers))
            handlers.RemoveAll(known => known.Action.Equals(handler));
    }

    /// <summary>Calls the handlers that stand there now; what they add or remove counts from the next call on.</summary>
    private void Call<TAction>(Enum evtName, Action<TAction> call) where TAction : Delegate
    {
        if (!m_EventMap.TryGetValue(Convert.ToInt32(evtName), out var handlers))
            return;
        if (!lists.TryPop(out var walked))
            walked = [];
        // Copying first lets handlers register or remove while the walk goes on. Owners are asked
        // only here, so a handler already copied is still called if an earlier one removes it or
        // makes its owner inactive.
        foreach (var handler in handlers)
        {
            if (handler.Owner is { IsActivity: true })
                walked.Add(handler.Action);
        }
        foreach (var handler in walked)
        {
            // The registered delegate must fit the types of the sent values: an Action<int> does
            // not fit a long, so it is logged and passed over while the others are still called.
            if (handler is not TAction action)
                OutLogManager.Instance.LogError("Notify itr.Current as Action is null. please check Registration parameters and receiving parameters");
            else if (MayCall(evtName, handler))
                Guard(call, action);
        }
        walked.Clear();
        lists.Push(walked);
    }

    private static void Guard<TAction>(Action<TAction> call, TAction action)
    {
        // A handler that throws must not keep the rest from being called, nor the borrowed list
        // from going back to the stack.
        try
        {
            call(action);
        }
        catch (Exception error)
        {
            OutLogManager.Instance.LogError("", error);
        }
    }

    private bool MayCall(Enum evtName, Delegate handler)
    {
        // Refused calls count too. The 1000th call still runs; the 1001st and later ones are
        // logged and dropped until ClearHashCode empties the counts.
        var count = calls[handler] = calls.GetValueOrDefault(handler) + 1;
        if (count <= MostCalls)
            return true;
        OutLogManager.Instance.LogError("同一个事件回调在一帧中只能执行小于10次，请检查业务逻辑是否正常，否者会导致死循环风险 evtName:" + evtName);
        return false;
    }

    private readonly record struct Handler(Delegate Action, Base Owner);
}
