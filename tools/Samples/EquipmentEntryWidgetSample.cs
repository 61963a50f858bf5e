/*
 * Shows the first entry of a generated attribute set, which must not be empty, in purple.
 */
using GameConfig.Enum;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class EquipmentEntryWidgetSample : Sample<EquipmentEntryWidget>
{
    protected override void Fill(EquipmentEntryWidget line) =>
        line.Show(EquipmentHelper.GetOneAttribute(3001014, 1, PropQuality.Purple).Entry[0], PropQuality.Purple);
}
