/*
 * Fills the road description window by passing SetId the ID 2.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeRoadDescViewSample : Sample<LandscapeRoadDescView>
{
    protected override void Fill(LandscapeRoadDescView window) => window.SetId(2);
}
