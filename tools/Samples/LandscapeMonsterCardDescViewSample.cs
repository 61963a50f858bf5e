/*
 * Fills the monster card description window by passing SetId the ID 2.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeMonsterCardDescViewSample : Sample<LandscapeMonsterCardDescView>
{
    protected override void Fill(LandscapeMonsterCardDescView window) => window.SetId(2);
}
