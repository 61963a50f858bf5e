/*
 * Walks a template's nodes and makes a field of each one marked by its name. Of starts the walk,
 * Collect goes down the tree and builds the paths, Take checks the name, and TypeOf picks the type
 * from the prefix and the components on the node. A node that fails a check gets no field but a
 * line in Mistakes, and the walk goes on, so one run can tell several mistakes.
 */
using System.Xml.Linq;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Finds the bound nodes of a template and what each field is to hold: the component that its prefix names.</summary>
public sealed class BoundFields(Func<string, bool> hasFieldsOfItsOwn)
{
    private const string Mark = "m_";

    /// <summary>Prefixes that are shorter than the names of components, or come from elsewhere.</summary>
    private static readonly Dictionary<string, string> Kinds = new(StringComparer.OrdinalIgnoreCase)
    {
        ["btn"] = "Button", ["text"] = "Label", ["img"] = "Image", ["list"] = "ListView", ["scroll"] = "ScrollView",
        ["scrollViewEx"] = "ListView", ["input"] = "InputField", ["uiAnimator"] = "PanelAnimator", ["uiAnim"] = "PanelAnimator",
        ["animation"] = "Animator", ["grid"] = "Arrange", ["group"] = "ToggleGroup",
    };

    /// <summary>Prefixes of fields that hold the node itself.</summary>
    private static readonly HashSet<string> Nodes = new(StringComparer.OrdinalIgnoreCase) { "go", "tf", "rect" };

    /// <summary>
    /// Grows over all calls of Of on this object; an empty answer from Of alone does not tell
    /// whether something went wrong.
    /// </summary>
    public List<string> Mistakes { get; } = [];

    public IReadOnlyList<BoundField> Of(XElement template)
    {
        // New for each call, so names must differ within one template but may return in another.
        var found = new Dictionary<string, BoundField>();
        Collect(template, "", found);
        return [.. found.Values];
    }

    private void Collect(XElement element, string path, Dictionary<string, BoundField> found)
    {
        // The template's root is never bound itself, and components are passed over with all that
        // lies in them.
        foreach (var child in element.Elements().Where(static child => TemplateText.IsNode(child) && !TemplateText.IsComponent(child)))
        {
            var name = child.Attribute("name")?.Value ?? child.Name.LocalName;
            if (name.StartsWith(Mark, StringComparison.Ordinal))
                Take(child, name, path + name, found);
            // A node that uses a template with fields of its own can be bound, but what stands
            // below it is left out. Below other nodes the path grows: m_btn_Ok under Panel is
            // found at "Panel/m_btn_Ok".
            if (child.Attribute(TemplateText.UseAttribute) is not { } use || !hasFieldsOfItsOwn(use.Value))
                Collect(child, $"{path}{name}/", found);
        }
    }

    private void Take(XElement node, string name, string path, Dictionary<string, BoundField> found)
    {
        var place = TemplateText.PlaceOf(node);
        // The first node keeps the name. A rejected node is not remembered, so its name stays free
        // for a later one.
        if (found.TryGetValue(name, out var twin))
            Mistakes.Add($"{place}: another node is called {name} already, at {twin.Place}.");
        else if (!name.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter == '_'))
            Mistakes.Add($"{place}: {name} cannot be the name of a field.");
        else if (TypeOf(node, name) is { } type)
            found.Add(name, new BoundField(name, type, path, place));
    }

    private string? TypeOf(XElement node, string name)
    {
        // The prefix ends at the next underscore: m_btn_Close has "btn" and so needs a Button on
        // its node.
        var prefix = name[Mark.Length..].Split('_')[0];
        if (Nodes.Contains(prefix))
            return node.Name.LocalName;
        // Component elements carry one leading character that is not part of the kind's name.
        var carried = node.Elements().Where(TemplateText.IsComponent).Select(static component => component.Name.LocalName[1..]).ToArray();
        // A prefix that is not listed stands for itself, so m_slider_Volume asks for a component
        // called "slider", in any case. The field's type takes the component's own spelling.
        var wanted = Kinds.GetValueOrDefault(prefix, prefix);
        if (carried.FirstOrDefault(kind => kind.Equals(wanted, StringComparison.OrdinalIgnoreCase)) is { } type)
            return type;
        Mistakes.Add($"{TemplateText.PlaceOf(node)}: {name} needs a {wanted}; it has {(carried.Length > 0 ? string.Join(", ", carried) : "no component")}. m_go_ would bind the node itself.");
        return null;
    }
}
