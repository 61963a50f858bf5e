/*
 * Fills the world map description window by passing SetId 1 and 3.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeWorldMapDescViewSample : Sample<LandscapeWorldMapDescView>
{
    protected override void Fill(LandscapeWorldMapDescView window) => window.SetId(1, 3);
}
