using Vexa.Engine;
using Vexa.Framework;

namespace Vexa.Game.Battle;

/// <summary>Finds the battle's art by what it is for and its name, once for a battle.</summary>
public sealed class BattleArt
{
    private readonly Dictionary<(ResPath, string), Template?> templates = [];
    private readonly Dictionary<(ResPath, string), int> frames = [];

    /// <summary>A node from the pool that shows a template; an empty one, with a message, when there is no such template.</summary>
    public Node Show(ResPath path, string id)
    {
        if (!templates.TryGetValue((path, id), out var template))
            templates.Add((path, id), template = Find(path, id));
        return template is null ? GameRun.Scene.Add(id) : ObjectSourcePool.Instance.Get(template);
    }

    public int FramesOf(ResPath path, string id)
    {
        if (frames.TryGetValue((path, id), out var index))
            return index;
        SpriteFrameManager.Instance.GetFrameConent($"{path}/{id}", out index);
        frames.Add((path, id), index);
        return index;
    }

    private static Template? Find(ResPath path, string id)
    {
        var name = $"Prefab/{path}/{id}";
        var found = VexaResourcesLoader.LoadWithoutInstantiate(name + AssetEndings.Template);
        if (found is null)
            Log.Error($"There is no template {name}.");
        return found;
    }
}
