namespace Vexa.Framework;

/// <summary>The place in the start where code would be loaded. All of it comes with the game, so the start goes on.</summary>
public sealed class ProcedureCodeInit : ProcedureBase
{
    protected internal override void OnUpdate(IFsm<IProcedureManager> fsm, float elapseSeconds, float realElapseSeconds) =>
        ChangeState<ProcedureStartGame>(fsm);
}
