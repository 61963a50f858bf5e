/*
 * Plays the video for ID 3001001 over and over.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class PlayVideoViewSample : Sample<PlayVideoView>
{
    private const int Carrot = 3001001;

    protected override void Fill(PlayVideoView window) => window.Play(Carrot, looping: true);
}
