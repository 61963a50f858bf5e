using Vexa.Game.Flow;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class LandscapeLevelUpViewSample : Sample<LandscapeLevelUpView>
{
    protected override void Fill(LandscapeLevelUpView window) => window.ShowGains([new SettlePropInfo(1001001, 60), new SettlePropInfo(1001003, 20), new SettlePropInfo(1001011, 2)]);
}
