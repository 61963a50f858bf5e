namespace Vexa.Engine;

public partial class Node
{
    /// <summary>The first component of that class or interface; none when there is none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T found && !component.Gone)
                return found;
        }
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first such component here or on a node above.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var node = this; node is not null; node = node.parent)
        {
            if (node.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The first such component here or below, depth first.</summary>
    public T? GetBelow<T>(bool includeHidden = true) where T : class
    {
        if (Get<T>() is { } own)
            return own;
        foreach (var child in children)
        {
            if ((includeHidden || child.active) && child.GetBelow<T>(includeHidden) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>All such components here and below, depth first.</summary>
    public IEnumerable<T> GetAll<T>(bool includeHidden = true) where T : class =>
        [.. components.OfType<T>(), .. Walk(includeHidden).SelectMany(static node => node.components.OfType<T>())];

    /// <summary>Follows a path such as "Panel/Title" one level a step; hidden nodes count.</summary>
    public Node? Find(string path)
    {
        Node? node = this;
        foreach (var step in path.AsSpan().Split('/'))
            node = node?.FindChild(path.AsSpan(step));
        return node;
    }

    private Node? FindChild(ReadOnlySpan<char> wanted)
    {
        foreach (var child in ChildSpan)
        {
            if (wanted.SequenceEqual(child.name))
                return child;
        }
        return null;
    }

    /// <summary>The first node of that name below this one, depth first; hidden nodes count.</summary>
    public Node? FindDeep(string wanted)
    {
        foreach (var child in children)
        {
            if (child.name == wanted)
                return child;
            if (child.FindDeep(wanted) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>All nodes below this one, parents before children. They may be moved or destroyed meanwhile.</summary>
    public IEnumerable<Node> AllBelow(bool includeHidden = true) => [.. Walk(includeHidden)];

    /// <summary>The same step by step, for those who leave the tree alone.</summary>
    internal IEnumerable<Node> Walk(bool includeHidden = true)
    {
        foreach (var child in children)
        {
            if (!includeHidden && !child.active)
                continue;
            yield return child;
            foreach (var deeper in child.Walk(includeHidden))
                yield return deeper;
        }
    }
}
