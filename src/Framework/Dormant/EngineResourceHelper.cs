/*
 * Fetches templates and assets from BuiltInResources and makes nodes from templates in the current
 * scene. The asynchronous loads post that same work to the scene's Answers, so nothing loads
 * before the posted action runs.
 */
using Vexa.Engine;
using Vexa.Framework;

namespace VexaAOT;

/// <summary>Takes the assets from the built-in pack, by paths without endings. It needs no index, and nothing is ever unloaded.</summary>
public sealed class EngineResourceHelper : ResLoaderHelperBase
{
    public override Node? Load(string path) => LoadWithoutInstantiate(path)?.Make(GameRun.Scene);

    public override Template? LoadWithoutInstantiate(string path) => BuiltInResources.Load<Template>(path);

    public override void PreLoad(string path) { }

    /// <summary>
    /// A Node must be made from its template; other types are looked up directly.
    /// </summary>
    public override T? Load<T>(string path) where T : class => typeof(T) == typeof(Node) ? Load(path) as T : BuiltInResources.Load(typeof(T), path) as T;

    public override void LoadAsync(string path, Action<Node?> callback, SceneObject? owner) => Answer(() => callback(Load(path)), owner);

    public override void LoadAsync<T>(string path, Action<T?> callback, bool withSubAsset, SceneObject? owner) where T : class =>
        Answer(() => callback(Load<T>(path)), owner);

    public override void UnLoad() { }

    private static void Answer(Action answer, SceneObject? owner) => GameRun.Scene.Answers.Post(() =>
    {
        // An owner gone by now gets neither load nor callback; null means there is no owner to
        // check.
        if (owner is null || owner.Exists())
            answer();
    });
}
