using System.Globalization;
using System.Text;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Vexa.Forge;

/// <summary>An SVG source: a whole picture, or the named parts of one.</summary>
public sealed class Drawing
{
    private readonly XElement root;

    public Drawing(string path, Palette palette)
    {
        Path = path;
        try
        {
            root = XDocument.Load(path, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException error)
        {
            throw new ContentException($"{path}:{error.LineNumber}: {error.Message}");
        }
        foreach (var element in root.DescendantsAndSelf().ToArray())
        {
            if (palette.Paint(element) is { } missing)
                throw Mistake(element, $"there is no look \"{missing}\" in palette.css");
        }
        var box = Numbers("viewBox") ?? throw Mistake(root, "give the picture a viewBox; it says its size in canvas units");
        Box = SKRect.Create(box[0], box[1], box[2], box[3]);
        root.SetAttributeValue("width", box[2]);
        root.SetAttributeValue("height", box[3]);
    }

    public string Path { get; }

    /// <summary>The drawn area in canvas units.</summary>
    public SKRect Box { get; }

    /// <summary>Names of the groups that stand directly below the root.</summary>
    public IEnumerable<string> Parts => root.Elements().Select(part => (string?)part.Attribute("id")).OfType<string>();

    /// <summary>Numbers of an attribute on the root, or none.</summary>
    public float[]? Numbers(string attribute)
    {
        if (root.Attribute(attribute) is not { } text)
            return null;
        try
        {
            return [.. text.Value.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(number => float.Parse(number, CultureInfo.InvariantCulture))];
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
            only.Elements().Where(element => (string?)element.Attribute("id") is { } id && id != part).Remove();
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

    private ContentException Mistake(XElement element, string what) => new($"{Path}:{((IXmlLineInfo)element).LineNumber}: {what}");
}
