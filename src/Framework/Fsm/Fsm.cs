/*
 * Runs a state machine whose states are objects keyed by their class. Create takes a machine from
 * MemoryPool, fills it and initialises the states; Start then enters the first one, and
 * ChangeState moves on from there. Update adds to the current state's time and lets that state
 * act, and states may change the machine from within their own callbacks. Clear ends the machine
 * by telling the states and then wiping the fields, so that the pooled object can be filled again
 * by a later Create.
 */
namespace Vexa.Framework;

/// <summary>Holds one state of each class, runs one of them at a time, and keeps named data for them.</summary>
public sealed class Fsm<T> : FsmBase, IFsm<T>, IMemory where T : class
{
    private readonly Dictionary<Type, FsmState<T>> m_States = [];
    /// <summary>
    /// Made by the first SetData and kept, emptied, through Clear, so machines without data never
    /// pay for it.
    /// </summary>
    private Dictionary<string, object?>? m_Datas;
    private T? m_Owner;
    private FsmState<T>? m_CurrentState;
    private double m_CurrentStateTime;
    /// <summary>
    /// True from construction and after Clear; Create sets it to false for the time the machine is
    /// in use.
    /// </summary>
    private bool m_IsDestroyed = true;

    public T Owner => m_Owner!;
    public override Type OwnerType => typeof(T);
    public override int FsmStateCount => m_States.Count;
    public override bool IsRunning => m_CurrentState is not null;
    public override bool IsDestroyed => m_IsDestroyed;
    public FsmState<T>? CurrentState => m_CurrentState;
    public override string? CurrentStateName => m_CurrentState?.GetType().FullName;
    public override float CurrentStateTime => (float)m_CurrentStateTime;

    public static Fsm<T> Create(string? name, T owner, params IReadOnlyCollection<FsmState<T>> states)
    {
        // Checked before Acquire, so that a missing owner or an empty list takes nothing from the
        // pool.
        if (owner is null)
            throw new FrameworkException("FSM owner is invalid.");
        if (states is null || states.Count == 0)
            throw new FrameworkException("FSM states is invalid.");
        var fsm = MemoryPool.Acquire<Fsm<T>>();
        // Name, owner and flag are set before the loop because OnInit and the error text below
        // read them.
        fsm.Name = name!;
        fsm.m_Owner = owner;
        fsm.m_IsDestroyed = false;
        foreach (var state in states)
        {
            if (state is null)
                throw new FrameworkException("FSM states is invalid.");
            // The key is the exact runtime class, so two objects of one class cannot share a
            // machine.
            if (!fsm.m_States.TryAdd(state.GetType(), state))
                throw new FrameworkException($"FSM '{fsm.FullName}' state '{state.GetType().FullName}' is already exist.");
            // Runs before the later states are added: with three states, the second one's OnInit
            // sees FsmStateCount 2 and cannot find the third.
            state.OnInit(fsm);
        }
        return fsm;
    }

    public void Start<TState>() where TState : FsmState<T> => Start(typeof(TState));

    public void Start(Type stateType)
    {
        if (IsRunning)
            throw new FrameworkException("FSM is running, can not start again.");
        Enter(GetState(stateType)
            ?? throw new FrameworkException($"FSM '{FullName}' can not start state '{stateType.FullName}' which is not exist."));
    }

    public void ChangeState<TState>() where TState : FsmState<T> => ChangeState(typeof(TState));

    /// <summary>Leaves the current state and enters the other one, both inside this call.</summary>
    public void ChangeState(Type stateType)
    {
        if (m_CurrentState is null)
            throw new FrameworkException("Current state is invalid.");
        // Looked up before anything is left, so an unknown type throws while the current state
        // goes on undisturbed.
        var next = GetState(stateType)
            ?? throw new FrameworkException($"FSM '{FullName}' can not change state to '{stateType.FullName}' which is not exist.");
        // CurrentState and CurrentStateTime still describe the state being left during this call.
        // Changing to the current state's own type is allowed: it is left, entered again and its
        // time restarts.
        m_CurrentState.OnLeave(this, false);
        Enter(next);
    }

    public bool HasState<TState>() where TState : FsmState<T> => m_States.ContainsKey(typeof(TState));

    public bool HasState(Type stateType) => GetState(stateType) is not null;

    public TState? GetState<TState>() where TState : FsmState<T> => (TState?)GetState(typeof(TState));

    public FsmState<T>? GetState(Type stateType)
    {
        if (stateType is null)
            throw new FrameworkException("State type is invalid.");
        if (!typeof(FsmState<T>).IsAssignableFrom(stateType))
            throw new FrameworkException($"State type '{stateType.FullName}' is invalid.");
        // An exact match on the class: asking for a base class of a registered state gives null.
        return m_States.GetValueOrDefault(stateType);
    }

    public FsmState<T>[] GetAllStates() => [.. m_States.Values];

    public void GetAllStates(List<FsmState<T>> results)
    {
        if (results is null)
            throw new FrameworkException("Results is invalid.");
        results.Clear();
        results.AddRange(m_States.Values);
    }

    /// <summary>
    /// The name is checked only once a data dictionary exists: HasData("") is false on a fresh
    /// machine and throws after the first SetData.
    /// </summary>
    public bool HasData(string name) => m_Datas is { } datas && datas.ContainsKey(Valid(name));

    /// <summary>
    /// The cast unboxes, so a stored int must be read as int, not long. A missing entry gives null
    /// for a class but throws for int; ask for int? where the entry may be absent.
    /// </summary>
    public TData? GetData<TData>(string name) => (TData?)GetData(name);

    public object? GetData(string name) => m_Datas?.GetValueOrDefault(Valid(name));

    /// <summary>
    /// The cast to object selects the overload below; without it this method would call itself
    /// without end.
    /// </summary>
    public void SetData<TData>(string name, TData data) => SetData(name, (object?)data);

    public void SetData(string name, object? data) => (m_Datas ??= new(StringComparer.Ordinal))[Valid(name)] = data;

    public bool RemoveData(string name) => m_Datas is { } datas && datas.Remove(Valid(name));

    /// <summary>Ends the machine: the current state is left, then every state is told.</summary>
    public void Clear()
    {
        // States are told first, while owner, data and the other states can still be reached; the
        // wiping below would take these from them.
        m_CurrentState?.OnLeave(this, true);
        foreach (var state in m_States.Values)
            state.OnDestroy(this);
        Name = "";
        m_Owner = null;
        m_States.Clear();
        m_Datas?.Clear();
        m_CurrentState = null;
        m_CurrentStateTime = 0;
        m_IsDestroyed = true;
    }

    internal override void Update(float elapseSeconds, float realElapseSeconds)
    {
        if (m_CurrentState is null)
            return;
        // Time is added before the state acts: at 0.02 seconds a frame, the first OnUpdate after
        // entering sees 0.02, not 0. The sum is kept as a double so that small steps do not get
        // lost in a long-lasting state.
        m_CurrentStateTime += elapseSeconds;
        m_CurrentState.OnUpdate(this, elapseSeconds, realElapseSeconds);
    }

    /// <summary>
    /// Tells no state itself; OnLeave with true and OnDestroy are called from Clear.
    /// </summary>
    internal override void Shutdown() => MemoryPool.Release(this);

    private static string Valid(string name) =>
        string.IsNullOrEmpty(name) ? throw new FrameworkException("Data name is invalid.") : name;

    private void Enter(FsmState<T> state)
    {
        // Time and current state are set before OnEnter, so that OnEnter may itself call
        // ChangeState and leave this state properly.
        m_CurrentStateTime = 0;
        m_CurrentState = state;
        state.OnEnter(this);
    }
}
