namespace Vexa.Game.Flow;

/// <summary>The battle stands still below a window, which sends it on when the player is done.</summary>
public abstract class OverlayProcedure<TWindow> : IBattleProcedure where TWindow : UIWindow, new()
{
    public void OnEnter(GameProcedureDefine last)
    {
        GameEventMgr.Instance.Send(CommonGameEvent.OnGamePause);
        UIManager.Instance.ShowWindow<TWindow>(OnOpened);
    }

    public virtual void OnLeave(GameProcedureDefine next) { }

    protected virtual void OnOpened(TWindow window) { }
}
