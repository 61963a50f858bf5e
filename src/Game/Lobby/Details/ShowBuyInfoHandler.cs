/*
 * Opens ConfirmBuyPropView for the Buy type, without passing the info along.
 */
using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

internal sealed class ShowBuyInfoHandler() : ShowPropBaseHandler(ShowPropType.Buy)
{
    public override void ShowProp(in ShowPropInfo info) => UIManager.Instance.ShowWindow<ConfirmBuyPropView>();
}
