/*
 * Paints one row of the merge list: each gem of a group in its own cell, then what NextOf gives
 * for the id of the first, so a group must never be empty.
 */
namespace Vexa.Game.Lobby;

/// <summary>Five equal gems, and what they make.</summary>
public sealed partial class GemMergeSubItemWidget : UIWindowWidget
{
    public void Show(EquipmentStructInfo[] gems)
    {
        ShowRow<ItemEquipWidget, EquipmentStructInfo>(m_go_Gems, gems, static (cell, gem) => Paint(cell, gem.ID));
        Paint(WidgetOn<ItemEquipWidget>(m_go_Next), EquipmentModule.NextOf(gems[0].ID));
    }

    private static void Paint(ItemEquipWidget cell, int gem)
    {
        cell.ShowItemData(gem, 0, PropQuality.White);
        cell.SetMarker(true, TableManager.Instance.Config.TbEquipGem[gem].BackpackType);
    }
}
