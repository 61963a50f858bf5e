using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>Finds the battle's art by what it is for and its name, once for a battle.</summary>
public sealed class BattleArt
{
    private readonly Dictionary<(ResPath, string), Template?> templates = [];
    private readonly Dictionary<(ResPath, string), int> frames = [];
    private readonly Dictionary<string, int?> plainShots = [];

    /// <summary>A node from the pool that shows a template; an empty one, with a message, when there is no such template.</summary>
    public Node Show(ResPath path, string id)
    {
        if (!templates.TryGetValue((path, id), out var template))
            templates.Add((path, id), template = Find(path, id));
        return template is null ? GameRun.Scene.Add(id) : ObjectSourcePool.Instance.Get(template);
    }

    /// <summary>
    /// The frame that does for a template; none when it takes a node. Shots fly by the thousand, and most are nothing but a sprite.
    /// </summary>
    public int? FrameFor(ResPath path, string id)
    {
        if (path != ResPath.Bullet)
            return null;
        if (!plainShots.TryGetValue(id, out var index))
            plainShots.Add(id, index = VexaResourcesLoader.LoadWithoutInstantiate(ResPathDefine.TemplateOf(path, id)) is { } template ? FrameOf(template.Top) : null);
        return index;
    }

    public int FramesOf(ResPath path, string id)
    {
        if (frames.TryGetValue((path, id), out var index))
            return index;
        SpriteFrameManager.Instance.GetFrameConent(ResPathDefine.GetResPath(path, id), out index);
        frames.Add((path, id), index);
        return index;
    }

    private static int? FrameOf(Node top)
    {
        if (top is not { Children.Count: 0, Components.Count: 3 } || top.Get<TemplateContent>() is not { } content
            || top.Get<Box>() is not { } box || top.Get<SpriteView>() is not { Sprite: { } sprite, IsPlain: true })
            return null;
        return SpriteFrameManager.Instance.Add(new Frame(content.rendererLayer, new FrameClipInfo("", true, content.druation, [sprite]))
        {
            Border = new ContentBorder(box.Size / 2, box.Offset),
        });
    }

    private static Template? Find(ResPath path, string id)
    {
        var found = VexaResourcesLoader.LoadWithoutInstantiate(ResPathDefine.TemplateOf(path, id));
        if (found is null)
            Log.Error($"There is no template {ResPathDefine.TemplateOf(path, id)}.");
        return found;
    }
}
