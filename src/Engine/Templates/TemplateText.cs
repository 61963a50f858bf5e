using System.Text;
using System.Xml;
using System.Xml.Linq;

namespace Vexa.Engine;

/// <summary>
/// Reads authored template files and unfolds them: shared styles, nested templates, and where each element came from.
/// In files a component is written <c>&lt;+Image/&gt;</c>; inside, its element is called <c>_Image</c>.
/// </summary>
/// <param name="findFile">The text of a file by its path without the ending.</param>
/// <param name="styleFiles">The paths of the files that hold the shared styles.</param>
public sealed class TemplateText(Func<string, string?> findFile, IReadOnlyList<string>? styleFiles = null)
{
    /// <summary>The attribute that keeps an element's file and line through baking.</summary>
    public const string PlaceAttribute = "_at";

    /// <summary>Tells on the top of a nested template which one it is.</summary>
    public const string UseAttribute = "_use";

    /// <summary>The attribute by which the top of a template names its class when that is not called like the file.</summary>
    public const string ClassAttribute = "class";

    public const string StyleFile = "Styles";

    /// <summary>What a new node says of its place, and one that only changes a part of a style does not.</summary>
    private static readonly HashSet<string> PlaceSettings = ["size", "position", "anchors", "dock", "margins", "pivot"];

    private readonly Dictionary<string, XElement> unfolded = [];
    private readonly HashSet<string> unfolding = [];
    private Dictionary<string, XElement>? styles;

    /// <summary>The tree of a template with all styles and nested templates in place.</summary>
    public XElement Unfold(string path)
    {
        if (unfolded.TryGetValue(path, out var known))
            return known;
        if (!unfolding.Add(path))
            throw new TemplateException([$"{path}.xml: the template contains itself ({string.Join(" > ", unfolding)} > {path})."]);
        try
        {
            var text = findFile(path) ?? throw new TemplateException([$"There is no template {path}.xml."]);
            var top = Parse(text, path + ".xml");
            top.Attribute(ClassAttribute)?.Remove();
            return unfolded[path] = Unfold(top);
        }
        finally
        {
            unfolding.Remove(path);
        }
    }

    /// <summary>Parses the text of one file; elements remember their line.</summary>
    public static XElement Parse(string text, string file)
    {
        try
        {
            var top = XElement.Parse(Mask(text), LoadOptions.SetLineInfo);
            foreach (var element in top.DescendantsAndSelf())
            {
                if (element.Attribute(PlaceAttribute) is null)
                    element.SetAttributeValue(PlaceAttribute, $"{file}:{((IXmlLineInfo)element).LineNumber}");
            }
            return top;
        }
        catch (XmlException error)
        {
            throw new TemplateException([$"{file}:{error.LineNumber}: {error.Message.Replace("'_", "'+")}"]);
        }
    }

    public static string PlaceOf(XElement element) => element.Attribute(PlaceAttribute)?.Value ?? "template";

    public static bool IsComponent(XElement element) => element.Name.LocalName[0] == '_';

    public static bool IsNode(XElement element) => char.IsUpper(element.Name.LocalName[0]);

    /// <summary>A plus sign cannot begin a name in XML; an underscore can, and the columns stay as they are.</summary>
    private static string Mask(string text)
    {
        var result = new StringBuilder(text);
        result.Replace("<+", "<_").Replace("</+", "</_");
        return result.ToString();
    }

    private XElement Unfold(XElement element)
    {
        var result = new XElement(element.Name, element.Attributes(), element.Nodes().SelectMany(static node =>
            node is XElement { Name.LocalName: "Repeat" } repeat ? TemplateRepeat.Unfold(repeat) : [node]).Select(node =>
            node is XElement child ? Unfold(child) : node));
        if (element.Name.LocalName == "Use")
            result = UnfoldUse(result);
        if (result.Attribute("style") is not { } attribute)
            return result;
        attribute.Remove();
        foreach (var name in attribute.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries).Reverse())
            result = Refine(FindStyle(name, element), result);
        return result;
    }

    private XElement UnfoldUse(XElement use)
    {
        var path = use.Attribute("template")?.Value
            ?? throw new TemplateException([$"{PlaceOf(use)}: <Use> needs the attribute template=\"…\"."]);
        use.Attribute("template")!.Remove();
        try
        {
            var result = Refine(Unfold(path), use);
            result.SetAttributeValue(UseAttribute, path);
            return result;
        }
        catch (TemplateException error) when (!error.Message.Contains(PlaceOf(use)))
        {
            throw new TemplateException([.. error.Mistakes, $"{PlaceOf(use)}: used here."]);
        }
    }

    private XElement FindStyle(string name, XElement user)
    {
        styles ??= ReadStyles();
        if (!styles.TryGetValue(name, out var found))
            throw new TemplateException([$"{PlaceOf(user)}: there is no style '{name}'.{SceneTypes.Alike(name, styles.Keys)}"]);
        var key = "style " + name;
        if (!unfolding.Add(key))
            throw new TemplateException([$"{PlaceOf(found)}: the style '{name}' contains itself."]);
        try
        {
            var result = Unfold(found);
            result.Attribute("style-name")!.Remove();
            return result;
        }
        finally
        {
            unfolding.Remove(key);
        }
    }

    private Dictionary<string, XElement> ReadStyles()
    {
        var read = new Dictionary<string, XElement>();
        foreach (var file in styleFiles ?? [StyleFile])
        {
            foreach (var style in findFile(file) is { } text ? Parse(text, file + ".xml").Elements() : [])
            {
                var name = style.Attribute("style-name")?.Value ?? throw new TemplateException([$"{PlaceOf(style)}: a style needs a style-name."]);
                if (!read.TryAdd(name, style))
                    throw new TemplateException([$"{PlaceOf(style)}: there is a style '{name}' already, at {PlaceOf(read[name])}."]);
            }
        }
        return read;
    }

    /// <summary>Lays an element over a base: its settings win, components of one class and nodes of one name merge, the rest is added. Nodes that are added never merge with each other.</summary>
    private static XElement Refine(XElement ground, XElement over)
    {
        var name = over.Name.LocalName == "Use" ? ground.Name : over.Name;
        var result = new XElement(name, ground.Attributes(), ground.Nodes());
        foreach (var attribute in over.Attributes())
            result.SetAttributeValue(attribute.Name, attribute.Value);
        if (over.Nodes().OfType<XText>().Any(static text => !string.IsNullOrWhiteSpace(text.Value)))
        {
            result.Nodes().OfType<XText>().Remove();
            result.Add(over.Nodes().OfType<XText>());
        }
        var below = ground.Elements().Count();
        foreach (var child in over.Elements())
        {
            var twin = result.Elements().Take(IsNode(child) ? below : int.MaxValue).FirstOrDefault(known => IsSame(known, child));
            if (twin is null)
            {
                CheckSpelling(ground, child);
                result.Add(child);
            }
            else
                twin.ReplaceWith(Refine(twin, child));
        }
        return result;
    }

    /// <summary>A misspelt part would stand beside the one that it was meant to change.</summary>
    private static void CheckSpelling(XElement ground, XElement added)
    {
        if (!IsNode(added) || added.Attribute("name")?.Value is not { } name || added.Attributes().Any(static setting => PlaceSettings.Contains(setting.Name.LocalName)))
            return;
        var parts = ground.Elements().Where(IsNode).Select(static part => part.Attribute("name")?.Value).OfType<string>();
        if (SceneTypes.Alike(name, parts, Math.Min(2, name.Length / 2)) is { Length: > 0 } proposal)
            throw new TemplateException([$"{PlaceOf(added)}: there is no part '{name}' here to be changed.{proposal} If it is a new one, give it a place or a size."]);
    }

    private static bool IsSame(XElement a, XElement b) =>
        IsComponent(b) || !IsNode(b)
            ? a.Name == b.Name
            : IsNode(a) && !IsComponent(a) && b.Attribute("name") is { } name && a.Attribute("name")?.Value == name.Value;
}
