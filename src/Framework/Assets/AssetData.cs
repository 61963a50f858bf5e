using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Framework;

/// <summary>One asset in use. Whoever needs it for longer than a call adds a reference and drops it later.</summary>
public sealed class AssetData(string path, AssetBundleData bundle)
{
    private AssetBundleData? _refBundle = bundle;
    private Dictionary<string, IAsset>? _subAssetObjects;
    private bool isLoaded;

    /// <summary>The asset; none while it is loading, and when it is missing or broken.</summary>
    public IAsset? AssetObject { get; private set; }

    public string Path { get; } = path;

    public string FullPath { get; private set; } = $"{AssetConfig.AssetRootPath}/{path}";

    /// <summary>The file's name with its ending.</summary>
    public string Name => Path[(Path.LastIndexOf('/') + 1)..];

    public int RefCount { get; private set; }

    /// <summary>A part by its name: a sprite of an atlas, or the one that a picture makes.</summary>
    public IAsset? this[string key]
    {
        get
        {
            if (_subAssetObjects is null)
                return null;
            if (_subAssetObjects.TryGetValue(key, out var part))
                return part;
            if (AssetObject is not Atlas atlas)
                return null;
            if (atlas[key] is { } sprite)
                return _subAssetObjects[key] = sprite;
            Log.Error($"Can not get sub asset({key}) from {FullPath}");
            return null;
        }
    }

    /// <summary>Its path is not one below <see cref="AssetConfig.AssetRootPath"/>.</summary>
    public void SetAsPackageAsset(string path) => FullPath = path;

    public void AddRef() => RefCount++;

    /// <summary>Drops a reference; with the last one the record ends and lets go of its pack.</summary>
    public void DecRef(bool bNoDelay = false)
    {
        RefCount--;
        DropUnused(bNoDelay);
    }

    internal void DropUnused(bool bNoDelay = false)
    {
        if (RefCount > 0 || _refBundle is not { } held)
            return;
        held.DecRef(bNoDelay);
        held.Forget(this);
        Unload(bForce: false);
    }

    /// <summary>Lets a worker start.</summary>
    internal Task Begin()
    {
        if (isLoaded || Open() is not { } pack)
            return Task.CompletedTask;
        return pack.Begin(Path).Work;
    }

    /// <summary>Brings the asset here, waiting for the worker when one is under way.</summary>
    internal void LoadAsset(AssetConfig config, bool withSubAssets)
    {
        if (!isLoaded && _refBundle is { } owner && Open() is not null)
        {
            isLoaded = true;
            AssetObject = owner.LoadObject(config, Path);
            if (AssetObject is null)
                Log.Error($"Can not load the asset '{FullPath}'");
        }
        if (withSubAssets && _subAssetObjects is null)
            _subAssetObjects = PartsOf(AssetObject);
    }

    internal void Unload(bool bForce)
    {
        if (!bForce && RefCount > 0)
        {
            Log.Warning($"Try to unload refcount > 0 asset({FullPath})!");
            return;
        }
        (AssetObject, _subAssetObjects, _refBundle) = (null, null, null);
    }

    private static Dictionary<string, IAsset> PartsOf(IAsset? asset) => asset switch
    {
        Atlas atlas => atlas.Names.ToDictionary(static name => name, name => (IAsset)atlas[name]!),
        Texture texture => new() { [Stem(texture)] = new Sprite(Stem(texture), texture, new Rect(Vector2.Zero, texture.Size)) },
        _ => [],
    };

    private static string Stem(Texture texture) => System.IO.Path.GetFileNameWithoutExtension(texture.Name);

    private Bundle? Open()
    {
        if (_refBundle is { Bundle: null } closed)
            closed.Load(false);
        return _refBundle?.Bundle;
    }
}
