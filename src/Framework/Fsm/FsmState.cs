namespace Vexa.Framework;

/// <summary>One state of a machine whose owner is a <typeparamref name="T"/>.</summary>
public abstract class FsmState<T> where T : class
{
    /// <summary>Once, when the machine is made.</summary>
    protected internal virtual void OnInit(IFsm<T> fsm) { }

    protected internal virtual void OnEnter(IFsm<T> fsm) { }

    /// <summary>Every frame while this is the current state.</summary>
    protected internal virtual void OnUpdate(IFsm<T> fsm, float elapseSeconds, float realElapseSeconds) { }

    protected internal virtual void OnLeave(IFsm<T> fsm, bool isShutdown) { }

    /// <summary>Once, when the machine ends.</summary>
    protected internal virtual void OnDestroy(IFsm<T> fsm) { }

    protected void ChangeState<TState>(IFsm<T> fsm) where TState : FsmState<T> => Valid(fsm).ChangeState(typeof(TState));

    protected void ChangeState(IFsm<T> fsm, Type stateType) => Valid(fsm).ChangeState(stateType);

    private static Fsm<T> Valid(IFsm<T>? fsm) => fsm as Fsm<T> ?? throw new FrameworkException("FSM is invalid.");
}
