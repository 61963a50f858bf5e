/*
 * Loads an SVG into an XML tree, checks and paints its elements, and renders the whole or one
 * top-level group to a bitmap. The constructor's order matters: DrawingCheck judges an element
 * before Palette changes it, and only then are images replaced by the contents of other drawings,
 * each loaded through this same constructor. The tree is the state that the methods share; Render
 * works on a copy of it, while Frame changes it for good. Mistakes in the source end as a
 * ContentException with path and line.
 */
using System.Text;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Vexa.Forge;

/// <summary>An SVG source: a whole picture, or the named parts of one.</summary>
public sealed partial class Drawing
{
    private readonly XElement root;

    public Drawing(string path, Palette palette)
    {
        Path = path;
        try
        {
            // Without the line info, Mistake could not say where an element stands.
            root = XDocument.Load(path, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException error)
        {
            throw new ContentException($"{path}:{error.LineNumber}: {error.Message}");
        }
        var ids = root.Descendants().Select(static element => (string?)element.Attribute("id")).OfType<string>().ToHashSet();
        // Painting may replace an element by a group with added edges, so the loop runs over a
        // list made beforehand; the added shapes are neither checked nor painted again.
        foreach (var element in root.DescendantsAndSelf().ToArray())
        {
            if (DrawingCheck.Find(element, ids) is { } wrong)
                throw Mistake(element, wrong);
            if (palette.Paint(element) is { } missing)
                throw Mistake(element, $"there is no look \"{missing}\" in palette.css");
        }
        // Comes after the loop because the other drawing has been checked and painted already, and
        // its links would be judged against the ids of this one.
        foreach (var image in root.Descendants(root.Name.Namespace + "image").ToArray())
            TakeIn(image, palette);
        var box = Numbers("viewBox") ?? throw Mistake(root, "give the picture a viewBox; it says its size in canvas units");
        Box = SKRect.Create(box[0], box[1], box[2], box[3]);
        // With width and height equal to the box, a canvas unit is one pixel until Render scales
        // it.
        root.SetAttributeValue("width", box[2]);
        root.SetAttributeValue("height", box[3]);
    }

    /// <summary>
    /// Hides System.IO.Path within this class, hence the full names below.
    /// </summary>
    public string Path { get; }

    /// <summary>The drawn area in canvas units.</summary>
    public SKRect Box { get; private set; }

    /// <summary>Names of the groups that stand directly below the root.</summary>
    public IEnumerable<string> Parts => root.Elements().Select(part => (string?)part.Attribute("id")).OfType<string>();

    /// <summary>Numbers of an attribute on the root, or none.</summary>
    public float[]? Numbers(string attribute)
    {
        if (root.Attribute(attribute) is not { } text)
            return null;
        try
        {
            return Shapes.Numbers(text.Value);
        }
        catch (FormatException)
        {
            throw Mistake(root, $"{attribute} must be numbers, not \"{text.Value}\"");
        }
    }

    public bool Has(string attribute) => root.Attribute(attribute) is not null;

    /// <summary>The picture, or one part of it, at a number of pixels a canvas unit.</summary>
    public SKBitmap Render(float density, string? part = null)
    {
        var only = new XElement(root);
        if (part is not null)
        {
            // Elements without an id, such as shared defs, stay, since the part may link to them.
            only.Elements().Where(element => (string?)element.Attribute("id") is { } id && id != part).Remove();
            // A part hidden in the whole picture is still drawn when asked for by name. Single
            // throws unless exactly one group has that name, so callers look in Parts first.
            only.Elements().Single(element => (string?)element.Attribute("id") == part).Attribute("display")?.Remove();
        }
        using var svg = new SKSvg();
        using var text = new MemoryStream(Encoding.UTF8.GetBytes(only.ToString(SaveOptions.DisableFormatting)));
        var picture = svg.Load(text) ?? throw Mistake(root, "this cannot be drawn");
        var bitmap = new SKBitmap((int)MathF.Ceiling(Box.Width * density), (int)MathF.Ceiling(Box.Height * density));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(density);
        canvas.DrawPicture(picture);
        return bitmap;
    }

    /// <summary>Makes it a square picture of that size, with everything in its middle.</summary>
    public void Frame(float size)
    {
        // A box of 0 0 100 60 becomes the viewBox 0 -20 100 100. Afterwards Box starts at nought
        // and has the new size, so it no longer tells where things lie in the drawing.
        var side = MathF.Max(Box.Width, Box.Height);
        root.SetAttributeValue("viewBox", FormattableString.Invariant($"{Box.MidX - side / 2} {Box.MidY - side / 2} {side} {side}"));
        root.SetAttributeValue("width", size);
        root.SetAttributeValue("height", size);
        Box = SKRect.Create(size, size);
    }

    /// <summary>Other drawings that a drawing takes in, and what those take in.</summary>
    public static IReadOnlySet<string> TakenIn(string path)
    {
        // Also serves as the list of visited files, which ends the recursion when drawings refer
        // to each other. The starting path gets in only if something leads back to it; TakeIn
        // relies on that.
        var found = new HashSet<string>();
        Collect(path);
        return found;

        void Collect(string drawing)
        {
            foreach (Match match in Reference().Matches(File.ReadAllText(drawing)))
            {
                var other = System.IO.Path.GetFullPath(match.Groups[1].Value, System.IO.Path.GetDirectoryName(drawing)!);
                if (File.Exists(other) && found.Add(other))
                    Collect(other);
            }
        }
    }

    /// <summary>Puts another drawing where an image names it, as large as the image is wide; or the part named behind "#", hidden or not.</summary>
    private void TakeIn(XElement image, Palette palette)
    {
        var link = ((string?)image.Attribute("href") ?? "").Split('#');
        var path = System.IO.Path.Combine(System.IO.Path.GetDirectoryName(Path)!, link[0]);
        if (!File.Exists(path))
            throw Mistake(image, $"there is no drawing \"{link[0]}\"");
        // Must come before the other drawing is loaded, or the constructors would call each other
        // without end.
        if (TakenIn(Path).Contains(System.IO.Path.GetFullPath(Path)))
            throw Mistake(image, "the drawing takes in itself");
        var other = new Drawing(path, palette);
        if (link.Length > 1 && !other.Parts.Contains(link[1]))
            throw Mistake(image, $"\"{link[0]}\" has no part \"{link[1]}\"; it has {string.Join(", ", other.Parts)}");
        var taken = other.root.Elements().Where(part => link.Length == 1 || (string?)part.Attribute("id") == link[1]).ToArray();
        if (link.Length > 1)
            taken[0].SetAttributeValue("display", null);
        // Only the width decides the scale: an image 50 wide showing a box 200 wide gives 0.25.
        // The transform works from right to left: the box's corner goes to the origin, is scaled,
        // then moved to x and y.
        var size = Shapes.Number(image, "width") / other.Box.Width;
        var (x, y) = (Shapes.Number(image, "x"), Shapes.Number(image, "y"));
        image.ReplaceWith(new XElement(root.Name.Namespace + "g",
            new XAttribute("transform", FormattableString.Invariant($"translate({x} {y}) scale({size}) translate({-other.Box.Left} {-other.Box.Top})")),
            taken));
    }

    /// <summary>
    /// Stops at "#", so the group holds the file alone, without the part's name.
    /// </summary>
    [GeneratedRegex("<image[^>]* href=[\"']([^\"'#]+)")]
    private static partial Regex Reference();

    private ContentException Mistake(XElement element, string what) => new($"{Path}:{((IXmlLineInfo)element).LineNumber}: {what}");
}
