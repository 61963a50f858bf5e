/*
 * Fills the card description window with card 105, joined, in group 0.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeMagicCardDescViewSample : Sample<LandscapeMagicCardDescView>
{
    protected override void Fill(LandscapeMagicCardDescView window) => window.SetId(105, join: true, group: 0);
}
