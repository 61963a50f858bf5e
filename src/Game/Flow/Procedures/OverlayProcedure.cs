namespace Vexa.Game.Flow;

/// <summary>The battle stands still below a window, which sends it on when the player is done.</summary>
public abstract class OverlayProcedure<TWindow> : IBattleProcedure where TWindow : UIWindow, new()
{
    private TWindow? window;
    private bool isComing;

    public bool IsAsking => isComing || window is { IsDestroyed: false };

    public void OnEnter(GameProcedureDefine last)
    {
        GameEventMgr.Instance.Send(CommonGameEvent.OnGamePause);
        isComing = true;
        UIManager.Instance.ShowWindow<TWindow>(opened =>
        {
            (window, isComing) = (opened, false);
            OnOpened(opened);
        });
    }

    public virtual void OnLeave(GameProcedureDefine next) => isComing = false;

    protected virtual void OnOpened(TWindow window) { }
}
