/*
 * Turns SVG elements into Skia geometry. PathOf gives an outline in the element's own coordinates,
 * and PlaceOf gives the matrix that carries it into the picture, so a caller needs both to know
 * where a shape lies. Both read their values through Number and Numbers, and nothing is kept
 * between calls.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Reads outlines and places of SVG elements.</summary>
internal static partial class Shapes
{
    /// <summary>The outline of a filled shape, or none for lines, groups and texts.</summary>
    public static SKPath? PathOf(XElement shape)
    {
        using var path = new SKPathBuilder();
        switch (shape.Name.LocalName)
        {
            case "path":
                // Skia gives null for data it cannot parse, so null does not only mean another
                // kind of element.
                return SKPath.ParseSvgPathData((string?)shape.Attribute("d"));
            case "rect":
                var box = SKRect.Create(Number(shape, "x"), Number(shape, "y"), Number(shape, "width"), Number(shape, "height"));
                var round = Number(shape, "rx");
                // Without "ry" the corners are as high as they are wide: rx="4" alone rounds them
                // 4 by 4.
                path.AddRoundRect(box, round, shape.Attribute("ry") is null ? round : Number(shape, "ry"));
                break;
            case "circle":
                path.AddCircle(Number(shape, "cx"), Number(shape, "cy"), Number(shape, "r"));
                break;
            case "ellipse":
                float rx = Number(shape, "rx"), ry = Number(shape, "ry");
                path.AddOval(SKRect.Create(Number(shape, "cx") - rx, Number(shape, "cy") - ry, 2 * rx, 2 * ry));
                break;
            case "polygon":
                var points = Numbers((string?)shape.Attribute("points") ?? "");
                // Each two numbers make a point, so "0,0 10,0 10,5" is a closed triangle. An odd
                // count throws at the last, lonely number.
                path.AddPoly([.. points.Chunk(2).Select(point => new SKPoint(point[0], point[1]))], true);
                break;
            default:
                return null;
        }
        return path.Detach();
    }

    /// <summary>From the element's own coordinates to those of the picture.</summary>
    public static SKMatrix PlaceOf(XElement element)
    {
        var place = SKMatrix.Identity;
        // Goes from the element outwards, and each outer matrix goes on the left, to act after the
        // inner ones. With scale(2) inside a group's translate(10), x = 3 becomes 6 and then 16;
        // the other way round it would be 26.
        foreach (var level in element.AncestorsAndSelf())
            place = SKMatrix.Concat(Transform((string?)level.Attribute("transform")), place);
        return place;
    }

    private static SKMatrix Transform(string? text)
    {
        var all = SKMatrix.Identity;
        foreach (Match step in Step().Matches(text ?? ""))
        {
            var n = Numbers(step.Groups[2].Value);
            // Values left out follow SVG: translate(5) moves along x only, while scale(2) scales
            // both ways. "matrix" lists its numbers by column and SKMatrix takes them by row,
            // hence the order 0, 2, 4. Other names, such as skewX, change nothing.
            var one = step.Groups[1].Value switch
            {
                "translate" => SKMatrix.CreateTranslation(n[0], n.Length > 1 ? n[1] : 0),
                "scale" => SKMatrix.CreateScale(n[0], n.Length > 1 ? n[1] : n[0]),
                "rotate" => n.Length > 1 ? SKMatrix.CreateRotationDegrees(n[0], n[1], n[2]) : SKMatrix.CreateRotationDegrees(n[0]),
                "matrix" => new SKMatrix(n[0], n[2], n[4], n[1], n[3], n[5], 0, 0, 1),
                _ => SKMatrix.Identity,
            };
            // The step written last acts first on a point, as if each step were a group around the
            // next.
            all = SKMatrix.Concat(all, one);
        }
        return all;
    }

    /// <summary>
    /// A missing attribute counts as 0, so a circle without "cx" and "cy" lies around the origin.
    /// </summary>
    public static float Number(XElement element, string attribute) =>
        AuthoredNumber.Read((string?)element.Attribute(attribute) ?? "0");

    public static float[] Numbers(string text) =>
        [.. text.Split([' ', ',', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(AuthoredNumber.Read)];

    /// <summary>
    /// Group 1 is the name and group 2 all between the brackets: "rotate(45 10 10)" gives "rotate"
    /// and "45 10 10".
    /// </summary>
    [GeneratedRegex(@"(\w+)\(([^)]*)\)")]
    private static partial Regex Step();
}
