using CManager;
using CTools;
using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Actors;

/// <summary>A stage: a map with actors on it, from its start to its stop.</summary>
public sealed class KovraManager : Base
{
    public RPG_TYPE RPGType { get; private set; }

    /// <summary>Whatever belongs to the stage stands below this node.</summary>
    public Node RPGRoot { get; private set; } = null!;

    /// <summary>For whoever tries something out on the stage; its stop clears it.</summary>
    public bool IsDebug { get; set; }

    /// <summary>From the start until the player's side stands on the map.</summary>
    public bool RPGIsLoading { get; private set; }

    /// <summary>From the start to the stop; only then are there the parts below.</summary>
    public bool IsRuning { get; private set; }

    /// <summary>Counts the starts: what was asked for in an earlier one comes too late.</summary>
    public int CurrResetIndex { get; private set; }

    /// <summary>The dice of everything that happens by chance; tests bring their own.</summary>
    public Chance Chance { get; set; } = Chance.Shared;

    public KovraCameraManager CameraManager { get; set; } = null!;
    public KovraPlayerInitManager PlayerInitManager { get; set; } = null!;
    public KovraPlayerManager PlayerManager { get; set; } = null!;
    public KovraSceneManager SceneManager { get; set; } = null!;
    public KovraAreaCheckManager AreaCheckManager { get; set; } = null!;

    public void InitManager(RPG_TYPE type, Node root)
    {
        if (IsActivity)
            return;
        (RPGType, RPGRoot, IsActivity) = (type, root, true);
        NotifyManager.Instance.RegistNotify<KovraManager>(EventEnum.E.KOVRA_SCENE_LOAD_FINISH, OnSceneLoadFinish, this);
    }

    public void RecoverManager()
    {
        if (!IsActivity)
            return;
        StopRPG();
        IsActivity = false;
        NotifyManager.Instance.RemoveNotify<KovraManager>(EventEnum.E.KOVRA_SCENE_LOAD_FINISH, OnSceneLoadFinish);
    }

    /// <summary>Loads a map, then the player's side; a stage that runs ends first.</summary>
    public void StartLoadRPG(int mapId)
    {
        if (RPGIsLoading)
        {
            OutLogManager.Instance.LogError("严重错误，还在加载中。请不要重新加载！");
            return;
        }
        StopRPG();
        (RPGIsLoading, IsRuning) = (true, true);
        CurrResetIndex++;
        (CameraManager = new()).InitManager(this);
        (PlayerInitManager = new()).InitManager(this);
        (PlayerManager = new()).InitManager(this);
        (SceneManager = new()).InitManager(this);
        (AreaCheckManager = new()).InitManager(this);
        SceneManager.LoadScene(mapId);
    }

    public void OnSceneLoadFinish(KovraManager manager)
    {
        if (ReferenceEquals(manager, this))
            PlayerInitManager.CreateOurSide();
    }

    public void LeftAllLoadFinish() => LoadRPGFinish();

    /// <summary>The player's side is there: shows the stage and lets it begin, once a start.</summary>
    public void LoadRPGFinish()
    {
        if (!RPGIsLoading)
            return;
        RPGIsLoading = false;
        CameraManager.SetCameraDetail();
        CameraManager.SetCameraIsRender(true);
        GameEventMgr.Instance.Send(CommonGameEvent.OnGameStart);
        NotifyManager.Instance.Notify(EventEnum.E.KOVRA_INIT_FINISH, this);
    }

    /// <summary>Takes everything off the stage, also in the middle of its start.</summary>
    public void StopRPG()
    {
        if (!IsRuning)
            return;
        GameRun.Scene.Clocks.Engine.Scale = 1;
        OutLogManager.Instance.Log("临时标记，离开副本恢复时间缩放");
        (IsRuning, RPGIsLoading, IsDebug) = (false, false, false);
        PlayerManager.ClearAllPlayer();
        SceneManager.UnLoadScene();
        CameraManager.SetSceneCamera(null);
        CameraManager.RecoverManager();
        PlayerInitManager.RecoverManager();
        PlayerManager.RecoverManager();
        SceneManager.RecoverManager();
        AreaCheckManager.RecoverManager();
        (CameraManager, PlayerInitManager, PlayerManager, SceneManager, AreaCheckManager) = (null!, null!, null!, null!, null!);
    }
}
