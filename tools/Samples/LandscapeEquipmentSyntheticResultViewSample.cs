/*
 * Shows the result for a piece built on the spot, without adding it to the bag here.
 */
using GameConfig.Enum;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeEquipmentSyntheticResultViewSample : Sample<LandscapeEquipmentSyntheticResultView>
{
    protected override void Fill(LandscapeEquipmentSyntheticResultView window) => window.Show(new EquipmentStructInfo(0, 3001014, 12, PropQuality.Blue, 40));
}
