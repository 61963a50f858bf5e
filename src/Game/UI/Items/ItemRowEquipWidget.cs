namespace Vexa.Game.UI;

/// <summary>A row of cells in a list.</summary>
public sealed class ItemRowEquipWidget : Component
{
    [Setting] public List<Node> ItemObjArr { get; private set; } = [];

    public List<ItemEquipWidget> mItemList { get; private set; } = [];

    /// <summary>Makes the cells, once for each row that a list creates.</summary>
    public void Init(EquipmentItemClick itemClick, UIWindowBase parent)
    {
        mItemList = [];
        foreach (var root in ItemObjArr)
        {
            if (parent.CreateWidget<ItemEquipWidget>(root) is not { } cell)
                continue;
            cell.AddEvent(itemClick);
            mItemList.Add(cell);
        }
    }
}
