namespace Vexa.Engine.Drawing;

/// <summary>Base of what shows in the scene rather than in a layout: sprites, figures, lines, particles.</summary>
public abstract class Renderer : Component, IDrawable
{
    private int lift;
    private EffectValues values;

    /// <summary>Higher lies over lower. Below a canvas it counts from the canvas: what is kept is the difference, so both move together.</summary>
    [Setting]
    public int Order
    {
        get => CanvasOrder + lift;
        set { if (!Refuses()) lift = value - CanvasOrder; }
    }

    [Setting] public SortingLayer SortingLayer { get; set; }

    [Setting] public Colour Colour { get; set; } = Colour.White;

    [Setting] public Material? Material { get; set; }

    /// <summary>Effect values of this renderer alone; they win over its material's.</summary>
    public ref EffectValues Values => ref values;

    private int CanvasOrder => Node is null ? 0 : SceneRenderer.CanvasOrderAt(Node);

    void IDrawable.Draw(in DrawContext context)
    {
        var own = context;
        own.Lift(lift, SortingLayer);
        Draw(own);
    }

    protected abstract void Draw(in DrawContext context);

    /// <summary>The renderer's colour and effects as they come from its own values and its material.</summary>
    protected Colour Look(out Effects effects)
    {
        if (Material is null)
        {
            effects = values.Effects;
            return Colour * values.Tint;
        }
        var merged = values.Over(Material.Values);
        effects = merged.Effects;
        effects.IsAdditive = Material.IsAdditive;
        return Colour * merged.Tint;
    }
}
