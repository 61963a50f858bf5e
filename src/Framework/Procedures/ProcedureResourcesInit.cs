/*
 * Opens the loading screen and marks the resource steps of the progress bar as done. OnEnter
 * prepares the screen and schedules an event, the event's handler sets a flag, and the next
 * OnUpdate that sees the flag moves on to ProcedureStartGame.
 */
namespace Vexa.Framework;

/// <summary>Starts from the installed resources: shows the loading screen, on which the player signs in.</summary>
public sealed class ProcedureResourcesInit : ProcedureBase
{
    private const string OnInitResourceCompleteEvent = "OnInitResourceComplete";

    private bool m_initResourceComplete;

    protected internal override void OnEnter(IFsm<IProcedureManager> fsm)
    {
        // The listener is in place before the event is scheduled, so the event cannot be missed.
        GameEventMgr.Instance.AddEventListener(OnInitResourceCompleteEvent, OnInitResourceComplete);
        // The object is kept between visits, so a flag left from an earlier one would skip the
        // wait.
        m_initResourceComplete = false;
        UILoadMgr.Initialize();
        LoadingProgressMgr.Initialize();
        UILoadMgr.Show(UIDefine.UILoading);
        LoadingProgressMgr.LoadTaskFinish(LoadTaskType.Lanunch);
        LoaderUtilities.DelayFun(static () => GameEventMgr.Instance.Send(OnInitResourceCompleteEvent), 1);
    }

    protected internal override void OnUpdate(IFsm<IProcedureManager> fsm, float elapseSeconds, float realElapseSeconds)
    {
        if (m_initResourceComplete)
            ChangeState<ProcedureStartGame>(fsm);
    }

    /// <summary>
    /// Without this a second visit would register the handler twice.
    /// </summary>
    protected internal override void OnLeave(IFsm<IProcedureManager> fsm, bool isShutdown) =>
        GameEventMgr.Instance.RemoveEventListener(OnInitResourceCompleteEvent, OnInitResourceComplete);

    /// <summary>Nothing has to be checked, fetched or unpacked.</summary>
    private void OnInitResourceComplete()
    {
        // Only a flag is set here because changing state needs the machine, which OnUpdate
        // receives and this handler does not.
        m_initResourceComplete = true;
        LoadingProgressMgr.LoadTaskFinish(LoadTaskType.CheckVersion);
        LoadingProgressMgr.LoadTaskFinish(LoadTaskType.Download);
        LoadingProgressMgr.LoadTaskFinish(LoadTaskType.UnPack);
    }
}
