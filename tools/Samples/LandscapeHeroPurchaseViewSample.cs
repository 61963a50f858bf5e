/*
 * Fills the hero purchase window by passing SetInfo the hero ID 1001.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeHeroPurchaseViewSample : Sample<LandscapeHeroPurchaseView>
{
    protected override void Fill(LandscapeHeroPurchaseView window) => window.SetInfo(1001);
}
