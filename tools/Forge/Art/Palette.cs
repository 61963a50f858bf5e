using System.Text.RegularExpressions;
using System.Xml.Linq;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>The colours and outlines that all drawings share, kept as the style sheet that a browser reads too.</summary>
public sealed partial class Palette
{
    private readonly Dictionary<string, (string Name, string Value)[]> looks = [];

    /// <summary>What drawings wear in place of plain colours of their own.</summary>
    private readonly Dictionary<string, (string Colour, string For)> exchanged = new(StringComparer.OrdinalIgnoreCase);

    private readonly HashSet<string> unseen = [];

    private Palette(Palette other) => looks = new(other.looks);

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

    /// <summary>What was to wear another colour, and has not been in any drawing so far.</summary>
    public IReadOnlySet<string> Unseen => unseen;

    /// <summary>The same looks, some in the colours of others: "green" as "purple" with its lit and shaded tones, or "3F9E55" as "7C3FD0".</summary>
    public Palette Recoloured(PuppetText puppet)
    {
        var other = new Palette(this);
        foreach (var (from, to) in puppet.Colours)
        {
            other.unseen.Add(from);
            if (IsPlain(from) && IsPlain(to))
            {
                other.exchanged['#' + from] = ('#' + to, from);
                continue;
            }
            if (!looks.TryGetValue(from, out var old) || !looks.TryGetValue(to, out var look))
                throw new ContentException($"{puppet.Path}:1: there is no look \"{(looks.ContainsKey(from) ? to : from)}\" in palette.css");
            other.looks[from] = look;
            foreach (var (name, value) in old.Where(static pair => pair.Value.StartsWith('#')))
            {
                if (look.FirstOrDefault(pair => pair.Name == name).Value is { } tone)
                    other.exchanged.TryAdd(value, (tone, from));
            }
        }
        return other;
    }

    private bool IsPlain(string colour) => colour.Length == 6 && !looks.ContainsKey(colour) && colour.All(char.IsAsciiHexDigit);

    /// <summary>Writes the looks that an element names into its own attributes, the last one winning, and lets the light fall on it.</summary>
    /// <returns>The name of a look that does not exist, or none.</returns>
    public string? Paint(XElement element)
    {
        foreach (var attribute in exchanged.Count == 0 ? [] : element.Attributes())
        {
            if (!exchanged.TryGetValue(attribute.Value, out var other))
                continue;
            attribute.Value = other.Colour;
            unseen.Remove(other.For);
        }
        if (element.Attribute("class") is not { } names)
            return null;
        string? light = null, shade = null;
        var depth = 1f;
        foreach (var name in names.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!looks.TryGetValue(name, out var look))
                return name;
            unseen.Remove(name);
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
