namespace Vexa.Framework;

/// <summary>Chooses the way on by where the resources come from; so far that is always the installed game.</summary>
public sealed class ProcedureSplash : ProcedureBase
{
    protected internal override void OnUpdate(IFsm<IProcedureManager> fsm, float elapseSeconds, float realElapseSeconds)
    {
        var mode = ResourceComponent.Instance.ResourceMode;
        if (mode != ResourceMode.Package)
            Log.Warning("Resources cannot be updated yet, so the mode {0} starts from the installed ones.", mode);
        Log.Info("单机模式 ChangeState<ProcedureInitResources>");
        ChangeState<ProcedureResourcesInit>(fsm);
    }
}
