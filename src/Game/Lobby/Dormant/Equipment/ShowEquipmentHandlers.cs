/*
 * Opens the same equipment window for several prop types. Each sealed handler only hands its type
 * to the base, whose ShowProp lets GetShowPropInfo adapt the info first.
 */
namespace Vexa.Game.Lobby;

internal sealed class ShowEquipmentHandler() : ShowEquipmentBaseHandler(ShowPropType.Equipment);

internal sealed class ShowEquipmentNone() : ShowEquipmentBaseHandler(ShowPropType.EquipmentShow);

internal sealed class ShowPreViewHandler() : ShowEquipmentBaseHandler(ShowPropType.PoolSPreView)
{
    /// <summary>
    /// Changes a copy, so the caller's info keeps its own ParamIntArr1.
    /// </summary>
    public override ShowPropInfo GetShowPropInfo(in ShowPropInfo info) => info with { ParamIntArr1 = ShopModuleDrawCard.GetSEquipmentIDs() };
}

/// <summary>One window tells all about equipment, whoever has it.</summary>
internal abstract class ShowEquipmentBaseHandler(ShowPropType type) : ShowPropBaseHandler(type)
{
    public override void ShowProp(in ShowPropInfo info)
    {
        // A lambda cannot capture an in parameter, hence the local.
        var shown = GetShowPropInfo(info);
        UIManager.Instance.ShowWindow<LandscapeEquipmentInfoView>(window => window.ShowInfo(shown));
    }
}
