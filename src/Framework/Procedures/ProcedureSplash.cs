/*
 * Branches on the first update: package mode goes to ProcedureResourcesInit, any other mode to
 * ProcedureCheckVersion.
 */
namespace Vexa.Framework;

/// <summary>Chooses the way on by where the resources come from.</summary>
public sealed class ProcedureSplash : ProcedureBase
{
    protected internal override void OnUpdate(IFsm<IProcedureManager> fsm, float elapseSeconds, float realElapseSeconds)
    {
        if (ResourceComponent.Instance.ResourceMode != ResourceMode.Package)
        {
            ChangeState<ProcedureCheckVersion>(fsm);
            // Without the return a second ChangeState would follow the first.
            return;
        }
        Log.Info("单机模式 ChangeState<ProcedureInitResources>");
        ChangeState<ProcedureResourcesInit>(fsm);
    }
}
