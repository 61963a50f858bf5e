using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>Tells of a template what the battle needs: its collision box, its layer and how long it plays.</summary>
public sealed class TemplateContent : Component, IResourceContent
{
    private static readonly ContentBorder Missing = new(new(0.5f), default);

    [NotCopied] private Box? box;

    [Setting] public RenderLayer rendererLayer { get; set; }

    /// <summary>Seconds; 0 or less takes the length of the particles.</summary>
    [Setting] public float druation { get; set; }

    public ContentBorder GetBorder()
    {
        if (box.Exists())
            return new ContentBorder(box.Size / 2, box.Offset);
        Log.Error($"{Node.Name}预制体缺少碰撞盒组件，请添加");
        return Missing;
    }

    public float GetDuration()
    {
        if (druation <= 0)
            druation = Node.GetAll<Particles>().Select(static system => system.Length).DefaultIfEmpty().Max();
        return druation;
    }

    protected override void OnCreated() => box = Get<Box>();

    /// <summary>Both only carry data: a box that stayed on would be a body for the triggers of the map. Pools switch both on again.</summary>
    protected override void OnShown()
    {
        if (box.Exists())
            box.On = false;
        On = false;
    }
}
