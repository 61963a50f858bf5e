/*
 * Keeps three or nine tiles around the hero on endless maps by moving them instead of making new
 * ones. InitTransform finds the tiles by name and works out the sizes; it must run before Locate,
 * which reads the middle tile. Locate chooses the axes by map type, lets Shift move the line
 * farthest behind, sets mapPosition to the middle tile and takes the bounds along. Fixed and
 * Pathfinding maps shift nothing, and their mapPosition stays zero.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

public sealed partial class MapComponent
{
    private const string Ground = "node";
    private const int Copies = 3;

    // The nine tiles of an endless map, by column and by row; the three of one that is endless along one axis.
    [NotCopied] private Node[][] verticalTrans = [];
    /// <summary>
    /// The same nodes as in verticalTrans, by row and then by column. Shift reorders only the outer
    /// array, so the order inside a line goes stale. This works because the tiles of a column share
    /// their X and those of a row their Y, and nothing else is read from a line.
    /// </summary>
    [NotCopied] private Node[][] horizontalTrans = [];
    [NotCopied] private Node[] upDownTrans = [];
    [NotCopied] private Node[] leftRightTrans = [];
    private Vector2 mapSize;
    private Vector2 mapPosition;

    /// <summary>The middle of the tile under the hero.</summary>
    public Vector2 Position => mapPosition;

    private Vector2 cellSize => baseSprite is { } sprite ? sprite.Size / Sprite.UnitsPerWorldUnit : Vector2.Zero;

    /// <summary>Follows the hero: what falls behind him moves to the front, one column and one row at a time.</summary>
    public void Locate(float x, float y)
    {
        if (mapType == MapType.SliceLeftRight)
            LocateLeftRight(x);
        else if (mapType == MapType.SliceUpDown)
            LocateUpDown(y);
        else if (mapType == MapType.SlicedFull)
            LocateFull(x, y);
        Bounds.Update(boundSize / 2, mapPosition + boundOffset);
    }

    private void InitTransform()
    {
        // A tile is three cells long on an endless axis, and the bounds span three tiles, hence
        // nine cells.
        var (width, height) = (cellSize.X, cellSize.Y);
        var box = boxCollider.Size;
        (mapSize, boundSize, boundOffset) = mapType switch
        {
            MapType.SlicedFull => (new Vector2(Copies * width, Copies * height), new Vector2(Copies * Copies * width, Copies * Copies * height), Vector2.Zero),
            MapType.SliceUpDown => (new Vector2(width, Copies * height), new Vector2(box.X, Copies * Copies * height), Vector2.Zero),
            MapType.SliceLeftRight => (new Vector2(Copies * width, height), new Vector2(Copies * Copies * width, box.Y), boxCollider.Offset),
            MapType.Fixed => (cellSize, box, boxCollider.Offset),
            _ => (mapSize, box, boxCollider.Offset),
        };
        if (mapType == MapType.SlicedFull)
        {
            verticalTrans = [.. Enumerable.Range(0, Copies).Select(column => Enumerable.Range(0, Copies).Select(row => Tile($"{column}_{row}")).ToArray())];
            horizontalTrans = [.. Enumerable.Range(0, Copies).Select(row => Enumerable.Range(0, Copies).Select(column => verticalTrans[column][row]).ToArray())];
        }
        else if (mapType == MapType.SliceUpDown)
            upDownTrans = [Tile("0"), Tile("1"), Tile("2")];
        else if (mapType == MapType.SliceLeftRight)
            leftRightTrans = [Tile("0"), Tile("1"), Tile("2")];
    }

    private Node Tile(string name)
    {
        var tile = Node.Find($"{Ground}/{name}");
        // A template may bring its own ground, so a tile missing there is reported here, before
        // Locate needs it.
        return tile.Exists() ? tile : throw new InvalidOperationException($"{Node.Name} is a {mapType} map and needs a node \"{Ground}/{name}\".");
    }

    private void LocateFull(float x, float y)
    {
        var (middleX, middleY) = (verticalTrans[1][0].Position.X, horizontalTrans[1][0].Position.Y);
        Shift(verticalTrans, x - middleX, mapSize.X, Vector2.UnitX);
        Shift(horizontalTrans, y - middleY, mapSize.Y, Vector2.UnitY);
        mapPosition = new Vector2(verticalTrans[1][0].Position.X, horizontalTrans[1][0].Position.Y);
    }

    /// <summary>Lines rise along the axis: the first one moves behind the last, or the other way round.</summary>
    private static void Shift(Node[][] lines, float ahead, float size, Vector2 axis)
    {
        // With size 12 and the hero 7 ahead, the first line goes from -12 to 24 and the next one
        // becomes the middle, now 5 ahead of him. One call shifts by one line, so a longer jump
        // takes several.
        if (ahead > size / 2)
        {
            Move(lines[0], Copies * size * axis);
            (lines[0], lines[1], lines[2]) = (lines[1], lines[2], lines[0]);
        }
        else if (ahead < -size / 2)
        {
            Move(lines[2], -Copies * size * axis);
            (lines[0], lines[1], lines[2]) = (lines[2], lines[0], lines[1]);
        }
    }

    private void LocateUpDown(float y)
    {
        Shift(upDownTrans, y - upDownTrans[1].Position.Y, mapSize.Y, Vector2.UnitY);
        mapPosition = upDownTrans[1].Position.AsVector2();
    }

    private void LocateLeftRight(float x)
    {
        Shift(leftRightTrans, x - leftRightTrans[1].Position.X, mapSize.X, Vector2.UnitX);
        mapPosition = leftRightTrans[1].Position.AsVector2();
    }

    /// <summary>Tiles fall along the axis: the first one lies farthest ahead.</summary>
    private static void Shift(Node[] tiles, float ahead, float size, Vector2 axis)
    {
        // Index 0 is farthest ahead here, so on the way forward the last tile jumps, with size 12
        // from -12 to 24, and becomes the first.
        if (ahead > size / 2)
        {
            Move(tiles[2], Copies * size * axis);
            (tiles[0], tiles[1], tiles[2]) = (tiles[2], tiles[0], tiles[1]);
        }
        else if (ahead < -size / 2)
        {
            Move(tiles[0], -Copies * size * axis);
            (tiles[0], tiles[1], tiles[2]) = (tiles[1], tiles[2], tiles[0]);
        }
    }

    private static void Move(ReadOnlySpan<Node> tiles, Vector2 by)
    {
        foreach (var tile in tiles)
            Move(tile, by);
    }

    private static void Move(Node tile, Vector2 by) => tile.Position += new Vector3(by, 0);
}
