using System.Numerics;
using System.Runtime.InteropServices;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>What a graphic consists of, in its panel's own axes: pieces with four corners. Allocates only to grow.</summary>
public sealed class Geometry
{
    private readonly List<Piece> pieces = [];
    private readonly List<(Vector2 Place, Colour Colour)> points = [];

    /// <summary>A part of a graphic: where it lies, what it shows of which texture, and its own colours.</summary>
    public readonly record struct Piece(Corners Corners, Corners Region, Texture? Texture, CornerColours Colour, Rect Part);

    public int Count => pieces.Count;

    public void Clear()
    {
        pieces.Clear();
        points.Clear();
    }

    /// <summary>Any four corners with the piece of a texture that they show.</summary>
    public void Add(in Corners corners, in Corners region, Texture? texture, in CornerColours colour, in Rect part = default) =>
        pieces.Add(new Piece(corners, region, texture, colour, part));

    /// <summary>Adds a corner for triangles and gives its number.</summary>
    public int AddPoint(Vector2 place) => AddPoint(place, Colour.White);

    public int AddPoint(Vector2 place, Colour colour)
    {
        points.Add((place, colour));
        return points.Count - 1;
    }

    /// <summary>Fills the triangle between three points.</summary>
    public void AddTriangle(int first, int second, int third)
    {
        var (a, b, c) = (points[first], points[second], points[third]);
        var corners = new Corners(a.Place, b.Place, c.Place, c.Place);
        pieces.Add(new Piece(corners, default, null, new CornerColours(a.Colour, b.Colour, c.Colour, c.Colour), default));
    }

    internal void Draw(in DrawContext context, Colour tint, in Effects effects)
    {
        var quad = context.NewQuad();
        quad.Effects = effects;
        tint = tint.Fade(context.Alpha);
        foreach (ref readonly var piece in CollectionsMarshal.AsSpan(pieces))
        {
            quad.Corners = piece.Corners.Transform(context.World);
            quad.Region = piece.Region;
            quad.Texture = piece.Texture;
            quad.Part = piece.Part;
            var own = piece.Colour;
            quad.Colour = own.BottomLeft == Colour.White && own == Colour.White
                ? tint
                : new CornerColours(own.BottomLeft * tint, own.TopLeft * tint, own.TopRight * tint, own.BottomRight * tint);
            context.List.Add(quad);
        }
    }
}
