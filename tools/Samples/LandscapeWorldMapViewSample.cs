/*
 * Fills the world map window by calling SetId with true.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeWorldMapViewSample : Sample<LandscapeWorldMapView>
{
    protected override void Fill(LandscapeWorldMapView window) => window.SetId(true);
}
