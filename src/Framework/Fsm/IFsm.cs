/*
 * Lets states and owners start a machine, query it and share named data through it. It offers no
 * way to end the machine; that goes through IFsmManager.DestroyFsm.
 */
namespace Vexa.Framework;

/// <summary>A machine as its states and its owner see it.</summary>
public interface IFsm<T> where T : class
{
    string Name { get; }
    string FullName { get; }
    T Owner { get; }
    int FsmStateCount { get; }
    bool IsRunning { get; }
    bool IsDestroyed { get; }
    /// <summary>
    /// Null until Start has been called.
    /// </summary>
    FsmState<T>? CurrentState { get; }

    /// <summary>Game seconds since the current state was entered.</summary>
    float CurrentStateTime { get; }

    void Start<TState>() where TState : FsmState<T>;
    void Start(Type stateType);
    bool HasState<TState>() where TState : FsmState<T>;
    bool HasState(Type stateType);
    TState? GetState<TState>() where TState : FsmState<T>;
    FsmState<T>? GetState(Type stateType);
    FsmState<T>[] GetAllStates();
    void GetAllStates(List<FsmState<T>> results);
    bool HasData(string name);
    TData? GetData<TData>(string name);
    object? GetData(string name);
    void SetData<TData>(string name, TData data);
    void SetData(string name, object? data);
    bool RemoveData(string name);
    /// <summary>
    /// Needs a running machine and throws before Start. A change by Type object goes through the
    /// protected helper in FsmState.
    /// </summary>
    void ChangeState<TState>() where TState : FsmState<T>;
}
