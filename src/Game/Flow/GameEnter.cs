using System.Collections;
using System.Reflection;
using CManager;

namespace Vexa.Game.Flow;

/// <summary>The application shell: brings the game up in seven steps, then switches between its entries.</summary>
[FrameOrder(-100)]
public sealed class GameEnter : Component, ILoadingTask, ILoadingListener
{
    private const double EnterDelay = 0.1;

    /// <summary>Who has been in the lobby has seen the opening.</summary>
    private const int FirstLesson = 2;

    private static readonly Lazy<Thread> compiling = new(static () =>
        EarlyCompiler.Start([typeof(SettleInfo)], typeof(GameEnter).Assembly, typeof(Component).Assembly, typeof(GameRun).Assembly, typeof(Tables).Assembly));

    private readonly Dictionary<GameEnterDefine, Func<IAppEnter>> entries = [];

    [Setting] private GameEnterDefine defaultEntry = GameEnterDefine.Lobby;
    [Setting] private HostType hostType = HostType.Local;
    [Setting] private bool useLocalTime = false;

    private IAppEnter? current;
    private Routine? entering;
    private bool gameStart;

    /// <summary>Has the game compiled while the player still looks about, once in a run.</summary>
    public static Thread CompileAhead() => compiling.Value;

    /// <summary>Registers the class of an entry; those with a <see cref="GameEntryAttribute"/> register themselves. The last one counts.</summary>
    public void Register<T>(GameEnterDefine entry) where T : class, IAppEnter, new() => entries[entry] = static () => new T();

    public IEnumerator[] CollectTask() =>
        [LoadConfig(), InitManager(), InitModule(), FillModule(), LoadResource(), LoadLocation(), StartGame()];

    public void OnTaskStart() { }

    public void OnTaskLoading(float progress) => LoadingProgressMgr.SetTaskValue(LoadTaskType.Complete, progress);

    public void OnTaskFinish() => LoadingProgressMgr.LoadTaskFinish(LoadTaskType.Complete);

    protected override void OnCreated()
    {
        Node.SurvivesSceneChange = true;
        MemoryPool.ClearAll();
        GameRun.Host.FrameRate = Clocks.StepsPerSecond;
        RegisterEntries();
        GameRun.Host.Quitting += OnQuit;
        OnStartGame();
    }

    protected override void OnFrame() => KovGameManager.Instance.Update();

    protected override void OnLate() => KovGameManager.Instance.LateUpdate();

    protected override void OnDestroyed()
    {
        GameRun.Host.Quitting -= OnQuit;
        Leave();
    }

    private void RegisterEntries()
    {
        var register = typeof(GameEnter).GetMethod(nameof(Register))!;
        foreach (var type in typeof(GameEnter).Assembly.GetTypes())
        {
            if (type.GetCustomAttribute<GameEntryAttribute>() is { } entry)
                register.MakeGenericMethod(type).Invoke(this, [entry.Entry]);
        }
    }

    private void OnStartGame()
    {
        GameEventMgr.Instance.AddEventListener(VexaAOTEvent.OnLoadingClose, OnLoadingClose);
        var handler = new LoadingHandler { Failed = OnLoadingFailed };
        handler.CollectTask(this);
        handler.AddListener(this);
        handler.Start();
    }

    /// <summary>Without all of its parts, or without the lobby, the game cannot run: the player learns it and can leave.</summary>
    internal static void OnLoadingFailed(Exception error) => LoaderUtilities.ShowMessageBox(
        error is UnreadableRecordException ? LoadText.Instance.Label_Record_Unreadable : LoadText.Instance.Label_Load_Incomplete,
        MessageShowType.OneButton, LoadStyle.StyleEnum.Style_QuitApp, GameRun.Host.Quit);

    /// <summary>Who cannot get into a battle learns it, and is back in the lobby, which doesn't offer to go on with it.</summary>
    internal static void OnBattleFailed(Exception error)
    {
        AttributeBridgeManager.ClearAttributeInfo();
        LoaderUtilities.ShowMessageBox(LoadText.Instance.Label_Battle_Failed, MessageShowType.OneButton, OnOk: static () => { });
        GameEventMgr.Instance.Send(GameEnterEvent.OnChangeEnter, GameEnterDefine.Lobby);
    }

    private void OnLoadingClose()
    {
        GameEventMgr.Instance.RemoveEventListener(VexaAOTEvent.OnLoadingClose, OnLoadingClose);
        GameEventMgr.Instance.AddEventListener(GameEnterEvent.OnChangeEnter, OnChangeEntry);
        CompileAhead();
        OnChangeEntry(GameDataManager.Instance.GuideModule.IsGuideComplete(FirstLesson) ? defaultEntry : GameEnterDefine.Ceremony);
    }

    /// <summary>Leaves one entry with all that belongs to it, and enters the next a moment later.</summary>
    private void OnChangeEntry(GameEnterDefine entry)
    {
        if (!entries.TryGetValue(entry, out var make))
        {
            EngineLog.Error($"Nobody has registered the entry {entry}: the game stays where it is.");
            return;
        }
        if (entering is { IsOver: false })
            entering.Stop();
        else
            Leave();
        ArchiveMgr.Instance.SetDirty(false);
        UIManager.Instance.CloseAllWindows();
        AudioMgr.Instance.StopAll(false);
        VexaResourcesLoader.Unload();
        GC.Collect();
        current = make();
        GameDataManager.Instance.CurrenGameState = entry;
        entering = After(EnterDelay, () => Enter(entry));
    }

    /// <summary>Who cannot get in finds himself in the lobby, not before an empty screen.</summary>
    private void Enter(GameEnterDefine entry)
    {
        entering = null;
        try
        {
            current?.OnEnter();
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
            if (entry == GameEnterDefine.Lobby)
                OnLoadingFailed(error);
            else
                OnBattleFailed(error);
        }
    }

    /// <summary>An entry that fails while it is left is left all the same.</summary>
    private void Leave()
    {
        Action? leave = current is null ? null : current.OnLeave;
        current = null;
        leave.Raise();
    }

    private IEnumerator LoadConfig()
    {
        yield return null;
    }

    private IEnumerator InitManager()
    {
        KovGameManager.Instance.InitManager();
        HttpManager.SetDafaultHostType(hostType);
        ServerTimeMgr.Instance.Start(useLocalTime);
        ArchiveMgr.Instance.Active();
        LoginManager.Instance.Active();
        _ = AdjustManager.Instance;
        _ = AdManager.Instance;
        _ = SetupMgr.Instance;
        yield return null;
    }

    private IEnumerator InitModule()
    {
        yield return null;
    }

    private IEnumerator FillModule()
    {
        yield return Wait.Until(ServerTimeMgr.Instance.IsWorking);
        yield return Wait.Until(ArchiveMgr.Instance.IsWorking);
        TableManager.Instance.Active();
        yield return Wait.Until(static () => LoginManager.Instance.isLoginToPlatform);
        DataMgr.Instance.Active();
        FunctionUnlockMgr.Instance.Active();
        _ = PopupViewMgr.Instance;
        GameDataManager.Instance.InitData();
        ArchiveMgr.Instance.StartAutoSave();
        MailMgr.Instance.Active();
        PayMgr.Instance.Active();
        PurchaseManager.Instance.Active();
        yield return null;
    }

    private IEnumerator LoadResource()
    {
        _ = UIManager.Instance;
        yield return null;
        IconMgr.Instance.Active();
        yield return null;
    }

    private IEnumerator LoadLocation()
    {
        LocalizationMgr.Instance.Active();
        yield return null;
    }

    private IEnumerator StartGame()
    {
        GameDataManager.Instance.StartLogic();
        gameStart = true;
        yield return null;
    }

    /// <summary>The game stays open until the back end has the player's progress, for a few seconds at most.</summary>
    private void OnQuit()
    {
        if (!gameStart)
            return;
        if (GameBattleManager.Instance.SceService is { } battle)
            Guarded.Call(battle.SaveVictory);
        GameDataManager.Instance.EndGame();
        GameRun.Host.HoldOpen(ArchiveMgr.Instance.SaveAtEnd());
    }
}
