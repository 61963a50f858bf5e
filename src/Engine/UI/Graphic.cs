using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>Base of what a panel shows: colour, material, hits, and a shape that is built when it is needed.</summary>
public abstract class Graphic : Component, IDrawable
{
    private readonly Geometry geometry = new();

    /// <summary>One entry, once somebody sets a value.</summary>
    private EffectValues[]? values;
    [NotCopied] private bool isBuilt;
    [NotCopied] private Vector2 builtSize;

    [Setting] public Colour Colour { get; set; } = Colour.White;

    /// <summary>None stands for the plain look.</summary>
    [Setting] public Material? Material { get; set; }

    /// <summary>Whether pointers find this graphic; its looks do not matter for that.</summary>
    [Setting("hits")] public virtual bool TakesHits { get; set; } = true;

    /// <summary>What a control multiplies the colour with while it is pressed or cannot be used.</summary>
    [field: NotCopied]
    internal Colour Shade { get; set; } = Colour.White;

    /// <summary>The look of a control that cannot be used or lies under the mouse; a material of the graphic's own wins over it.</summary>
    [field: NotCopied]
    internal Material? StateMaterial { get; set; }

    /// <summary>Effect values of this graphic alone; they win over its material's.</summary>
    public ref EffectValues Values => ref (values ??= new EffectValues[1])[0];

    /// <summary>The panel whose rectangle it fills.</summary>
    public Panel Panel => (Panel)Node;

    /// <summary>The width that the content takes without being squeezed.</summary>
    public virtual float PreferredWidth => 0;

    /// <summary>The height that the content takes at that width.</summary>
    public virtual float PreferredHeight(float width) => 0;

    /// <summary>Whether a point of the panel's axes, known to lie in its rectangle, belongs to the graphic.</summary>
    public virtual bool IsHit(Vector2 point) => true;

    /// <summary>Builds the shape anew for the next picture.</summary>
    public void Rebuild() => isBuilt = false;

    void IDrawable.Draw(in DrawContext context) => Draw(context);

    protected virtual void Draw(in DrawContext context)
    {
        var size = Panel.Size;
        if (!isBuilt || builtSize != size)
        {
            geometry.Clear();
            (isBuilt, builtSize) = (true, size);
            Build(geometry);
        }
        if (geometry.Count > 0)
            geometry.Draw(context, Look(out var effects), effects);
    }

    /// <summary>Adds everything that the graphic shows, for the panel's present size.</summary>
    protected virtual void Build(Geometry geometry) { }

    /// <summary>The room that the content would like has changed: builds the shape anew and lays out those that care.</summary>
    protected void ContentChanged()
    {
        Rebuild();
        if (Get<Arrange>() is { On: true })
            Panel.LayoutChanged();
    }

    /// <summary>Colour and effects as they come from the graphic's own values and its material.</summary>
    protected Colour Look(out Effects effects) => Colour * Shade * Material.Look(Material ?? StateMaterial, values, out effects);

    protected internal override void OnReset() => Rebuild();
}
