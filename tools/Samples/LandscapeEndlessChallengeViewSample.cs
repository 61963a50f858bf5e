/*
 * Fills the endless challenge window through SetEndlessPageInfo with a fixed 7.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeEndlessChallengeViewSample : Sample<LandscapeEndlessChallengeView>
{
    protected override void Fill(LandscapeEndlessChallengeView window) => window.SetEndlessPageInfo(7);
}
