using System.Collections;
using CManager;
using Newtonsoft.Json;
using Vexa.Engine;
using Vexa.Framework;

namespace Vexa.Game.Actors;

/// <summary>Starts the actors' managers in a scene that carries it, and lets their timers run. The game itself has no such scene.</summary>
public sealed class SpMain : Component
{
    private const string VersionFile = "/ab/version.txt", CheckListFile = "/ab/checkList.json";

    /// <summary>Shown once everything has started.</summary>
    [Setting] public Node? appSplash { get; set; }

    [field: NotCopied]
    public VersionStruct? versionInfo { get; private set; }

    /// <summary>The files of each pack.</summary>
    [field: NotCopied]
    public IReadOnlyDictionary<string, string[]> checkList { get; private set; } = new Dictionary<string, string[]>();

    protected override void OnCreated()
    {
        EngineLog.Log("初始化成功");
        Start(SplashGame());
    }

    protected override void OnFrame() => KovGameManager.Instance.Update();

    protected override void OnLate() => KovGameManager.Instance.LateUpdate();

    private static T Read<T>(Task<string> text) where T : class =>
        JsonConvert.DeserializeObject<T>(text.Result) ?? throw new FrameworkException("A boot file is empty.");

    private IEnumerator SplashGame()
    {
        var version = File.ReadAllTextAsync(GameRun.Host.PackagedFolder + VersionFile);
        var list = File.ReadAllTextAsync(GameRun.Host.PackagedFolder + CheckListFile);
        yield return Wait.Until(() => version.IsCompleted && list.IsCompleted);
        versionInfo = Read<VersionStruct>(version);
        checkList = Read<Dictionary<string, string[]>>(list);
        Node.SurvivesSceneChange = true;
        KovGameManager.Instance.InitManager();
        if (appSplash.Exists())
            appSplash.Active = true;
        SingletonExpandManager.Instance.InitManager(Node);
        SingletonExpandManager.Instance.InitPermanentManager();
        SingletonExpandManager.Instance.InitLogicManager();
    }
}
