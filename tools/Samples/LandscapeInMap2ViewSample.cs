/*
 * Fills the in-battle map window through SetId, with haveClose turned off.
 */
using Vexa.Game.Battle.Screens;

namespace Vexa.Samples;

internal sealed class LandscapeInMap2ViewSample : Sample<LandscapeInMap2View>
{
    protected override void Fill(LandscapeInMap2View window) => window.SetId(haveClose: false);
}
