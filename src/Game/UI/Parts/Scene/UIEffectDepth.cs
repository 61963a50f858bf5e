using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Gives whatever an effect consists of its places in the order, so that it can lie between parts of a window.</summary>
public sealed class UIEffectDepth : Component
{
    private int tempOrder;
    private int currentOrder;

    public enum Mode
    {
        /// <summary>Pictures get places of their own too.</summary>
        Image = 0,
        SpriteRenderer = 1,
    }

    [Setting] public int order { get; set; }

    [Setting] public Mode mode { get; set; } = Mode.SpriteRenderer;

    /// <summary>All parts share one place instead of lying over each other in the order of the tree.</summary>
    [Setting] public bool same { get; set; }

    /// <summary>Hands the orders out anew when the first of them has changed.</summary>
    public void SetDepth()
    {
        if (currentOrder == order)
            return;
        tempOrder = currentOrder = order;
        foreach (var node in Node.AllBelow())
            Place(node);
    }

    /// <summary>Lets the next <see cref="SetDepth"/> work again, for parts that came since.</summary>
    public void ClearCaches() => currentOrder = 0;

    /// <summary>The last order that was given away.</summary>
    public int GetFinalOrder() => tempOrder;

    /// <summary>How deep a node lies below this one; 1 for a child.</summary>
    public int GetNodeLevel(Node? descendant)
    {
        var level = 0;
        for (; descendant is not null && !ReferenceEquals(descendant, Node); descendant = descendant.Parent)
            level++;
        return level;
    }

    private void Place(Node node)
    {
        if (node.Get<Renderer>() is { } renderer)
            renderer.Order = Next();
        if (mode == Mode.Image && node.Get<Image>().Exists())
            node.GetOrAdd<Canvas>().Order = Next();
        if (node.Get<SortGroup>() is { } group)
            group.Order = Next();
    }

    private int Next() => same ? order : ++tempOrder;
}
