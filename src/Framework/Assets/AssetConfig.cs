using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Knows from the index which pack holds which asset, and hands out one record for each asset in use.</summary>
public sealed class AssetConfig
{
    public const string AssetRootPath = "Assets/TResources";
    public const string AssetBundleMeta = "AssetBundleMeta.bin";

    private readonly Dictionary<string, AssetBundleData> _bundleDatas = [];
    private readonly Dictionary<string, string> _assetPath2BundleDatas = [];
    private readonly List<(Answer Answer, AssetData? Record)> underWay = [];

    /// <summary>Seconds for which nobody may have held a pack before <see cref="Update"/> closes it.</summary>
    public float AssetUnloadDelay { get; set; } = 10;

    /// <summary>How many packs it closes in one call.</summary>
    public int MaxUnloadNumPerFrame { get; set; } = 5;

    /// <summary>Reads the index; without one nothing can be loaded, which is an error.</summary>
    public void Load()
    {
        var path = FileSystem.GetAssetBundlePathInVersion(AssetBundleMeta);
        using var stream = FileSystem.OpenRead(path) ?? throw new FrameworkException($"The index of all assets is missing: {path}");
        using var reader = new BinaryReader(stream);
        reader.ReadUInt32();
        var count = reader.ReadInt32();
        AssetBundleData.Offset = reader.ReadUInt32();
        for (; count > 0; count--)
        {
            var bundle = FindOrAdd(reader.ReadString());
            for (var assets = reader.ReadInt32(); assets > 0; assets--)
            {
                var asset = reader.ReadString();
                bundle.AddAsset(asset);
                _assetPath2BundleDatas.Add(asset, bundle.Name);
            }
            for (var dependencies = reader.ReadInt32(); dependencies > 0; dependencies--)
                bundle.Dependencies.Add(FindOrAdd(reader.ReadString()));
        }
    }

    public bool Exists(string path) => _assetPath2BundleDatas.ContainsKey(path);

    public AssetBundleData? FindAssetBundle(string path)
    {
        if (_assetPath2BundleDatas.TryGetValue(path, out var name))
            return _bundleDatas[name];
        Log.Error($"Can not find '{path}' in any AssetBundle!");
        return null;
    }

    /// <summary>The record of an asset, loaded inside this call, also when it is on its way already; none when no pack lists it.</summary>
    public AssetData? GetAssetAtPath(string path, bool withSubAssets = false)
    {
        var record = FindAssetBundle(path)?.GetOrAdd(path);
        record?.LoadAsset(this, withSubAssets);
        return record;
    }

    /// <summary>The same for an asset whose path is whole already.</summary>
    public AssetData? GetPackageAssetAtPath(string path, bool withSubAssets = false)
    {
        var record = GetAssetAtPath(path, withSubAssets);
        record?.SetAsPackageAsset(path);
        return record;
    }

    /// <summary>The template of a scene in a record that nobody else gets, so that scenes come and go alone. It shows once somebody copies it into the scene.</summary>
    public AssetData? GetSceneAsset(string path)
    {
        if (FindAssetBundle(path) is not { } bundle)
        {
            Log.Error($"Can not load scene asset '{path}'");
            return null;
        }
        bundle.AddRef();
        var record = new AssetData(path, bundle);
        record.LoadAsset(this, withSubAssets: false);
        return record;
    }

    /// <summary>Answers once, in a later step, with the loaded record or with nothing. A lost owner is not called.</summary>
    public Answer GetAssetAtPathAsync(string path, bool withSubAssets, Action<AssetData?> completion, SceneObject? owner = null)
    {
        var record = FindAssetBundle(path)?.GetOrAdd(path);
        var work = record?.Begin() ?? Task.CompletedTask;
        return Await(work, record, () =>
        {
            // The last instance may have died meanwhile, and its record with it.
            completion(record is null ? null : GetAssetAtPath(path, withSubAssets));
        }, owner);
    }

    /// <summary>The same for a template, which comes with its pictures: to decode them once they are seen would hold the game up.</summary>
    public void GetTemplateAsync(string path, Action<AssetData?> completion, SceneObject? owner = null) =>
        GetAssetAtPathAsync(path, withSubAssets: false, record =>
        {
            if ((record?.AssetObject as Template)?.PreparePictures() is not { } pictures)
            {
                completion(record);
                return;
            }
            Await(pictures, record, () => completion(GetAssetAtPath(path)), owner);
            if (!GameRun.Host.Drawing.KeepsSeen)
                ForgetUnseen();
        }, owner);

    /// <summary>Drops what is still on its way, and closes every pack that nobody holds. Packs that become free by this stay for the next call.</summary>
    public void UnLoad()
    {
        foreach (var (answer, record) in underWay)
        {
            if (answer.IsOver)
                continue;
            answer.Cancel();
            record?.DropUnused();
        }
        underWay.Clear();
        foreach (var bundle in _bundleDatas.Values)
        {
            if (bundle.Unloadable)
                bundle.Unload(bForce: false);
            else
                bundle.Bundle?.ForgetDecoded();
        }
    }

    /// <summary>Closes a few of the packs that nobody has held for a while, for those who would rather not wait for <see cref="UnLoad"/>.</summary>
    public void Update(float seconds)
    {
        var room = MaxUnloadNumPerFrame;
        foreach (var bundle in _bundleDatas.Values)
        {
            if (!bundle.IsIdle(seconds, AssetUnloadDelay) || room <= 0)
                continue;
            bundle.Unload(bForce: false);
            room--;
        }
    }

    /// <summary>Closes everything, whoever holds it, and forgets the index.</summary>
    public void Unload() => Forget(keepsLoaded: false);

    /// <summary>The same, but what is shown stays as it is.</summary>
    public void UnloadFalse() => Forget(keepsLoaded: true);

    /// <summary>Reads the index anew, so that what is loaded from now on comes from newer packs.</summary>
    public void TryReload()
    {
        if (_bundleDatas.Count == 0)
            return;
        UnloadFalse();
        Load();
    }

    private void Forget(bool keepsLoaded)
    {
        foreach (var bundle in _bundleDatas.Values)
            bundle.Unload(bForce: true, keepsLoaded);
        _bundleDatas.Clear();
        _assetPath2BundleDatas.Clear();
    }

    private void ForgetUnseen()
    {
        foreach (var bundle in _bundleDatas.Values)
            bundle.Bundle?.ForgetUnseen();
    }

    private Answer Await(Task work, AssetData? record, Action then, SceneObject? owner)
    {
        underWay.RemoveAll(static request => request.Answer.IsOver);
        var answer = GameRun.Scene.Answers.Await(Done(work), _ => then(), owner);
        underWay.Add((answer, record));
        return answer;
    }

    private static async Task<object?> Done(Task work)
    {
        await work.ConfigureAwait(false);
        return null;
    }

    private AssetBundleData FindOrAdd(string name)
    {
        if (!_bundleDatas.TryGetValue(name, out var bundle))
            _bundleDatas.Add(name, bundle = new AssetBundleData(name));
        return bundle;
    }
}
