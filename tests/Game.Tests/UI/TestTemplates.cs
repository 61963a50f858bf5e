using Vexa.Engine;
using Vexa.Framework;

namespace Vexa.Game.Tests.UI;

/// <summary>Serves templates that a test has written, and everything else from the game's packs.</summary>
internal sealed class TestTemplates : ResLoaderHelperBase
{
    private static readonly AssetFinder Nothing = new(static _ => null);

    private readonly Dictionary<string, string> texts = [];
    private readonly HashSet<string> late = [];

    /// <summary>Gives a window class a template: its root has a canvas, and this inside.</summary>
    public void Add<T>(string inside = "") => texts[$"Prefab/UI/{typeof(T).Name}{AssetEndings.Template}"] = $"<Panel><+Canvas/>{inside}</Panel>";

    /// <summary>Lets a window's template come later than the others.</summary>
    public void Delay<T>() => late.Add($"Prefab/UI/{typeof(T).Name}{AssetEndings.Template}");

    public void AddFile(string path, string text) => texts[path + AssetEndings.Template] = text;

    public override Node? Load(string path) => texts.TryGetValue(path, out var text)
        ? new TemplateReader(Nothing).Read(path, TemplateText.Parse(text, path)).Make(Scene)
        : ResMgr.Instance.GetSceneObject(path);

    /// <summary>Test templates need two steps, as if they came from a slow disk.</summary>
    public override void LoadAsync(string path, Action<Node?> callback, SceneObject? owner)
    {
        if (texts.ContainsKey(path))
            After((late.Contains(path) ? 6 : 2) * Clocks.StepSeconds, () => callback(Load(path)));
        else
            ResMgr.Instance.GetSceneObjectAsync(path, callback, owner);
    }

    public override Template? LoadWithoutInstantiate(string path) => ResMgr.Instance.LoadWithoutInstantiate(path);

    public override void PreLoad(string path) => ResMgr.Instance.PreLoad(path);

    public override T? Load<T>(string path) where T : class => ResMgr.Instance.Load<T>(path);

    public override void LoadAsync<T>(string path, Action<T?> callback, bool withSubAsset, SceneObject? owner) where T : class =>
        ResMgr.Instance.GetAssetAtPathAsync(path, withSubAsset, callback, owner);

    public override void UnLoad() => ResMgr.Instance.UnLoad();
}
