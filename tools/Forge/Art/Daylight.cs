using System.Xml.Linq;
using SkiaSharp;

namespace Vexa.Forge;

/// <summary>Gives every shape the same light from the upper left: a lit edge there, a shaded one opposite, the outline on top.</summary>
internal static class Daylight
{
    private const float ShadeDepth = 0.13f, LightDepth = 0.07f, Deepest = 9, Shallowest = 1;
    private static readonly SKPoint Direction = new(0.62f, 0.78f);
    private static readonly string[] OfTheWhole = ["id", "transform", "opacity", "display", "clip-path"];

    /// <param name="depth">How much wider than on other figures the edges of a large one may be.</param>
    public static void Fall(XElement shape, string light, string shade, float depth)
    {
        if (Shapes.PathOf(shape) is not { } path)
            return;
        using (path)
        {
            var size = Math.Min(path.Bounds.Width, path.Bounds.Height);
            var toShape = Shapes.PlaceOf(shape).Invert();
            var from = toShape.MapVector(Direction.X, Direction.Y);
            var space = shape.Name.Namespace;
            var group = new XElement(space + "g");
            foreach (var name in OfTheWhole)
            {
                group.SetAttributeValue(name, (string?)shape.Attribute(name));
                shape.SetAttributeValue(name, null);
            }
            var outline = new XElement(shape);
            outline.SetAttributeValue("fill", "none");
            shape.SetAttributeValue("stroke", "none");
            shape.ReplaceWith(group);
            group.Add(shape,
                Edge(space, path, from, -Math.Clamp(size * ShadeDepth, Shallowest, Deepest * depth), shade),
                Edge(space, path, from, Math.Clamp(size * LightDepth, Shallowest, Deepest * depth), light));
            if (outline.Attribute("stroke") is not null)
                group.Add(outline);
        }
    }

    /// <summary>What a shape leaves uncovered when it is moved along the light.</summary>
    private static XElement Edge(XNamespace space, SKPath path, SKPoint direction, float way, string colour)
    {
        using var moved = new SKPath(path);
        moved.Transform(SKMatrix.CreateTranslation(direction.X * way, direction.Y * way));
        using var edge = path.Op(moved, SKPathOp.Difference);
        return new XElement(space + "path", new XAttribute("fill", colour), new XAttribute("d", edge.ToSvgPathData()));
    }
}
