namespace Vexa.Framework;

/// <summary>Waits until a reviewer lets the game go on. A launch scene made for reviews begins with it.</summary>
public sealed class ProcedureReview : ProcedureBase
{
    private bool isFinish;

    public void DoFinish() => isFinish = true;

    protected internal override void OnEnter(IFsm<IProcedureManager> fsm)
    {
        UILoadMgr.Initialize();
        UILoadMgr.Show(UIDefine.UIReview);
    }

    protected internal override void OnUpdate(IFsm<IProcedureManager> fsm, float elapseSeconds, float realElapseSeconds)
    {
        if (isFinish)
            ChangeState<ProcedureSplash>(fsm);
    }

    protected internal override void OnLeave(IFsm<IProcedureManager> fsm, bool isShutdown) => UILoadMgr.Hide(UIDefine.UIReview);
}
