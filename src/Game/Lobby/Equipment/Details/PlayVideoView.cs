using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

/// <summary>Shows a weapon at work.</summary>
public sealed partial class PlayVideoView : DialogView
{
    private MoviePlayer Player => m_go_video.Get<MoviePlayer>()!;

    /// <summary>Closes again when there is no such film.</summary>
    public void Play(int videoId, bool looping)
    {
        if (VexaResourcesLoader.Load<Movie>(string.Format(CeremonyBehaviour.VideoFilePath, videoId)) is not { } film)
        {
            Close();
            return;
        }
        (Player.Movie, Player.Looping) = (film, looping);
        m_go_video.Active = true;
        Replay();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        m_btn_img_replay.Clicked.Add(Replay);
        Player.Ended += () => m_btn_img_replay.Node.Active = !Player.Looping;
    }

    private void Replay()
    {
        m_btn_img_replay.Node.Active = false;
        Player.Replay();
    }
}
