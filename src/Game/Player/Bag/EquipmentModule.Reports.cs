/*
 * Sends one tracking event about a piece of equipment. Upgrading, forging and refunding call it
 * after they have stored the new state, so level and quality are those after the change.
 */
using System.Globalization;

namespace Vexa.Game.Player;

public sealed partial class EquipmentModule
{
    /// <summary>Reports what became of a piece, what that took, and what came back.</summary>
    private static void Tell(string reason, EquipmentStructInfo piece, TAStructDefine.ItemInfo[]? used = null, TAStructDefine.ItemInfo[]? returned = null)
    {
        var item = Items[piece.ID];
        // Checked first, so that the table is not searched when nobody listens; a piece without an
        // attribute row sends nothing.
        if (!TAMgr.IsHeard || EquipmentHelper.GetAttributeConfig(item.PropType, item.BackpackType, piece.Quality) is not { } values)
            return;
        // The invariant culture writes decimals with a point whatever the device's language.
        TAMgr.Track(TAEventName.equip,
            (TAPropertyName.reason, reason), (TAPropertyName.equip_id, piece.ID), (TAPropertyName.equip_only_id, piece.UID), (TAPropertyName.equip_name, item.Name),
            (TAPropertyName.equip_level, piece.Level), (TAPropertyName.equip_quality, (int)piece.Quality),
            (TAPropertyName.equip_add, string.Create(CultureInfo.InvariantCulture,
                $"bash_HP:{values.BaseHP} base_damage:{values.BaseDamage} upgrade_HP:{values.UpgradeHP} upgrade_damage{values.UpgradeDamage}")),
            (TAPropertyName.equip_return, returned ?? []), (TAPropertyName.equip_use, used ?? []));
    }
}
