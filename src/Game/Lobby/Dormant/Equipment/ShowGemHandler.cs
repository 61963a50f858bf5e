/*
 * Opens the gem window for the uid in ParamInt1, read beforehand because lambdas cannot capture in
 * parameters.
 */
namespace Vexa.Game.Lobby;

internal sealed class ShowGemHandler() : ShowPropBaseHandler(ShowPropType.Gem)
{
    public override void ShowProp(in ShowPropInfo info)
    {
        var uid = info.ParamInt1;
        UIManager.Instance.ShowWindow<LandscapeGemInfoView>(window => window.Show(uid));
    }
}
