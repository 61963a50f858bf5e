namespace Vexa.Game.UI;

/// <summary>Open windows by their ids, the lowest first. Each window owns a band of orders.</summary>
public sealed class UIWindowStack(WindowStackIndex stackIndex, int baseOrder, Node parentTrans)
{
    public WindowStackIndex StackIndex { get; } = stackIndex;

    public int BaseOrder { get; } = baseOrder;

    public List<uint> WindowsList { get; } = [];

    /// <summary>The node below which the windows stand.</summary>
    public Node ParentTrans { get; } = parentTrans;

    internal int OrderOf(UIWindow window, int position) =>
        BaseOrder + (window.IsFixedSortingOrder ? window.FixedAdditionalOrder : UIWindow.MaxCanvasSortingOrder * position);
}
