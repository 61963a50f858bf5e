using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Framework;

/// <summary>Loads assets by path, makes instances of templates, and ties each instance to its asset's references.</summary>
public sealed class ResMgr : VexaSingleton<ResMgr>
{
    private readonly AssetConfig _assetConfig = new();
    private readonly Dictionary<IAsset, AssetData> _settingsAssets = new(ReferenceEqualityComparer.Instance);

    public ResMgr() => _assetConfig.Load();

    public float AssetUnloadDelay
    {
        set => _assetConfig.AssetUnloadDelay = value;
    }

    public int MaxUnloadNumPerFrame
    {
        set => _assetConfig.MaxUnloadNumPerFrame = value;
    }

    /// <summary>The record of an asset; no reference is taken.</summary>
    public AssetData? GetAsset(string path, bool withSubAssets) =>
        string.IsNullOrEmpty(path) ? null : _assetConfig.GetAssetAtPath(path, withSubAssets);

    /// <summary>The same in a later step; cancel the answer to hear nothing.</summary>
    public Answer? GetAssetAsync(string path, bool withSubAssets, Action<AssetData?> completion, SceneObject? owner = null) =>
        _assetConfig.GetAssetAtPathAsync(path ?? "", withSubAssets, completion, owner);

    public Node? GetSceneObject(string path) => GetAsset(path, false) is { } record ? MakeInstance(record) : null;

    /// <summary>The same in a later step; answers with nothing when the template is missing or broken.</summary>
    public void GetSceneObjectAsync(string path, Action<Node?> completion, SceneObject? owner = null) =>
        _assetConfig.GetTemplateAsync(path ?? "", record => completion(record?.AssetObject is null ? null : MakeInstance(record)), owner);

    /// <summary>The template itself. It stays loaded for good, since nobody says when he will make no more instances of it.</summary>
    public Template? LoadWithoutInstantiate(string path)
    {
        if (GetAsset(path, false) is not { AssetObject: Template template } record)
            return null;
        record.AddRef();
        return template;
    }

    /// <summary>Gets something ready that is about to be shown, with its pictures.</summary>
    public void PreLoad(string path) => _ = (GetAsset(path, false)?.AssetObject as Template)?.PreparePictures();

    /// <summary>An asset of a kind; for a node, an instance of the template. The asset stays loaded for good.</summary>
    public T? Load<T>(string path) where T : class =>
        GetAsset(path, typeof(T) == typeof(Sprite)) is { } record ? Give<T>(record) : null;

    /// <summary>The same in a later step; answers also when there is nothing.</summary>
    public void GetAssetAtPathAsync<T>(string path, bool withSubAssets, Action<T?> completion, SceneObject? owner = null) where T : class =>
        GetAssetAsync(path, withSubAssets || typeof(T) == typeof(Sprite), record => completion(record is null ? null : Give<T>(record)), owner);

    public bool Exists(string path) => _assetConfig.Exists(path);

    /// <summary>The content of a text file, which does not stay loaded.</summary>
    public string? GetStringFromAsset(string path) => Borrow(path, static text => text.Text);

    public byte[]? GetBytesFromAsset(string path) => Borrow(path, static text => text.Bytes.ToArray());

    /// <summary>An asset that its user gives back with <see cref="DestroySettingsAsset"/>.</summary>
    public T? GetSettingsAsset<T>(string path) where T : class, IAsset
    {
        if (GetAsset(path, false) is not { } record)
            return null;
        record.AddRef();
        if (record.AssetObject is not T asset)
            return null;
        _settingsAssets.TryAdd(asset, record);
        return asset;
    }

    public void DestroySettingsAsset(IAsset asset)
    {
        if (_settingsAssets.Remove(asset, out var record))
            record.DecRef();
    }

    public void Release(Node? instance)
    {
        if (instance.Exists())
            instance.Destroy();
    }

    /// <summary>Drops requests under way and closes what nobody holds any more.</summary>
    public void UnLoad() => _assetConfig.UnLoad();

    /// <summary>Has all that is loaded from now on come from newer packs; what is shown stays.</summary>
    public void TryReload() => _assetConfig.TryReload();

    public override void Release()
    {
        _assetConfig.Unload();
        base.Release();
    }

    private static Node? MakeInstance(AssetData record)
    {
        if (record.AssetObject is not Template template)
            throw new FrameworkException($"{record.Path} is no template that an instance can be made of.");
        _ = template.PreparePictures();
        var instance = template.Make(GameRun.Scene);
        if (!template.Top.Active)
            Log.Warning("An instance was asked of the inactive template {0}; it holds no reference.", record.Path);
        if (instance.Exists())
            instance.Add<AssetTag>().Bind(record);
        return instance;
    }

    private static T? Give<T>(AssetData record) where T : class
    {
        if (typeof(T) == typeof(Node))
            return MakeInstance(record) as T;
        record.AddRef();
        if (typeof(T) == typeof(Sprite))
            return record[record.Name.Split('.')[0]] as T;
        return record.AssetObject as T;
    }

    private T? Borrow<T>(string path, Func<TextAsset, T> read) where T : class
    {
        if (GetAsset(path, false) is not { } record)
            return null;
        record.AddRef();
        var content = record.AssetObject is TextAsset text ? read(text) : null;
        record.DecRef();
        return content;
    }
}
