/*
 * Forwards each request for an asset to the one ResMgr instance and keeps no state of its own, so
 * reference counts and requests under way live behind that instance.
 */
using Vexa.Engine;
using Vexa.Framework;

namespace VexaAOT;

/// <summary>Takes the assets from the packs, by way of <see cref="ResMgr"/>.</summary>
public sealed class DefaultResLoaderHelper : ResLoaderHelperBase
{
    public override Node? Load(string path) => ResMgr.Instance.GetSceneObject(path);

    public override Template? LoadWithoutInstantiate(string path) => ResMgr.Instance.LoadWithoutInstantiate(path);

    public override void PreLoad(string path) => ResMgr.Instance.PreLoad(path);

    /// <summary>
    /// For Node this makes a new instance whose tag holds the reference; for another kind a found
    /// record gains a reference that nothing here drops.
    /// </summary>
    public override T? Load<T>(string path) where T : class => ResMgr.Instance.Load<T>(path);

    public override void LoadAsync(string path, Action<Node?> callback, SceneObject? owner) =>
        ResMgr.Instance.GetSceneObjectAsync(path, callback, owner);

    /// <summary>
    /// A Sprite has its parts loaded even when withSubAsset is false.
    /// </summary>
    public override void LoadAsync<T>(string path, Action<T?> callback, bool withSubAsset, SceneObject? owner) where T : class =>
        ResMgr.Instance.GetAssetAtPathAsync(path, withSubAsset, callback, owner);

    public override void UnLoad() => ResMgr.Instance.UnLoad();
}
