/*
 * Adds a blue piece to the bag and offers it for a slot; the callback does nothing, so a choice
 * has no effect here.
 */
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeEquipmentWeaponSelectSlotViewSample : Sample<LandscapeEquipmentWeaponSelectSlotView>
{
    protected override void Fill(LandscapeEquipmentWeaponSelectSlotView window) =>
        window.SetEquipSelectAction(static (_, _) => { }, GameDataManager.Instance.EquipmentAndBagModule.AddEquipment(new EquipmentGetParam(3001001, 1, PropQuality.Blue), ChangeReason.Normal));
}
