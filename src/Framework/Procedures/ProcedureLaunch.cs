/*
 * Does no work of its own: the first update already hands over to ProcedureSplash.
 */
namespace Vexa.Framework;

/// <summary>The very first phase.</summary>
public sealed class ProcedureLaunch : ProcedureBase
{
    protected internal override void OnUpdate(IFsm<IProcedureManager> fsm, float elapseSeconds, float realElapseSeconds) =>
        ChangeState<ProcedureSplash>(fsm);
}
