using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;

namespace Vexa.Forge;

/// <summary>Finds what a drawing would leave out without a word: misspelt elements and colours, lost links, broken paths.</summary>
internal static partial class DrawingCheck
{
    private static readonly string[] Elements =
    [
        "svg", "g", "defs", "path", "rect", "circle", "ellipse", "line", "polyline", "polygon", "image", "use", "clipPath", "mask",
        "linearGradient", "radialGradient", "stop",
    ];

    /// <param name="element">One element of the drawing.</param>
    /// <param name="ids">The names that its links may lead to.</param>
    /// <returns>What is wrong with the element, or none.</returns>
    public static string? Find(XElement element, IReadOnlySet<string> ids)
    {
        if (!Elements.Contains(element.Name.LocalName))
            return $"a drawing has no <{element.Name.LocalName}>; it has {string.Join(", ", Elements)}";
        foreach (var attribute in element.Attributes())
        {
            var (name, value) = (attribute.Name.LocalName, attribute.Value);
            if (Link().Match(value) is { Success: true } link)
            {
                if (!ids.Contains(link.Groups[1].Value))
                    return $"{name}=\"{value}\" leads nowhere: nothing here has id=\"{link.Groups[1].Value}\"";
            }
            else if (name is "fill" or "stroke" or "stop-color" && !Colour().IsMatch(value))
            {
                return $"{name}=\"{value}\" is no colour; write #RRGGBB, none or url(#name)";
            }
            else if (name == "d")
            {
                using var path = SKPath.ParseSvgPathData(value);
                if (path is null)
                    return "this path cannot be read; look for a missing number or letter";
            }
        }
        return null;
    }

    [GeneratedRegex(@"^url\(#(.+)\)$")]
    private static partial Regex Link();

    [GeneratedRegex("^(none|#([0-9A-Fa-f]{3}|[0-9A-Fa-f]{6}|[0-9A-Fa-f]{8}))$")]
    private static partial Regex Colour();
}
