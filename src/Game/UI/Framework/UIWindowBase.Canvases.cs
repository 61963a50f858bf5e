using Vexa.Engine.UI;

namespace Vexa.Game.UI;

public abstract partial class UIWindowBase
{
    private protected int OwnOrder => m_canvas.Exists() ? m_canvas.Order ?? 0 : 0;

    /// <summary>Moves all canvases here and below; the node's own then stands exactly at the new order.</summary>
    private protected void MoveCanvases(int order, int shift)
    {
        foreach (var canvas in Node.GetAll<Canvas>())
            canvas.Order += shift;
        m_canvas!.Order = order;
        RunSortingHooks();
    }

    /// <summary>The order that counts at a node: that of the nearest canvas with one of its own.</summary>
    private protected static int? OrderAt(Node? node)
    {
        for (; node.Exists(); node = node.Parent)
        {
            if (node.Get<Canvas>() is { Order: { } order })
                return order;
        }
        return null;
    }
}
