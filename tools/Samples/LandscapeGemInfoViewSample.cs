/*
 * Shows the player's first gem, adding one only if there is none.
 */
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeGemInfoViewSample : Sample<LandscapeGemInfoView>
{
    private const int SomeGem = 6001001;

    protected override void Fill(LandscapeGemInfoView window)
    {
        var gems = GameDataManager.Instance.EquipmentAndBagModule.GemInfoDic;
        if (gems.Count == 0)
            GameDataManager.Instance.AddProp(SomeGem, 1);
        // Relies on the added gem appearing in this same dictionary; First throws on an empty one.
        window.Show(gems.Keys.First());
    }
}
