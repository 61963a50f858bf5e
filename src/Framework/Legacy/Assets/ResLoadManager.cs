using Vexa.Engine;
using Vexa.Framework;
using static Common.CoreCommonEnum;

namespace CManager;

/// <summary>Loads each resource once, however many ask for it, and hands out a holder that knows who uses it.</summary>
public sealed class ResLoadManager : Singleton<ResLoadManager>
{
    private readonly Dictionary<string, ResLoadRequest> allResCatchDic = [];
    private readonly Dictionary<string, ResExpandBase> allSourceCatchList = [];

    /// <summary>
    /// Calls back with the holder, in a later step unless the resource is here. Whoever asks must still be active then, and can
    /// change his mind by what he gets back.
    /// </summary>
    public LoadInfoBase? LoadSource<T>(Base callObj, string sourcePath, LoadType sourceType, Action<T?, object[]?> callBack, object[]? param = null)
        where T : ResExpandBase
    {
        if (allSourceCatchList.TryGetValue(sourcePath, out var known))
        {
            callBack(known as T, param);
            return null;
        }
        var info = new LoadInfo(callObj, cache => callBack(cache as T, param));
        if (!allResCatchDic.TryGetValue(sourcePath, out var request))
            allResCatchDic.Add(sourcePath, request = new ResLoadRequest());
        request.Waiting.Add(info);
        // A switch between lobby and battle drops what is under way; then it begins anew.
        if (request.Answer is null or { IsOver: true })
            request.Answer = ResMgr.Instance.GetAssetAsync(sourcePath, sourceType == LoadType.SPRITE, record => Deliver(sourcePath, sourceType, record));
        return info;
    }

    /// <summary>An empty holder for a kind of resource.</summary>
    public static ResExpandBase? InstanceResExpand(LoadType type) => type switch
    {
        LoadType.TEMPLATE => new ResSceneObjectExpand(),
        LoadType.SCENE => new ResSceneExpand(),
        LoadType.TEXTURE2D => new ResTexture2DExpand(),
        LoadType.SPRITE => new ResSpriteExpand(),
        LoadType.VIDEO => new ResVideoExpand(),
        LoadType.AUDIO => new ResAudioExpand(),
        _ => null,
    };

    /// <summary>Forgets a holder, so that the next who asks loads anew.</summary>
    public bool RecoverSource(ResExpandBase res)
    {
        if (allSourceCatchList.GetValueOrDefault(res.SourcePath) == res)
            return allSourceCatchList.Remove(res.SourcePath);
        EngineLog.Error($"严重错误，请检查，一个未加载完毕的资源调用了卸载接口 : 资源：{res.SourcePath} InstanceID:{res.GetInstanceId()}");
        return false;
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        foreach (var cache in allSourceCatchList.Values.ToArray())
            cache.RecoverResExpandBase();
        allResCatchDic.Clear();
    }

    private void Deliver(string path, LoadType type, AssetData? record)
    {
        if (!allResCatchDic.Remove(path, out var request))
            return;
        // Whoever lets go at once takes nothing from those who still wait.
        record?.AddRef();
        foreach (var info in request.Waiting.Where(static info => info.IsWanted))
            info.Deliver(allSourceCatchList.GetValueOrDefault(path) ?? Hold(path, type, record));
        record?.DecRef();
    }

    private ResExpandBase? Hold(string path, LoadType type, AssetData? record)
    {
        var cache = InstanceResExpand(type);
        if (cache is not null && record is not null)
        {
            cache.SetSourceEntity(path, record);
            allSourceCatchList.Add(path, cache);
        }
        return cache;
    }

    private sealed class ResLoadRequest
    {
        public Answer? Answer { get; set; }
        public List<LoadInfo> Waiting { get; } = [];
    }

    private sealed class LoadInfo(Base callObj, Action<ResExpandBase?> callBack) : LoadInfoBase
    {
        public bool IsWanted => !isCancel && callObj.IsActivity;

        public void Deliver(ResExpandBase? cache)
        {
            isLoading = false;
            callBack.Raise(cache);
        }
    }
}

/// <summary>A request under way.</summary>
public abstract class LoadInfoBase
{
    public bool isCancel { get; private set; }
    public bool isLoading { get; protected set; } = true;

    /// <summary>The resource is not wanted any more.</summary>
    public void Recover() => isCancel |= isLoading;
}
