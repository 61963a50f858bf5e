/*
 * Owns the state machines under a key of owner type and name, so one owner type can have several
 * machines with different names. CreateFsm builds and stores a machine, OnUpdate drives the stored
 * ones, and the DestroyFsm overloads all end in Destroy, which removes the machine and shuts it
 * down. OnDestroyed shuts down whatever is left.
 */
namespace Vexa.Framework;

/// <summary>Updates every state machine once a frame.</summary>
public sealed class FsmManager : SceneSingleton<FsmManager>, IFsmManager
{
    private readonly Dictionary<TypeNamePair, FsmBase> m_Fsms = [];
    /// <summary>
    /// Reused by each OnUpdate to spare a new list per frame; it means nothing between calls.
    /// </summary>
    private readonly List<FsmBase> m_TempFsms = [];

    public int Count => m_Fsms.Count;

    public bool HasFsm<T>(string name = "") where T : class => m_Fsms.ContainsKey(new TypeNamePair(typeof(T), name));

    public bool HasFsm(Type ownerType, string name = "") => m_Fsms.ContainsKey(Key(ownerType, name));

    public IFsm<T>? GetFsm<T>(string name = "") where T : class => (IFsm<T>?)GetFsm(typeof(T), name);

    public FsmBase? GetFsm(Type ownerType, string name = "") => m_Fsms.GetValueOrDefault(Key(ownerType, name));

    public FsmBase[] GetAllFsms() => [.. m_Fsms.Values];

    public void GetAllFsms(List<FsmBase> results)
    {
        if (results is null)
            throw new FrameworkException("Results is invalid.");
        results.Clear();
        results.AddRange(m_Fsms.Values);
    }

    public IFsm<T> CreateFsm<T>(T owner, params IReadOnlyCollection<FsmState<T>> states) where T : class =>
        CreateFsm("", owner, states);

    public IFsm<T> CreateFsm<T>(string name, T owner, params IReadOnlyCollection<FsmState<T>> states) where T : class
    {
        var key = new TypeNamePair(typeof(T), name);
        if (m_Fsms.ContainsKey(key))
            throw new FrameworkException($"Already exist FSM '{key}'.");
        var fsm = Fsm<T>.Create(name, owner, states);
        // Added after Create has succeeded, so a failed creation leaves no entry, and the states'
        // OnInit cannot yet find the machine here.
        m_Fsms.Add(key, fsm);
        return fsm;
    }

    public bool DestroyFsm<T>(string name = "") where T : class => Destroy(new TypeNamePair(typeof(T), name));

    public bool DestroyFsm(Type ownerType, string name = "") => Destroy(Key(ownerType, name));

    /// <summary>
    /// Finds the machine by owner type and name, not by reference.
    /// </summary>
    public bool DestroyFsm<T>(IFsm<T> fsm) where T : class =>
        fsm is null ? throw new FrameworkException("FSM is invalid.") : Destroy(new TypeNamePair(typeof(T), fsm.Name));

    public bool DestroyFsm(FsmBase fsm) =>
        fsm is null ? throw new FrameworkException("FSM is invalid.") : Destroy(new TypeNamePair(fsm.OwnerType, fsm.Name));

    /// <summary>Walks a copy, so that states may make and destroy machines.</summary>
    public override void OnUpdate(float elapseSeconds, float realElapseSeconds)
    {
        m_TempFsms.Clear();
        m_TempFsms.AddRange(m_Fsms.Values);
        foreach (var fsm in m_TempFsms)
        {
            // A machine destroyed earlier in this pass is still in the copy and must be skipped.
            // One created during the pass is not in the copy and gets its first update in the next
            // call.
            if (!fsm.IsDestroyed)
                fsm.Update(elapseSeconds, realElapseSeconds);
        }
    }

    protected override void OnDestroyed()
    {
        foreach (var fsm in m_Fsms.Values)
            fsm.Shutdown();
        m_Fsms.Clear();
        m_TempFsms.Clear();
        base.OnDestroyed();
    }

    private static TypeNamePair Key(Type ownerType, string name) =>
        ownerType is null ? throw new FrameworkException("Owner type is invalid.") : new TypeNamePair(ownerType, name);

    private bool Destroy(TypeNamePair key)
    {
        // Removed before Shutdown, so code that runs during the shutdown no longer finds the
        // machine, and destroying it again just returns false.
        if (!m_Fsms.Remove(key, out var fsm))
            return false;
        fsm.Shutdown();
        return true;
    }
}
