/*
 * Opens the equipment probability window for PoolContent; nothing in the info is read.
 */
namespace Vexa.Game.Lobby;

internal sealed class ShowPoolContent() : ShowPropBaseHandler(ShowPropType.PoolContent)
{
    public override void ShowProp(in ShowPropInfo info) => UIManager.Instance.ShowWindow<LandscapeEquipmentProbabilityView>();
}
