/*
 * Gathers cell widgets from the row's child nodes when created, and Init hands one click handler
 * to them all.
 */
namespace Vexa.Game.UI;

/// <summary>A row with a cell in each of its places.</summary>
public sealed partial class EquipmentItemRowWidget : UIWindowWidget
{
    public EquipmentItemWidget[] itemArr { get; private set; } = [];

    public void Init(EquipmentItemClick itemClick)
    {
        foreach (var cell in itemArr)
            cell.Init(itemClick);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Children that yield no widget are skipped, so indexes can differ from child places.
        itemArr = [.. from place in Node.Children.ToArray() let cell = CreateWidgetByType<EquipmentItemWidget>(place) where cell is not null select cell];
    }
}
