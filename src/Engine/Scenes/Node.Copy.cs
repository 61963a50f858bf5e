namespace Vexa.Engine;

public partial class Node
{
    /// <summary>The node of the template that this one was made from.</summary>
    private Node? origin;

    /// <summary>On the top of an instance: which of its objects stands for which of the template.</summary>
    private CopyMap? members;

    /// <summary>
    /// Copies the node with all below it into the scene of <paramref name="parent"/>; creation hooks run inside this call.
    /// Without a parent the copy stands outside any scene.
    /// </summary>
    public Node Copy(Node? parent = null) => Instance(parent, keepOrigin: false);

    /// <summary>Copies the node onto the top level of a scene.</summary>
    public Node CopyInto(Scene target) => Instance(target.RootNode, keepOrigin: false);

    /// <summary>
    /// Brings an instance of a template back to its authored state: settings, active flags and places below its top, without
    /// added nodes and components, with nothing going on. The top keeps its own place and parent.
    /// </summary>
    public void ResetToTemplate()
    {
        if (members is null || origin is null)
            throw new InvalidOperationException($"{this} was not made from a template.");
        Restore(origin, members);
        ResetState(origin, members);
        for (var i = 0; i < children.Count; i++)
            children[i].ResetBelow(origin.children[i], members);
        ResetActivity();
    }

    internal Node Instance(Node? parent, bool keepOrigin)
    {
        var map = new CopyMap();
        var copy = CopyTree(map, keepOrigin);
        CopyState(this, copy, map);
        copy.name = name + "(Clone)";
        if (keepOrigin)
            copy.members = map;
        if (parent is not null)
            copy.SetParent(parent, keepPlace: false);
        return copy;
    }

    private Node CopyTree(CopyMap map, bool keepOrigin)
    {
        var copy = GetType() == typeof(Node) ? new Node(name) : (Node)Activator.CreateInstance(GetType(), name)!;
        if (keepOrigin)
            copy.origin = this;
        map.Add(this, copy);
        foreach (var component in components)
            copy.AttachTwin(component, copy.components.Count, map, keepOrigin);
        foreach (var child in children)
        {
            var twin = child.CopyTree(map, keepOrigin);
            twin.parent = copy;
            copy.OwnChildren.Add(twin);
        }
        return copy;
    }

    private void AttachTwin(Component source, int index, CopyMap map, bool keepOrigin)
    {
        var twin = (Component)Activator.CreateInstance(source.GetType())!;
        twin.Origin = keepOrigin ? source : null;
        Attach(twin, index);
        map.Add(source, twin);
    }

    private static void CopyState(Node from, Node to, CopyMap map)
    {
        to.active = from.active;
        to.CopyPlace(from, map);
        for (var i = 0; i < from.components.Count; i++)
        {
            StateCopier.Copy(from.components[i], to.components[i], map);
            to.components[i].On = from.components[i].On;
        }
        for (var i = 0; i < from.children.Count; i++)
            CopyState(from.children[i], to.children[i], map);
    }

    private void CopyPlace(Node from, CopyMap map)
    {
        name = from.name;
        Tag = from.Tag;
        Layer = from.Layer;
        clockName = from.clockName;
        localPosition = from.localPosition;
        angles = from.angles;
        scale = from.scale;
        if (GetType() != typeof(Node))
            StateCopier.Copy(from, this, map);
        Unsettle();
    }

    /// <summary>Takes away what was added below and brings back what was destroyed.</summary>
    private void Restore(Node authored, CopyMap map)
    {
        for (var i = components.Count - 1; i >= 0; i--)
        {
            if (components[i].Origin is null)
                components[i].Destroy();
        }
        for (var i = 0; i < authored.components.Count; i++)
        {
            if (map.Translate(authored.components[i]).Gone)
                AttachTwin(authored.components[i], i, map, keepOrigin: true);
        }
        for (var i = children.Count - 1; i >= 0; i--)
        {
            if (!ReferenceEquals(children[i].origin?.parent, authored))
                children[i].Destroy();
        }
        for (var i = 0; i < authored.children.Count; i++)
        {
            var source = authored.children[i];
            var child = (Node)map.Translate(source);
            if (child.Gone || !ReferenceEquals(child.parent, this))
            {
                child.Destroy();
                child = source.CopyTree(map, keepOrigin: true);
                child.active = false;
                child.SetParent(this, keepPlace: false);
            }
            else
            {
                child.Restore(source, map);
            }
            if (!ReferenceEquals(children[i], child))
                child.Index = i;
        }
    }

    private void ResetState(Node authored, CopyMap map)
    {
        scene?.Release(this);
        for (var i = 0; i < components.Count; i++)
        {
            StateCopier.Copy(authored.components[i], components[i], map);
            components[i].OnReset();
        }
    }

    private void ResetBelow(Node authored, CopyMap map)
    {
        ResetState(authored, map);
        CopyPlace(authored, map);
        for (var i = 0; i < children.Count; i++)
            children[i].ResetBelow(authored.children[i], map);
    }

    /// <summary>Comes last: whoever is shown or hidden by this finds everything in place.</summary>
    private void ResetActivity()
    {
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i].Origin is not { } authored)
                continue;
            components[i].On = authored.On;
            if (IsActiveInTree)
                components[i].Appear();
        }
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (child.origin is not { } authored)
                continue;
            child.Active &= authored.active;
            child.ResetActivity();
            child.Active = authored.active;
        }
    }
}
