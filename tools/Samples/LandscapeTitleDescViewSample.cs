/*
 * Fills the title description window by passing SetId the ID 2.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeTitleDescViewSample : Sample<LandscapeTitleDescView>
{
    protected override void Fill(LandscapeTitleDescView window) => window.SetId(2);
}
