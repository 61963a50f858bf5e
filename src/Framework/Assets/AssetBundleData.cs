using Vexa.Engine;
using Vexa.Engine.Hosts;

namespace Vexa.Framework;

/// <summary>One pack of assets: open while a record or another open pack holds it.</summary>
public sealed class AssetBundleData(string name)
{
    private readonly Dictionary<string, AssetData?> _assets = [];
    private int _refCount;
    private int _depCount;
    private bool _isInvokeLoad;
    private float _unloadTimer;

    /// <summary>How many bytes at the start of each file are no part of the pack.</summary>
    public static long Offset { get; internal set; }

    public string Name { get; } = name;
    public Bundle? Bundle { get; private set; }
    public List<AssetBundleData> Dependencies { get; } = [];
    public int RefCount => _refCount;
    public int DepCount => _depCount;
    public bool Unloadable => Bundle is not null && _refCount < 1 && _depCount < 1;

    public void AddRef(int count = 1) => _refCount += count;

    /// <summary>Drops a reference; with the last one the pack may go after a while, or with the next look.</summary>
    public void DecRef(bool bNoDelay = false)
    {
        _unloadTimer = bNoDelay ? float.PositiveInfinity : 0;
        if (--_refCount >= 0)
            return;
        _refCount = 0;
        Log.Warning(Name + " _refCount < 0");
    }

    /// <summary>Opens the pack and, before it, those that its assets need.</summary>
    public void Load(bool bDepended)
    {
        if (Bundle is null)
        {
            _isInvokeLoad = true;
            foreach (var dependency in Dependencies)
            {
                if (dependency._isInvokeLoad)
                    Log.Warning($"Dependency cycle detected for '{dependency.Name}'");
                else
                    dependency.Load(true);
            }
            Bundle = BuiltInResources.Share(Name) ?? Bundle.Open(FileSystem.GetAssetBundlePathInVersion(Name), Offset, GameRun.Host is HeadlessHost);
            _isInvokeLoad = false;
        }
        if (Bundle is null)
            Log.Error($"Can not load AssetBundle '{Name}'!");
        else if (bDepended)
            _depCount++;
    }

    internal void AddAsset(string path) => _assets.Add(path, null);

    internal AssetData GetOrAdd(string path)
    {
        if (_assets[path] is { } known)
            return known;
        AddRef();
        var record = new AssetData(path, this);
        _assets[path] = record;
        return record;
    }

    internal void Forget(AssetData record)
    {
        if (ReferenceEquals(_assets[record.Path], record))
            _assets[record.Path] = null;
    }

    /// <summary>Loads an asset from the open pack, with whatever it names.</summary>
    internal IAsset? LoadObject(AssetConfig config, string path) =>
        Bundle?.Load(path, new AssetFinder(other => Borrow(config, other)));

    /// <summary>An asset that one of this pack names; its own pack stays open as long as this one.</summary>
    private IAsset? Borrow(AssetConfig config, string path)
    {
        if (!config.Exists(path) || config.FindAssetBundle(path) is not { } lender)
            return null;
        if (!ReferenceEquals(lender, this) && !Dependencies.Contains(lender))
        {
            Dependencies.Add(lender);
            lender.Load(true);
        }
        return lender.LoadObject(config, path);
    }

    /// <summary>Counts how long nobody has held the pack; true when that is long enough for it to go.</summary>
    internal bool IsIdle(float seconds, float delay)
    {
        if (!Unloadable)
            return false;
        _unloadTimer += seconds;
        return _unloadTimer >= delay;
    }

    /// <param name="bForce">All packs go, so that nobody's hold on another matters.</param>
    /// <param name="keepsLoaded">What was loaded stays with those who still show it.</param>
    internal void Unload(bool bForce, bool keepsLoaded = false)
    {
        foreach (var path in _assets.Keys.ToArray())
        {
            _assets[path]?.Unload(bForce);
            _assets[path] = null;
        }
        if (Bundle is not null)
        {
            BuiltInResources.Close(Bundle, keepsLoaded);
            if (!bForce)
            {
                foreach (var dependency in Dependencies)
                    dependency.DecDepRef();
            }
        }
        Bundle = null;
        _refCount = 0;
    }

    private void DecDepRef()
    {
        _unloadTimer = 0;
        if (--_depCount >= 0)
            return;
        _depCount = 0;
        Log.Warning(Name + " _depCount < 0");
    }
}
