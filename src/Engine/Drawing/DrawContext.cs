using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>What a drawable has to know about its place: handed down the tree, so a change counts for all below.</summary>
public partial struct DrawContext
{
    /// <summary>From the node's axes to the world's.</summary>
    public Matrix3x2 World;

    /// <summary>How much of everything here shows through, all groups above included.</summary>
    public float Alpha;

    /// <summary>The clipping rectangle in the world; all zeros mean no limit.</summary>
    public Rect Clip;

    /// <summary>The innermost area with round corners; none means no limit.</summary>
    public RoundArea? Round;

    /// <summary>Effects for everything here that has none of its own.</summary>
    public Effects Look;

    public Camera? Camera;
    public SortingLayer Layer;
    public int Order;
    public float Depth;
    public int Place;
    public long Owner;
    public bool IsNew;

    internal SceneRenderer Renderer;
    internal bool StartsGroup;

    /// <summary>Below a canvas orders count from the canvas, and depth counts for nothing.</summary>
    public bool IsInCanvas { readonly get; internal set; }

    public readonly DrawList List => Renderer.List;

    /// <summary>What the step before showed.</summary>
    internal readonly DrawList Former => Renderer.Former;

    /// <summary>What is drawn here belongs to the interface from now on, at an order of its own or at its place in the canvas above.</summary>
    public void EnterCanvas(int? order, SortingLayer layer, Camera? camera)
    {
        Camera = camera;
        if (order is { } own)
            (Order, Layer) = (own, layer);
        IsInCanvas = true;
        Depth = 0;
    }

    /// <summary>Everything here competes as one and is sorted among itself.</summary>
    public void StartGroup(int order, SortingLayer layer)
    {
        Lift(order, layer);
        StartsGroup = true;
    }

    /// <summary>Moves what follows up or down in the order.</summary>
    public void Lift(int order, SortingLayer layer = SortingLayer.Default)
    {
        Order += order;
        if (layer != SortingLayer.Default)
            Layer = layer;
    }

    /// <summary>Hides what lies outside an upright rectangle of the world.</summary>
    public void ClipTo(in Rect area) => Clip = Clip == default ? area : Clip.Intersect(area);

    /// <summary>Whether all that lies within a reach of this node, in its own units, is off the screen.</summary>
    public readonly bool IsOffScreen(float reach)
    {
        if (IsInCanvas)
            return false;
        var largest = MathF.Sqrt(MathF.Max(World.M11 * World.M11 + World.M12 * World.M12, World.M21 * World.M21 + World.M22 * World.M22));
        return !Renderer.Seen.Overlaps(new Rect(World.Translation - new Vector2(reach * largest), World.Translation + new Vector2(reach * largest)));
    }

    /// <summary>A white quad with everything that this place says; corners and texture are still to be set.</summary>
    public readonly Quad NewQuad() => new()
    {
        Colour = Colour.White.WithAlpha(Alpha),
        Clip = Clip,
        Round = Round,
        Camera = Camera,
        Layer = Layer,
        Order = Order,
        Depth = Depth,
        Place = Place,
        Owner = Owner,
        IsNew = IsNew,
    };

    /// <summary>Draws a node with all below it here and now, among the quads of the caller, and not again at its own turn.</summary>
    public readonly void DrawMounted(Node node) => Renderer.DrawMounted(node, this);
}
