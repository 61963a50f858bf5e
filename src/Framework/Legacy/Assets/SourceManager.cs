using Vexa.Engine;
using Vexa.Framework;
using static Common.CoreCommonEnum;

namespace CManager;

/// <summary>Where older code asks for resources, and where instances wait that nobody uses.</summary>
public sealed class SourceManager : Singleton<SourceManager>
{
    private Node? pool;

    /// <summary>Made when the first instance comes back.</summary>
    public Node Pool
    {
        get
        {
            if (pool.Exists())
                return pool;
            pool = GameRun.Scene.Add("Pool");
            pool.Active = false;
            pool.SurvivesSceneChange = true;
            return pool;
        }
    }

    public LoadInfoBase? LoadSource<T>(Base callObj, string sourcePath, LoadType sourceType, Action<T?, object[]?> callBack, object[]? param = null)
        where T : ResExpandBase =>
        ResLoadManager.Instance.LoadSource(callObj, sourcePath, sourceType, callBack, param);

    /// <summary>Lets go of what nobody uses any more.</summary>
    public void TimerCallBack() => VexaResourcesLoader.Unload();

    public override void RecoverManager()
    {
        base.RecoverManager();
        if (pool.Exists())
            pool.Destroy();
        pool = null;
        VexaResourcesLoader.Unload();
    }
}
