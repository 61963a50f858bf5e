namespace CManager;

/// <summary>Starts the older managers and runs their timers.</summary>
public sealed class KovGameManager : Singleton<KovGameManager>
{
    /// <summary>The timers come first, since the others add some.</summary>
    public override void InitManager()
    {
        TimerManager.Instance.InitManager();
        OutLogManager.Instance.InitManager();
        ThreadLoadManager.Instance.InitManager();
        TemporaryDataManager.Instance.InitManager();
        LocalStorageManager.Instance.InitManager();
        NotifyManager.Instance.InitManager();
        PerformanceManager.Instance.InitManager();
        ShaderManager.Instance.InitManager();
    }

    public override void RecoverManager() { }

    /// <summary>Every frame.</summary>
    public void Update() => TimerManager.Instance.ToDoTimerAction(true);

    /// <summary>Every frame, after all others.</summary>
    public void LateUpdate() => TimerManager.Instance.ToDoTimerAction(false);
}
