using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>
/// Where all code asks for resources by path. Asynchronous answers come once, in a later step, also with nothing; an owner that is
/// gone by then is not called.
/// </summary>
public static class VexaResourcesLoader
{
    private static readonly Action Forget = static () => m_ResourceHelper = default;
    private static ResLoaderHelperBase? m_ResourceHelper;

    public static void SetResourceHelper(ResLoaderHelperBase? helper)
    {
        if (!helper.Exists())
            throw new FrameworkException("Resources helper is invalid.");
        m_ResourceHelper = helper;
        AutoResetHandler.AddAction(Forget);
    }

    /// <summary>A new instance of a template, on the top level of the scene.</summary>
    public static Node? Load(string path) => IsReady(out var helper) ? helper.Load(path) : default;

    /// <summary>A new instance below a node; it keeps its place in the world.</summary>
    public static Node? Load(string path, Node? parent) => IsReady(out var helper) ? helper.Load(path, parent) : default;

    public static Template? LoadWithoutInstantiate(string path) => IsReady(out var helper) ? helper.LoadWithoutInstantiate(path) : null;

    public static void PreLoad(string path)
    {
        if (IsReady(out var helper))
            helper.PreLoad(path);
    }

    public static T? Load<T>(string path) where T : class => IsReady(out var helper) ? helper.Load<T>(path) : null;

    public static void LoadAsync(string path, Action<Node?> callback, SceneObject? owner = null)
    {
        if (IsReady(out var helper))
            helper.LoadAsync(path, callback, owner);
    }

    public static void LoadAsync<T>(string path, Action<T?> callback, bool withSubAsset = false, SceneObject? owner = null) where T : class
    {
        if (IsReady(out var helper))
            helper.LoadAsync(path, callback, withSubAsset, owner);
    }

    /// <summary>Makes an instance and tells how that went. Whoever asks takes his own data along; the priority is for loaders that know one.</summary>
    public static void LoadAsset(string path, int priority, LoadAssetCallbacks? callbacks, object? userData = null) =>
        LoadAsset<Node>(path, callbacks, userData, LoadAsync);

    /// <summary>The same for an asset of a kind.</summary>
    public static void LoadAsset<T>(string path, int priority, LoadAssetCallbacks? callbacks, object? userData = null) where T : class =>
        LoadAsset<T>(path, callbacks, userData, static (path, answer, owner) => LoadAsync(path, answer, false, owner));

    /// <summary>For the switch between lobby and battle: drops requests under way and closes what nobody holds any more.</summary>
    public static void Unload()
    {
        if (IsReady(out var helper))
            helper.UnLoad();
    }

    private static bool IsReady([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out ResLoaderHelperBase? helper)
    {
        helper = m_ResourceHelper;
        if (helper.Exists())
            return true;
        Log.Error("Resources helper is invalid.");
        return false;
    }

    private static void LoadAsset<T>(string path, LoadAssetCallbacks? callbacks, object? userData, Action<string, Action<T?>, SceneObject?> load) where T : class
    {
        if (callbacks is null)
        {
            Log.Error("Load asset callbacks is invalid.");
            return;
        }
        if (string.IsNullOrEmpty(path))
        {
            callbacks.Failure?.Invoke(path, LoadResourceStatus.NotExist, "Asset name is invalid.", userData);
            return;
        }
        var watch = new GameTickWatcher();
        load(path, asset =>
        {
            if (asset is null)
                callbacks.Failure?.Invoke(path, LoadResourceStatus.NotExist, $"Asset name '{path}' is invalid.", userData);
            else
                callbacks.Success(path, asset, watch.ElapseTime(), userData);
        }, null);
    }
}
