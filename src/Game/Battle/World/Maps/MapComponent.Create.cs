/*
 * Builds the ground node of a map out of sprites: nine tiles for SlicedFull, three slices for the
 * maps endless along one axis, one field for Fixed, nothing for Pathfinding. Create chooses by
 * mapType, and Lay makes each sprite node. OnCreated calls Create only if the map has no ground
 * node yet, and before InitTransform, which looks the tiles up by the names given here. Names and
 * places must therefore change together with the lookup and with Shift.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

public sealed partial class MapComponent
{
    /// <summary>
    /// Added to each view at the end, so the ground lies at -100 and the borders, laid with 1, at
    /// -99 just above it.
    /// </summary>
    private const int GroundOrder = -100;

    [Setting] public Sprite? baseSprite { get; set; }

    /// <summary>Draws borders along the edges.</summary>
    [Setting] public bool isGenBounds { get; set; }

    /// <summary>The borders of a fixed map repeat their sprite instead of stretching it.</summary>
    [Setting] public bool isBoundClamp { get; set; }

    /// <summary>Border of an endless map: its left one, or the lower one.</summary>
    [Setting] public Sprite? boundsLeftSprite { get; set; }

    /// <summary>The right one, or the upper one.</summary>
    [Setting] public Sprite? BoundsRightSprite { get; set; }

    [Setting] public Sprite? RectLeftSprite { get; set; }
    [Setting] public Sprite? RectRightSprite { get; set; }
    [Setting] public Sprite? RectUpSprite { get; set; }
    [Setting] public Sprite? RectDownSprite { get; set; }

    /// <summary>Lays the ground anew as the settings say. A template that brings no ground gets it this way.</summary>
    public void Create()
    {
        if (Node.Find(Ground) is var old && old.Exists())
            old.DestroyNow();
        if (mapType == MapType.Pathfinding)
            return;
        boxCollider = Get<Box>()!;
        var ground = new Node(Ground, Node);
        var tile = Copies * cellSize;
        // Column first, then row: i = 5 gives "1_2", the tile above the middle one.
        for (var i = 0; i < Copies * Copies && mapType == MapType.SlicedFull; i++)
            Lay(ground, $"{i / Copies}_{i % Copies}", baseSprite, tile * new Vector2(i / Copies - 1, i % Copies - 1), tile);
        // Slice 0 lies one tile ahead and slice 2 one behind, the falling order that Shift expects
        // of single tiles.
        for (var i = 0; i < Copies && mapType is MapType.SliceUpDown or MapType.SliceLeftRight; i++)
            LaySlice(new Node($"{i}", ground), tile, 1 - i);
        if (mapType == MapType.Fixed)
            LayField(ground, tile);
        foreach (var view in ground.GetAll<SpriteView>())
            view.Order += GroundOrder;
    }

    private void LaySlice(Node slice, Vector2 tile, int place)
    {
        var isUpright = mapType == MapType.SliceUpDown;
        slice.LocalPosition = new Vector3(tile * (isUpright ? Vector2.UnitY : Vector2.UnitX) * place, 0);
        Lay(slice, "base", baseSprite, Vector2.Zero, tile);
        if (!isGenBounds)
            return;
        // The middle of a border lies half its thickness outside the box, so its inner edge meets
        // the box. It is as long as the tile, so the borders of neighbouring slices join.
        var edges = boxCollider.Area;
        var (low, high) = (WorldSize(boundsLeftSprite), WorldSize(BoundsRightSprite));
        if (isUpright)
        {
            Lay(slice, "left", boundsLeftSprite, new Vector2(edges.Min.X - low.X / 2, 0), low with { Y = tile.Y }, 1);
            Lay(slice, "right", BoundsRightSprite, new Vector2(edges.Max.X + high.X / 2, 0), high with { Y = tile.Y }, 1);
        }
        else
        {
            Lay(slice, "Down", boundsLeftSprite, new Vector2(0, edges.Min.Y - low.Y / 2), low with { X = tile.X }, 1);
            Lay(slice, "Up", BoundsRightSprite, new Vector2(0, edges.Max.Y + high.Y / 2), high with { X = tile.X }, 1);
        }
    }

    private void LayField(Node ground, Vector2 tile)
    {
        if (isGenBounds)
        {
            var (left, right, up, down) = (WorldSize(RectLeftSprite), WorldSize(RectRightSprite), WorldSize(RectUpSprite), WorldSize(RectDownSprite));
            var (middle, half) = (boxCollider.Offset, boxCollider.Size / 2);
            // The upper and lower borders cover the corners too: a box 20 wide between borders of
            // 2 gets 24. A missing sprite counts as 0.
            var width = boxCollider.Size.X + left.X + right.X;
            LayBorder(ground, "0", RectLeftSprite, middle - Vector2.UnitX * (half.X + left.X / 2), left with { Y = boxCollider.Size.Y });
            LayBorder(ground, "1", RectRightSprite, middle + Vector2.UnitX * (half.X + right.X / 2), right with { Y = boxCollider.Size.Y });
            LayBorder(ground, "2", RectUpSprite, middle + Vector2.UnitY * (half.Y + up.Y / 2), up with { X = width });
            LayBorder(ground, "3", RectDownSprite, middle - Vector2.UnitY * (half.Y + down.Y / 2), down with { X = width });
        }
        // The view shakes beyond the edge.
        Lay(ground, "center", baseSprite, boxCollider.Offset, Vector2.Max(tile, boxCollider.Size + 2 * cellSize));
    }

    private void LayBorder(Node ground, string name, Sprite? sprite, Vector2 place, Vector2 size)
    {
        // Repeating passes the size on as tiled size; stretching leaves that at zero and scales
        // the node: a sprite 2 long on a side of 10 gets scale 5. Without a sprite there is no
        // node, so nothing is divided by its zero size.
        var border = Lay(ground, name, sprite, place, isBoundClamp ? size : Vector2.Zero, 1);
        if (border.Exists() && !isBoundClamp)
            border.Scale = size / WorldSize(sprite);
    }

    private static Node? Lay(Node parent, string name, Sprite? sprite, Vector2 place, Vector2 size, int order = 0)
    {
        if (sprite is null)
            return null;
        var node = new Node(name, parent) { LocalPosition = new Vector3(place, 0) };
        var view = node.Add<SpriteView>();
        (view.Sprite, view.TiledSize, view.Order) = (sprite, size, order);
        return node;
    }

    private static Vector2 WorldSize(Sprite? sprite) => sprite is null ? Vector2.Zero : sprite.Size / Sprite.UnitsPerWorldUnit;
}
