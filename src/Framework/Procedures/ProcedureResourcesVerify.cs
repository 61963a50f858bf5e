/*
 * Holds the start until OnVerifyResourcesComplete is called from outside; the next update then
 * moves on to ProcedureStartGame.
 */
namespace Vexa.Framework;

/// <summary>Waits until somebody has looked through the resources.</summary>
public sealed class ProcedureResourcesVerify : ProcedureBase
{
    private bool m_VerifyResourcesComplete;

    public void OnVerifyResourcesComplete(bool result)
    {
        // The result goes only into the log: false lets the start go on just as true does.
        m_VerifyResourcesComplete = true;
        Log.Info("Verify resources complete, result is '{0}'.", result);
    }

    protected internal override void OnUpdate(IFsm<IProcedureManager> fsm, float elapseSeconds, float realElapseSeconds)
    {
        if (m_VerifyResourcesComplete)
            ChangeState<ProcedureStartGame>(fsm);
    }
}
