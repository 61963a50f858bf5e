/*
 * Fills the endless boss window through SetEndlessPageInfo with a fixed 3.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeEndlessBossChallengeViewSample : Sample<LandscapeEndlessBossChallengeView>
{
    protected override void Fill(LandscapeEndlessBossChallengeView window) => window.SetEndlessPageInfo(3);
}
