using System.Collections;
using Vexa.Engine.Hosts;

namespace Vexa.Game.Flow;

/// <summary>The town between the battles.</summary>
[GameEntry(GameEnterDefine.Lobby)]
public sealed class LobbyEnter : IAppEnter, ILoadingTask, ILoadingListener
{
    /// <summary>Above every window.</summary>
    private const int LoadingOrder = 10000;

    private static Host? firstVisit;

    private static LobbySceneModule Town => GameDataManager.Instance.LobbySceneModule;

    /// <summary>The first visit of a run follows the loading screen of the start; later ones have one of their own.</summary>
    public void OnEnter()
    {
        var handler = new LoadingHandler { Failed = GameEnter.OnLoadingFailed };
        handler.CollectTask(this);
        handler.AddListener(this);
        if (!ReferenceEquals(firstVisit, GameRun.Host))
        {
            firstVisit = GameRun.Host;
            handler.Start();
        }
        else
        {
            UIManager.Instance.ShowWindow<LandscapeBattleLoadingView>(view =>
            {
                view.SortingOrder = LoadingOrder;
                handler.AddListener(view);
                handler.Start();
            });
        }
        StartServices();
    }

    public void OnLeave()
    {
        LiteServiceMgr.Instance.Dispose();
        UIManager.Instance.CloseWindow<LandscapeMainLobbyView>();
        Town.LeaveLobbyScene();
    }

    public IEnumerator[] CollectTask() => [LoadLobbyMap(), LoadUI(), WaitStart()];

    public void OnTaskStart() { }

    public void OnTaskLoading(float progress) { }

    public void OnTaskFinish() { }

    /// <summary>The helps in the background, which run in town and on the road.</summary>
    internal static void StartServices()
    {
        LiteServiceMgr.Instance.RegistService<EquipAutoWearSerivce>();
        LiteServiceMgr.Instance.RegistService<FunctionItemService>();
        LiteServiceMgr.Instance.StartUp();
    }

    private static IEnumerator LoadLobbyMap()
    {
        Town.EnterLobbyScene();
        yield return Wait.Until(static () => Town.isLoadLobbySceneFinish);
    }

    private static IEnumerator LoadUI()
    {
        // The bag is a large page, and the first that most players open.
        foreach (var page in new[] { nameof(LandscapeMainLobbyView), nameof(LandscapeEquipmentView) })
        {
            VexaResourcesLoader.PreLoad($"Prefab/UI/Lobby/View/{page}{AssetEndings.Template}");
            yield return null;
        }
    }

    private static IEnumerator WaitStart()
    {
        yield return null;
        UIManager.Instance.ShowWindow<LandscapeMainLobbyView>();
    }
}
