/*
 * Turns a sprite and a shape into rectangles with matching texture corners and adds them to a
 * Geometry. The constructor settles the shape and, for a sliced sprite, how far its borders
 * shrink; Build then lays out a grid of three by three cells, or repeated tiles. Either way a
 * piece is first cut to the visible rectangle, and its share of the sprite is cut alike, before
 * Add hands it on. ToSprite answers the reverse question, which point of the sprite shows at a
 * place, from the same borders.
 */
using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>Cuts a sprite into the pieces with which it covers a rectangle: one, nine, or as many as fit.</summary>
internal readonly ref struct Pieces
{
    private const int MostTiles = 4096;

    /// <summary>Height of the bands in which a squeezed side shows its picture.</summary>
    private const float BandSize = 2;

    private readonly Sprite? sprite;
    private readonly ImageShape shape;
    private readonly Vector2 size;
    /// <summary>
    /// The first is in the sprite's own pixels, the second is the same after shrinking by scale.
    /// Both stay zero unless the shape is Sliced.
    /// </summary>
    private readonly Border own, border;
    private readonly float scale;

    /// <summary>
    /// Build lays its pieces out by this size, but Add takes their shares of area.Size, so the two
    /// have to agree.
    /// </summary>
    public Pieces(Sprite? sprite, ImageShape shape, Vector2 size)
    {
        (this.sprite, this.size) = (sprite, size);
        // With the borders left at zero, only the middle cell of the grid in Build has any extent,
        // and it shows the whole sprite.
        this.shape = sprite is null || shape == ImageShape.Sliced && sprite.Border.IsEmpty ? ImageShape.Plain : shape;
        if (this.shape != ImageShape.Sliced)
            return;
        own = sprite!.Border;
        // Borders of 30 and 30 in a width of 40 ask for 40 / 60, about 0.67. The smaller answer of
        // the two axes counts, and it is 1 at most, so borders shrink but do not grow.
        scale = MathF.Min(Squeeze(own.Left + own.Right, size.X), Squeeze(own.Bottom + own.Top, size.Y)); // alike both ways, or what is round turns flat
        border = new Border(own.Left * scale, own.Bottom * scale, own.Right * scale, own.Top * scale);
    }

    /// <summary>Adds what lies within <paramref name="visible"/>.</summary>
    public void Build(Geometry geometry, in Rect area, in Rect visible)
    {
        if (shape == ImageShape.Tiled)
        {
            BuildTiles(geometry, area, visible);
            return;
        }
        ReadOnlySpan<float> xs = [0, border.Left, size.X - border.Right, size.X];
        ReadOnlySpan<float> ys = [0, border.Bottom, size.Y - border.Top, size.Y];
        // Without a sprite the size counts as 1 by 1, which keeps the divisions below defined.
        var whole = sprite?.Size ?? Vector2.One;
        ReadOnlySpan<float> fromX = [0, own.Left / whole.X, 1 - own.Right / whole.X, 1];
        ReadOnlySpan<float> fromY = [0, own.Bottom / whole.Y, 1 - own.Top / whole.Y, 1];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var piece = new Rect(new Vector2(xs[column], ys[row]), new Vector2(xs[column + 1], ys[row + 1]));
                var from = new Rect(new Vector2(fromX[column], fromY[row]), new Vector2(fromX[column + 1], fromY[row + 1]));
                // Corners and the centre are mapped in one piece, and so is every cell of a shape
                // that is not sliced. The four sides also need the axis along which they run:
                // upwards in the middle row, across in the middle column.
                if (shape != ImageShape.Sliced || (row == 1) == (column == 1))
                    AddCut(geometry, area, visible, piece, from);
                else
                    AddSide(geometry, area, visible, piece, from, row == 1 ? Vector2.UnitY : Vector2.UnitX);
            }
        }
    }

    /// <summary>The point of the sprite, from 0 to 1, that shows at a place counted from the lower left corner.</summary>
    public Vector2 ToSprite(Vector2 place)
    {
        if (sprite is null || size.X <= 0 || size.Y <= 0)
            return Vector2.Zero;
        if (shape == ImageShape.Plain)
            return place / size;
        if (shape == ImageShape.Tiled)
            return new Vector2(place.X / sprite.Size.X % 1, place.Y / sprite.Size.Y % 1);
        return new Vector2(
            Along(place.X, size.X, border.Left, border.Right, own.Left, own.Right, sprite.Size.X),
            Along(place.Y, size.Y, border.Bottom, border.Top, own.Bottom, own.Top, sprite.Size.Y));
    }

    private static float Squeeze(float needed, float given) => needed > given && needed > 0 ? MathF.Max(0, given) / needed : 1;

    private static float Along(float at, float length, float first, float last, float ownFirst, float ownLast, float ownLength)
    {
        // With a length of 200, borders of 20 in both and a sprite 100 long, place 10 gives 0.1,
        // place 100 gives (20 + 0.5 * 60) / 100 = 0.5 and place 190 gives 0.9. A border of zero is
        // not divided by for places within the length.
        if (at < first)
            return at / first * ownFirst / ownLength;
        if (at > length - last)
            return 1 - (length - at) / last * ownLast / ownLength;
        var middle = length - first - last;
        return (ownFirst + (middle > 0 ? (at - first) / middle : 0) * (ownLength - ownFirst - ownLast)) / ownLength;
    }

    private void BuildTiles(Geometry geometry, in Rect area, in Rect visible)
    {
        var step = sprite!.Size;
        // Past the limit nothing is drawn at all, rather than a part of the tiles.
        if (step.X <= 0 || step.Y <= 0 || size.X / step.X * (size.Y / step.Y) > MostTiles)
            return;
        // The small margin keeps rounding from starting a sliver at the far edge: a width of 100
        // in steps of 50 gives tiles at 0 and 50 only.
        for (var y = 0f; y < size.Y - 0.01f; y += step.Y)
        {
            for (var x = 0f; x < size.X - 0.01f; x += step.X)
            {
                var tile = new Rect(area.Min + new Vector2(x, y), area.Min + new Vector2(x, y) + step);
                // The last tile of a row or column may stick out of the area, so it is cut to that
                // as well.
                var shown = tile.Intersect(visible).Intersect(area);
                if (shown != Rect.Nowhere)
                    Add(geometry, area, shown, (shown.Min - tile.Min) / step, (shown.Max - tile.Min) / step);
            }
        }
    }

    /// <summary>
    /// A side between two corners. Reduced further along than across, it would be read from a smaller copy of the picture, and its
    /// outline would be a blur between sharp corners: then it shows the picture in bands that are reduced as the corners are.
    /// </summary>
    private void AddSide(Geometry geometry, in Rect area, in Rect visible, in Rect piece, in Rect from, Vector2 way)
    {
        var length = Vector2.Dot(piece.Size, way);
        // The share of the side's picture that has room at the corners' scale: a side 10 long,
        // whose picture is 40 long, shows 0.25 of it at scale 1. A scale of 0 gives infinity and
        // so takes the undivided way, where AddCut drops the empty piece.
        var shown = length / scale / Vector2.Dot(sprite!.Size * from.Size, way);
        if (length <= 0 || !(shown < 1))
        {
            AddCut(geometry, area, visible, piece, from);
            return;
        }
        var bands = (int)MathF.Ceiling(length / BandSize);
        for (var i = 0; i < bands; i++)
        {
            var (first, last) = ((float)i / bands, (i + 1f) / bands);
            // Each band shows a slice around its own middle. In the example above there are 5
            // bands; the first covers 0 to 0.2 of the side and shows 0.075 to 0.125 of the
            // picture, which is 2 pixels on 2 units.
            var (middle, reach) = ((first + last) / 2, shown / bands / 2);
            AddCut(geometry, area, visible, Part(piece, way, first, last), Part(from, way, middle - reach, middle + reach));
        }
    }

    /// <summary>
    /// The axis is 1 along the side and 0 across it, so the extent across stays whole.
    /// </summary>
    private static Rect Part(in Rect whole, Vector2 way, float first, float last) =>
        new(whole.Min + whole.Size * way * first, whole.Max - whole.Size * way * (1 - last));

    private void AddCut(Geometry geometry, in Rect area, in Rect visible, in Rect piece, in Rect from)
    {
        // Empty cells are usual, from borders of zero or from squeezed borders that leave no
        // middle, and they must go before the division by the piece's size.
        if (piece.Width <= 0 || piece.Height <= 0)
            return;
        var place = new Rect(area.Min + piece.Min, area.Min + piece.Max);
        var shown = place.Intersect(visible);
        if (shown != Rect.Nowhere)
            Add(geometry, area, shown, from.Min + (shown.Min - place.Min) / piece.Size * from.Size, from.Min + (shown.Max - place.Min) / piece.Size * from.Size);
    }

    private void Add(Geometry geometry, in Rect area, in Rect shown, Vector2 from, Vector2 to)
    {
        var part = new Rect((shown.Min - area.Min) / area.Size, (shown.Max - area.Min) / area.Size);
        var region = sprite is null ? default : RegionOf(sprite, from, to);
        geometry.Add(new Corners(shown), region, sprite?.Texture, Colour.White, part);
    }

    /// <summary>The texture corners of a part of a sprite.</summary>
    internal static Corners RegionOf(Sprite sprite, Vector2 from, Vector2 to) => new(
        PointOf(sprite, from), PointOf(sprite, new Vector2(from.X, to.Y)),
        PointOf(sprite, to), PointOf(sprite, new Vector2(to.X, from.Y)));

    internal static Vector2 PointOf(Sprite sprite, Vector2 place)
    {
        var region = sprite.Region;
        // Two edges from the lower left corner span the region, so a sprite that lies turned in
        // its texture is read correctly too.
        return region.BottomLeft + (region.BottomRight - region.BottomLeft) * place.X + (region.TopLeft - region.BottomLeft) * place.Y;
    }
}
