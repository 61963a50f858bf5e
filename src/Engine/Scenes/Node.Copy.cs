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
        ResetState(origin, members, isTop: true);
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
        {
            var twin = (Component)Activator.CreateInstance(component.GetType())!;
            twin.Origin = keepOrigin ? component : null;
            copy.Attach(twin);
            map.Add(component, twin);
        }
        foreach (var child in children)
        {
            var twin = child.CopyTree(map, keepOrigin);
            twin.parent = copy;
            copy.children.Add(twin);
        }
        return copy;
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

    private void ResetState(Node authored, CopyMap map, bool isTop)
    {
        scene?.Release(this);
        foreach (var component in components)
        {
            StateCopier.Copy(component.Origin!, component, map);
            component.On = component.Origin!.On;
            component.OnReset();
        }
        for (var i = 0; i < authored.children.Count; i++)
            children[i].ResetState(authored.children[i], map, isTop: false);
        if (isTop)
            return;
        CopyPlace(authored, map);
        Active = authored.active;
    }
}
