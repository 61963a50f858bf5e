/*
 * Fills the map description window by passing SetId the ID 1.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeMapDescViewSample : Sample<LandscapeMapDescView>
{
    protected override void Fill(LandscapeMapDescView window) => window.SetId(1);
}
