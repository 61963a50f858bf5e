using System.Text.RegularExpressions;
using System.Xml.Linq;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>The colours and outlines that all drawings share, kept as the style sheet that a browser reads too.</summary>
public sealed partial class Palette
{
    private readonly Dictionary<string, (string Name, string Value)[]> looks = [];

    public Palette(string path)
    {
        foreach (Match rule in Rule().Matches(File.ReadAllText(path)))
        {
            looks[rule.Groups[1].Value] = [.. rule.Groups[2].Value
                .Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
                .Select(line => line.Split(':', 2, StringSplitOptions.TrimEntries))
                .Select(pair => (pair[0], pair[1]))];
        }
    }

    /// <summary>Writes the looks that an element names into its own attributes, the last one winning, and lets the light fall on it.</summary>
    /// <returns>The name of a look that does not exist, or none.</returns>
    public string? Paint(XElement element)
    {
        if (element.Attribute("class") is not { } names)
            return null;
        string? light = null, shade = null;
        var depth = 1f;
        foreach (var name in names.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!looks.TryGetValue(name, out var look))
                return name;
            foreach (var (key, value) in look)
            {
                if (key == "--light")
                    light = value;
                else if (key == "--shade")
                    shade = value;
                else if (key == "--depth")
                    depth = AuthoredNumber.Read(value);
                else
                    element.SetAttributeValue(key, value);
            }
        }
        names.Remove();
        if (light is not (null or "none") && shade is not null)
            Daylight.Fall(element, light, shade, depth);
        return null;
    }

    [GeneratedRegex(@"\.([\w-]+)\s*\{([^}]*)\}")]
    private static partial Regex Rule();
}
