using System.Collections;
using CManager;
using Newtonsoft.Json;
using static Common.CoreCommonEnum;

namespace Vexa.Game.Actors;

/// <summary>Starts the actors' managers in a scene that carries it, and lets their timers run. The game itself has no such scene.</summary>
public sealed class SpMain : Component
{
    private const string VersionFile = "/ab/version.txt", CheckListFile = "/ab/checkList.json";

    [Setting] public SOURCE_TYPE loadSourceType { get; set; } = SOURCE_TYPE.BUNDLE;

    /// <summary>Shown once everything has started.</summary>
    [Setting] public Node? appSplash { get; set; }

    [field: NotCopied]
    public VersionStruct? versionInfo { get; private set; }

    /// <summary>The files of each pack.</summary>
    [field: NotCopied]
    public Dictionary<string, string[]> checkList { get; private set; } = [];

    protected override void OnCreated()
    {
        // Its scene was loaded again: the first one has survived, and its managers are at work.
        if (SingletonExpandManager.Instance.Root.Exists())
        {
            appSplash.OrNone()?.Active = true;
            Destroy();
            return;
        }
        EngineLog.Log("初始化成功");
        Start(SplashGame());
    }

    protected override void OnFrame() => RPGGameManager.Instance.Update();

    protected override void OnLate() => RPGGameManager.Instance.LateUpdate();

    /// <summary>Nothing starts without both files.</summary>
    private IEnumerator SplashGame()
    {
        var version = Ask<VersionStruct>(VersionFile);
        var list = Ask<Dictionary<string, string[]>>(CheckListFile);
        yield return version;
        yield return list;
        if (version.Value is null || list.Value is null)
            yield break;
        (versionInfo, checkList) = (version.Value, list.Value);
        Node.SurvivesSceneChange = true;
        RPGGameManager.Instance.InitManager(loadSourceType, appSplash, versionInfo, null, StartManagers);
    }

    private void StartManagers()
    {
        ABLoadManager.Instance.SetChecktList(checkList, versionInfo!.abMatchInfo);
        if (appSplash.Exists())
            appSplash.Active = true;
        SingletonExpandManager.Instance.InitManager(Node);
        SingletonExpandManager.Instance.InitPermanentManager();
        SingletonExpandManager.Instance.InitLogicManager();
    }

    private Answer<T> Ask<T>(string file) where T : class
    {
        var path = GameRun.Host.PackagedFolder + file;
        return Scene.Answers.Ask(() => JsonConvert.DeserializeObject<T>(File.ReadAllText(path)));
    }
}
