/*
 * Adds a piece to the player's bag first, because Show works on what AddEquipment returns, and so
 * changes the player's data.
 */
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeEquipmentDisassembleViewSample : Sample<LandscapeEquipmentDisassembleView>
{
    protected override void Fill(LandscapeEquipmentDisassembleView window) =>
        window.Show(GameDataManager.Instance.EquipmentAndBagModule.AddEquipment(new EquipmentGetParam(3001014, 12, PropQuality.Purple1), ChangeReason.Normal));
}
