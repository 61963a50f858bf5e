/*
 * Builds a node tree, or fills a single object, from XML elements by looking up classes and
 * settings by name. Read and Fill both go through Begin, a reading pass and Finish. The pass
 * creates objects and sets values at once but queues references and calls, since they may name
 * nodes that come later in the text; Finish resolves them when the tree is complete. Mistakes are
 * gathered along the way and thrown together at the end. The two lists and the top node are fields
 * shared by these steps, so one reader does one reading at a time.
 */
using System.Collections;
using System.Reflection;
using System.Xml.Linq;

namespace Vexa.Engine;

/// <summary>Makes templates from their unfolded text. Every mistake names file, line and what would be right.</summary>
public sealed class TemplateReader(ITemplateAssets assets)
{
    private readonly List<string> mistakes = [];
    private readonly List<Action> references = [];
    private Node top = null!;

    /// <summary>Reads a baked template.</summary>
    public Template Read(string path, string text) => Read(path, TemplateText.Parse(text, path));

    public Template Read(string path, XElement element)
    {
        Begin();
        // An unknown top leaves the empty node of Begin in place, but it has been complained of,
        // so Finish throws before a Template is made.
        if (ReadNode(element) is { } node)
            top = node;
        Finish();
        return new Template(path, top);
    }

    /// <summary>Sets what an element says on an object that has settings but no place in a tree.</summary>
    public void Fill(object target, XElement element)
    {
        Begin();
        ReadSettings(target, top, element, skipNodes: false);
        Finish();
    }

    private void Begin()
    {
        mistakes.Clear();
        references.Clear();
        // Gives lookups a tree to search when there is none: in Fill, and in Read when the top
        // element could not be made.
        top = new Node();
    }

    private void Finish()
    {
        // References are resolved even after other mistakes, so that one run reports both kinds.
        // The exception gets its own copy of the list, which the next Begin clears.
        foreach (var reference in references)
            reference();
        if (mistakes.Count > 0)
            throw new TemplateException([.. mistakes]);
    }

    private Node? ReadNode(XElement element)
    {
        var kind = element.Name.LocalName;
        // The content of an unknown kind is not read, so mistakes inside it show only once the
        // kind is right.
        if (SceneTypes.Find(kind) is not { } type || !typeof(Node).IsAssignableFrom(type))
        {
            Complain(element, $"there is no kind of node '{kind}'.{SceneTypes.Alike(kind)}");
            return null;
        }
        var node = (Node)Activator.CreateInstance(type, element.Attribute("name")?.Value ?? kind)!;
        // Components and child nodes exist before the node's own settings are set. Elements that
        // pass neither test are left to ReadSettings, which takes them for settings.
        foreach (var child in element.Elements())
        {
            if (TemplateText.IsComponent(child))
                ReadComponent(node, child);
            else if (TemplateText.IsNode(child))
                ReadNode(child)?.SetParent(node, keepPlace: false);
        }
        ReadSettings(node, node, element, skipNodes: true);
        return node;
    }

    private void ReadComponent(Node node, XElement element)
    {
        var name = element.Name.LocalName[1..];
        if (SceneTypes.Find(name) is not { } type || !typeof(Component).IsAssignableFrom(type))
        {
            Complain(element, $"there is no component '{name}'.{SceneTypes.Alike(name)}");
            return;
        }
        var component = node.Add(type);
        if (element.Attribute("on") is { } on)
        {
            // A value that cannot be read is reported and leaves the component on; "false" turns
            // it off. The attribute is then taken out, or ReadSettings would look for a setting of
            // that name.
            component.On = !TryConvert(typeof(bool), element, "on", on.Value, out var value) || value is true;
            on.Remove();
        }
        ReadSettings(component, node, element, skipNodes: false);
    }

    private void ReadSettings(object target, Node node, XElement element, bool skipNodes)
    {
        var settings = SettingList.Of(target.GetType());
        // Attributes are set in the order that the SettingList gives, not the written one. Child
        // elements follow, so a plain setting given both ways ends with the child's value.
        foreach (var attribute in element.Attributes().OrderBy(attribute => settings.OrderOf(attribute.Name.LocalName)))
        {
            var name = attribute.Name.LocalName;
            if (name is TemplateText.PlaceAttribute or TemplateText.UseAttribute)
                continue;
            if (!settings.TryFind(name, out var member))
                ComplainOfSetting(element, target, name, settings);
            else
                SetFromText(target, node, element, member, name, attribute.Value);
        }
        foreach (var child in element.Elements())
        {
            if (skipNodes && (TemplateText.IsNode(child) || TemplateText.IsComponent(child)))
                continue;
            var name = child.Name.LocalName;
            if (!settings.TryFind(name, out var member))
                ComplainOfSetting(child, target, name, settings);
            else
                SettingList.Set(member, target, ReadValue(SettingList.KindOf(member), node, child));
        }
    }

    private void SetFromText(object target, Node node, XElement element, MemberInfo member, string name, string text)
    {
        // References and calls wait for Finish, with the node kept as their starting point. List
        // text is cut at commas and semicolons without empty parts: "1, 2;;3" gives 1, 2 and 3.
        // When a single value cannot be converted, the setting keeps what it had.
        var kind = SettingList.KindOf(member);
        if (typeof(SceneObject).IsAssignableFrom(kind))
            references.Add(() => SettingList.Set(member, target, FindReference(kind, node, element, text)));
        else if (kind == typeof(BoundCall))
            references.Add(() => SettingList.Set(member, target, FindCall(node, element, text)));
        else if (ItemKind(kind) is { } item)
            SettingList.Set(member, target, ReadList(kind, item, node, element, text.Split([',', ';'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)));
        else if (TryConvert(kind, element, name, text, out var value))
            SettingList.Set(member, target, value);
    }

    /// <summary>The value of a child element: a list of its items, a record of its settings, or its text.</summary>
    private object? ReadValue(Type kind, Node node, XElement element)
    {
        if (ItemKind(kind) is { } item)
            return ReadList(kind, item, node, element, [.. element.Elements()]);
        if (typeof(SceneObject).IsAssignableFrom(kind) || kind == typeof(BoundCall))
        {
            Complain(element, "write references as an attribute.");
            return null;
        }
        // A type without settings is read from the element's text; any other becomes a record,
        // whose constructor may be private.
        if (!SettingList.Of(kind).Names.Any())
            return TryConvert(kind, element, element.Name.LocalName, element.Value, out var value) ? value : null;
        var record = Activator.CreateInstance(kind, nonPublic: true)!;
        ReadSettings(record, node, element, skipNodes: false);
        return record;
    }

    private object ReadList(Type kind, Type item, Node node, XElement place, IReadOnlyList<object> sources)
    {
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(item))!;
        var result = kind.IsArray ? Array.CreateInstance(item, sources.Count) : list;
        for (var i = 0; i < sources.Count; i++)
        {
            // The loop variable is one for all turns and would be past the end when Finish runs,
            // so each closure needs its own copy.
            var index = i;
            var text = sources[i] as string ?? (sources[i] as XElement)?.Value.Trim();
            // An item that is still unresolved takes a slot with a default value, so that its
            // index exists later: for "#A, #B" a list holds two nulls until Finish sets items 0
            // and 1. Value types need an instance, because a List of them does not accept null.
            var value = item.IsValueType ? Activator.CreateInstance(item) : null;
            if (typeof(SceneObject).IsAssignableFrom(item))
                references.Add(() => result[index] = FindReference(item, node, place, text!));
            else if (sources[i] is XElement child)
                value = ReadValue(item, node, child);
            else if (TryConvert(item, place, item.Name, text!, out var converted))
                value = converted;
            if (kind.IsArray)
                result[i] = value;
            else
                result.Add(value);
        }
        return result;
    }

    private static Type? ItemKind(Type kind)
    {
        if (kind.IsArray)
            return kind.GetElementType();
        return kind.IsGenericType && kind.GetGenericTypeDefinition() == typeof(List<>) ? kind.GetGenericArguments()[0] : null;
    }

    private bool TryConvert(Type kind, XElement element, string name, string text, out object? value)
    {
        value = null;
        try
        {
            // Asset types without a parser of their own are looked up by name. Empty text gives no
            // asset and no complaint: the result is just false.
            if (!typeof(IAsset).IsAssignableFrom(kind) || SettingValues.FindParse(kind) is not null)
                value = SettingValues.Parse(kind, text);
            else if (text.Length > 0 && (value = assets.Find(kind, text)) is null)
                Complain(element, $"there is no {kind.Name} '{text}'.");
            return value is not null;
        }
        catch (Exception error) when (error is FormatException or ArgumentException or OverflowException or InvalidCastException)
        {
            Complain(element, $"{name}=\"{text}\" is no {(Nullable.GetUnderlyingType(kind) ?? kind).Name}: {error.Message.TrimEnd('.')}.");
            return false;
        }
    }

    /// <summary>"#Name" is the one node of that name in the file; everything else is a path from the node itself.</summary>
    private SceneObject? FindReference(Type kind, Node node, XElement element, string text)
    {
        if (text.Length == 0)
            return null;
        // "#Bar" searches the whole tree, "../Bar" starts at the node that has or carries the
        // setting. Empty text has already returned null without complaint, which clears the
        // reference.
        var found = text[0] == '#' ? FindNamed(element, text[1..]) : Walk(node, text);
        if (found is null)
        {
            Complain(element, $"there is no node '{text}'. Write #Name for a node of this file, or a path from here with ..");
            return null;
        }
        if (typeof(Node).IsAssignableFrom(kind))
            return kind.IsInstanceOfType(found) ? found : ComplainOfKind(element, text, kind);
        return found.Components.FirstOrDefault(kind.IsInstanceOfType) ?? ComplainOfKind(element, text, kind);
    }

    private SceneObject? ComplainOfKind(XElement element, string text, Type kind)
    {
        Complain(element, $"'{text}' is or has no {kind.Name}.");
        return null;
    }

    private Node? FindNamed(XElement element, string name)
    {
        // Two matches are enough to know that the name is ambiguous. The first is still returned,
        // so that FindReference does not also complain that there is no such node.
        var found = top.AllBelow().Prepend(top).Where(node => node.Name == name).Take(2).ToArray();
        if (found.Length == 2)
            Complain(element, $"two nodes are called '{name}'; write a path instead.");
        return found.FirstOrDefault();
    }

    private static Node? Walk(Node from, string path)
    {
        var node = from;
        foreach (var step in path.Split('/'))
        {
            if (node is null)
                return null;
            // A step that finds nothing makes node null, and the next turn ends the walk. "../Bar"
            // goes to the parent and then to its Bar.
            node = step switch { "." => node, ".." => node.Parent, _ => node.Find(step) };
        }
        return node;
    }

    private BoundCall? FindCall(Node node, XElement element, string text)
    {
        var parts = text.Split('.');
        if (parts.Length != 2)
        {
            Complain(element, $"'{text}' is no call; write Component.Method.");
            return null;
        }
        // The nearest carrier wins: the node itself, then its ancestors from the parent up, then
        // the tree in its order. The class name must match exactly, and the search ends with the
        // first carrier even if that lacks the method. The empty type list admits only methods
        // without parameters.
        var target = Find(node.Components) ?? Above() ?? Find(top.AllBelow().SelectMany(static below => below.Components));
        var method = target?.GetType().GetMethod(parts[1], BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []);
        if (target is not null && method is not null)
            return new BoundCall(target, method);
        Complain(element, target is null ? $"no node here carries a {parts[0]}." : $"{parts[0]} has no method {parts[1]}().");
        return null;

        Component? Find(IEnumerable<Component> components) =>
            components.FirstOrDefault(component => component.GetType().Name == parts[0]);

        Component? Above()
        {
            for (var above = node.Parent; above is not null; above = above.Parent)
            {
                if (Find(above.Components) is { } found)
                    return found;
            }
            return null;
        }
    }

    private void ComplainOfSetting(XElement element, object target, string name, SettingList settings) =>
        Complain(element, $"{target.GetType().Name} has no setting '{name}'.{SceneTypes.Alike(name, settings.Names)} It has {string.Join(", ", settings.Names.Order())}.");

    private void Complain(XElement element, string what) => mistakes.Add($"{TemplateText.PlaceOf(element)}: {what}");
}
