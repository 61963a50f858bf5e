/*
 * Fills a row with items of different qualities, amounts and states.
 */
using GameConfig.Enum;
using Vexa.Game.Flow;
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class EquipmentItemRowWidgetSample : Sample<EquipmentItemRowWidget>
{
    /// <summary>
    /// A null state means that SetSynState is not called for that cell.
    /// </summary>
    private static readonly (SettlePropInfo Item, SynItemState? State)[] Cells =
    [
        (new(3001013, 1, PropQuality.Blue), null), (new(3001001, 1, PropQuality.Yellow), SynItemState.Normal), (new(1001002, 1200), null),
        (new(3001023, 1, PropQuality.Purple2), SynItemState.Selected), (new(2001002, 12), SynItemState.Locked),
    ];

    protected override void Fill(EquipmentItemRowWidget row)
    {
        // Zip stops at the shorter side: with three cells only the first three entries are used,
        // and a sixth cell stays untouched.
        foreach (var (cell, (item, state)) in row.itemArr.Zip(Cells))
        {
            cell.ShowItemDate(item);
            if (state is { } shown)
                cell.SetSynState(shown);
        }
    }
}
