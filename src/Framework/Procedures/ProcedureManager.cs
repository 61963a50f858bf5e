/*
 * Offers the procedures as a thin layer over one state machine, whose owner is this manager and
 * whose states are the procedures. Initialize creates the machine, the other members pass on to
 * it, and Destroy gives it back to the FSM manager that made it.
 */
namespace Vexa.Framework;

/// <summary>Keeps the procedures in a state machine, which <see cref="FsmManager"/> updates.</summary>
public sealed class ProcedureManager : BehaviourSingleton<ProcedureManager>, IProcedureManager
{
    private IFsmManager? m_FsmManager;
    private IFsm<IProcedureManager>? m_ProcedureFsm;

    public ProcedureBase? CurrentProcedure => (ProcedureBase?)Machine.CurrentState;

    public float CurrentProcedureTime => Machine.CurrentStateTime;

    /// <summary>
    /// The common gate of the members below and above: it throws before Initialize and again after
    /// Destroy, instead of letting a null reference through.
    /// </summary>
    private IFsm<IProcedureManager> Machine => m_ProcedureFsm ?? throw new FrameworkException("You must initialize procedure first.");

    public void Initialize(IFsmManager fsmManager, params ProcedureBase[] procedures)
    {
        m_FsmManager = fsmManager ?? throw new FrameworkException("FSM manager is invalid.");
        m_ProcedureFsm = fsmManager.CreateFsm<IProcedureManager>(this, procedures);
    }

    public void StartProcedure<T>() where T : ProcedureBase => Machine.Start<T>();

    public void StartProcedure(Type procedureType) => Machine.Start(procedureType);

    public bool HasProcedure<T>() where T : ProcedureBase => Machine.HasState<T>();

    public bool HasProcedure(Type procedureType) => Machine.HasState(procedureType);

    public T? GetProcedure<T>() where T : ProcedureBase => Machine.GetState<T>();

    public ProcedureBase? GetProcedure(Type procedureType) => (ProcedureBase?)Machine.GetState(procedureType);

    public override void Destroy()
    {
        // The FSM manager may have destroyed the machine already; the check keeps it from being
        // destroyed twice.
        if (m_ProcedureFsm is { IsDestroyed: false } machine)
            m_FsmManager?.DestroyFsm(machine);
        m_ProcedureFsm = null;
        m_FsmManager = null;
    }
}
