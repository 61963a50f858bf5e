/*
 * Leaves the filling to LandscapeMagicCardView.ShowRules, so the rules are not repeated here.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeMagicCardAboutViewSample : Sample<LandscapeMagicCardAboutView>
{
    protected override void Fill(LandscapeMagicCardAboutView window) => LandscapeMagicCardView.ShowRules(window);
}
