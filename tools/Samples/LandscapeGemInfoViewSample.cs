using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeGemInfoViewSample : Sample<LandscapeGemInfoView>
{
    protected override void Fill(LandscapeGemInfoView window) => window.Show(GameDataManager.Instance.EquipmentAndBagModule.GemInfoDic.Keys.First());
}
