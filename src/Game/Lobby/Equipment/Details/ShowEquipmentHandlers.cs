/*
 * Opens the same equipment window for three kinds of prop info; the handlers only give their type
 * to the base, which does the showing.
 */
using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

internal sealed class ShowEquipmentHandler() : ShowEquipmentBaseHandler(ShowPropType.Equipment);

internal sealed class ShowEquipmentShowHandler() : ShowEquipmentBaseHandler(ShowPropType.EquipmentShow);

internal sealed class ShowPoolSPreViewHandler() : ShowEquipmentBaseHandler(ShowPropType.PoolSPreView);

/// <summary>One window tells all about equipment, whoever has it.</summary>
internal abstract class ShowEquipmentBaseHandler(ShowPropType type) : ShowPropBaseHandler(type)
{
    public override void ShowProp(in ShowPropInfo info)
    {
        // A lambda can't capture an in parameter, so it gets a local copy.
        var shown = info;
        UIManager.Instance.ShowWindow<LandscapeEquipmentInfoView>(window => window.ShowInfo(shown));
    }
}
