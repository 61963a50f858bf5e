namespace Vexa.Engine.Drawing;

/// <summary>Base of what shows in the scene rather than in a layout: sprites, figures, lines, particles.</summary>
public abstract class Renderer : Component, IDrawable
{
    private CanvasLift lift;

    /// <summary>One entry, once somebody sets a value: most never have any, and the crowd stays small in memory.</summary>
    private EffectValues[]? values;
    private bool isInView;

    /// <summary>Higher lies over lower; below a canvas it counts from the canvas.</summary>
    [Setting]
    public int Order
    {
        get => lift.Read(Node);
        set { if (!Refuses()) lift.Write(Node, value); }
    }

    [Setting] public SortingLayer SortingLayer { get; set; }

    [Setting] public Colour Colour { get; set; } = Colour.White;

    [Setting] public Material? Material { get; set; }

    /// <summary>Effect values of this renderer alone; they win over its material's.</summary>
    public ref EffectValues Values => ref (values ??= new EffectValues[1])[0];

    /// <summary>Heard when something of the renderer can be seen that could not a step before.</summary>
    public Signal CameIntoView { get; } = new();

    void IDrawable.Draw(in DrawContext context)
    {
        var own = context;
        own.Lift(lift.Difference, SortingLayer);
        var first = context.List.Count;
        Draw(own);
        if (CameIntoView.IsHeard)
            WatchView(context, first);
    }

    protected abstract void Draw(in DrawContext context);

    /// <summary>The renderer's colour and effects as they come from its own values and its material.</summary>
    protected Colour Look(out Effects effects) => Colour * Material.Look(Material, values, out effects);

    protected internal override void OnReset() => values = null;

    private void WatchView(in DrawContext context, int first)
    {
        var was = isInView && !context.IsNew;
        var seen = context.SeenInWorld;
        isInView = false;
        foreach (ref readonly var quad in context.List.Quads[first..])
            isInView |= quad.Corners.Bounds.Overlaps(seen);
        if (isInView && !was)
            CameIntoView.Raise();
    }
}
