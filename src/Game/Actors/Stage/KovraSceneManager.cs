/*
 * Loads the stage's map, one at a time, and holds its root, table row and start place. LoadScene
 * clears the old map, raises the loading flag and starts the load; OnSceneLoadCallBack later hangs
 * the node under the stage, fills in the rest and notifies listeners. In between,
 * CurrBattleSceneConfig is already set while BattleSceneRoot and Points are still null.
 */
using CManager;
using Common;
using CTools;

namespace Vexa.Game.Actors;

/// <summary>The stage's map.</summary>
public sealed class KovraSceneManager : KovraBase
{
    private const string CameraName = "Camera";

    public MapCfg? CurrBattleSceneConfig { get; private set; }

    public Node? BattleSceneRoot { get; private set; }

    /// <summary>Where newcomers appear; the map's node of this name.</summary>
    public Vector2 SceneInitPos { get; private set; }

    public bool IsLoadingScene { get; private set; }

    /// <summary>Where the map lets its characters begin.</summary>
    public MapPointHelper? Points => BattleSceneRoot.OrNone()?.Get<MapPointHelper>();

    public override void RecoverManager()
    {
        UnLoadScene();
        base.RecoverManager();
    }

    /// <summary>Asks for a map. One that cannot be had ends the stage, so that another can start.</summary>
    public void LoadScene(int mapId)
    {
        // A request during a load is refused, not queued; the caller has to ask again.
        if (!IsActivity || IsLoadingScene)
        {
            OutLogManager.Instance.LogError(IsActivity ? "场景加载中，请检查逻辑" : "场景管理器未初始化");
            return;
        }
        UnLoadScene();
        if (TableManager.Instance.Config.InMap.GetOrDefault(mapId) is not { } map)
        {
            OutLogManager.Instance.LogError("严重错误，场景为空，配置表无法读取");
            RPG.StopRPG();
            return;
        }
        (CurrBattleSceneConfig, IsLoadingScene) = (map, true);
        VexaResourcesLoader.LoadAsync($"Prefab/Map/{map.ResourceID}{AssetEndings.Template}", OnSceneLoadCallBack);
    }

    public void UnLoadScene()
    {
        // Does nothing to the node when there is no map, so it can be called before the first
        // load.
        BattleSceneRoot.OrNone()?.Destroy();
        (BattleSceneRoot, CurrBattleSceneConfig, SceneInitPos) = (default, null, Vector2.Zero);
    }

    /// <summary>The place on the ground that is nearest.</summary>
    public Vector2 GetScenePos(Vector2 pos) => WalkGraph.Of(GameRun.Scene)?.Nearest(pos) ?? pos;

    private void OnSceneLoadCallBack(Node? scene)
    {
        // The load can end after the manager has been shut down; the node is then destroyed
        // instead of joining the stage.
        if (!IsActivity)
        {
            scene.OrNone()?.Destroy();
            return;
        }
        // Lowered before the node is checked, so a failed load doesn't block the next LoadScene.
        IsLoadingScene = false;
        if (!scene.Exists())
        {
            OutLogManager.Instance.LogError("场景有误！BattleSceneRoot 或 BattleSceneStationCenter 为空");
            RPG.StopRPG();
            return;
        }
        BattleSceneRoot = scene;
        CommonFun.SetSceneObjectParent(RPG.RPGRoot, scene, show: true);
        SceneInitPos = scene.Find(nameof(SceneInitPos)).OrNone()?.Position.AsVector2() ?? Vector2.Zero;
        RPG.CameraManager.SetSceneCamera(scene.Find(CameraName));
        // Comes last, so that listeners find the root, start place and camera already set.
        NotifyManager.Instance.Notify(EventEnum.E.KOVRA_SCENE_LOAD_FINISH, RPG);
    }
}
