namespace Vexa.Engine.Drawing;

/// <summary>One entry of the draw list: four corners, what fills them, and its place in the order.</summary>
public struct Quad
{
    /// <summary>Where the corners lie in the camera's world.</summary>
    public Corners Corners;

    /// <summary>Where they lie in the texture, between 0 and 1; see <see cref="Sprite.Region"/> and <see cref="Texture.Region"/>.</summary>
    public Corners Region;

    /// <summary>Which part of the whole picture this quad shows, when several quads make it up; all zeros mean the whole.</summary>
    public Rect Part;

    public CornerColours Colour;

    public Effects Effects;

    /// <summary>Nothing shows outside this rectangle of the world; all zeros mean no limit.</summary>
    public Rect Clip;

    /// <summary>Nothing shows outside this either; none means no limit.</summary>
    public RoundArea? Round;

    /// <summary>None: a plain area in its colour.</summary>
    public Texture? Texture;

    /// <summary>None: the plain view, ten units high round the origin.</summary>
    public Camera? Camera;

    public SortingLayer Layer;

    /// <summary>Higher lies over lower.</summary>
    public int Order;

    /// <summary>Nearer is smaller and lies over what is farther away.</summary>
    public float Depth;

    /// <summary>Place in the tree; later lies over earlier.</summary>
    public int Place;

    /// <summary>
    /// Who draws this: pictures between two steps blend each owner's quads. Components give their own number, and which of their
    /// parts it is in the upper half; others take negative ones that never mean two things in a row. 0 is never blended.
    /// </summary>
    public long Owner;

    /// <summary>Its owner was first shown in this step, so there is nothing to blend with.</summary>
    public bool IsNew;
}
