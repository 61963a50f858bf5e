/*
 * Declares the loading calls that a source of assets must supply, and builds the load below a
 * parent on top of the plain Load.
 */
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Where <see cref="VexaResourcesLoader"/> gets its assets from.</summary>
public abstract class ResLoaderHelperBase : Component
{
    public abstract Node? Load(string path);
    public abstract Template? LoadWithoutInstantiate(string path);
    public abstract void PreLoad(string path);
    public abstract T? Load<T>(string path) where T : class;
    public abstract void LoadAsync(string path, Action<Node?> callback, SceneObject? owner);
    public abstract void LoadAsync<T>(string path, Action<T?> callback, bool withSubAsset, SceneObject? owner) where T : class;
    public abstract void UnLoad();

    public Node? Load(string path, Node? parent)
    {
        var instance = Load(path);
        // Unless both exist the move is skipped: the instance stays where Load put it, and a
        // failed load is returned as it came.
        if (instance.Exists() && parent.Exists())
            instance.SetParent(parent);
        return instance;
    }
}
