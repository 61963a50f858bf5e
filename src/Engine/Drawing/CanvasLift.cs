namespace Vexa.Engine.Drawing;

/// <summary>
/// An order that is kept as its difference to the canvas above, at the moment when it is set: 0 means the place in the tree,
/// and what stands over a window's elements moves with the window.
/// </summary>
internal struct CanvasLift
{
    public int Difference { get; private set; }

    public readonly int Read(Node? node) => CanvasOrder(node) + Difference;

    public void Write(Node? node, int order) => Difference = order - CanvasOrder(node);

    private static int CanvasOrder(Node? node)
    {
        for (var above = node; above is not null; above = above.Parent)
        {
            foreach (var component in above.ComponentsAsLeft)
            {
                if (component is IDrawScope { CanvasOrder: { } order })
                    return order;
            }
        }
        return 0;
    }
}
