/*
 * Fills the level-up window with four made-up gains, which go straight to ShowGains and are not
 * added to the player's props here.
 */
using Vexa.Game.Flow;
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class LandscapeLevelUpViewSample : Sample<LandscapeLevelUpView>
{
    protected override void Fill(LandscapeLevelUpView window) => window.ShowGains([new SettlePropInfo(1001001, 20), new SettlePropInfo(1001003, 10), new SettlePropInfo(1001011, 1), new SettlePropInfo(1001005, 2)]);
}
