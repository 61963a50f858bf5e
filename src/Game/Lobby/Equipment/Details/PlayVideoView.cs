namespace Vexa.Game.Lobby;

/// <summary>Shows a weapon at work.</summary>
public sealed partial class PlayVideoView : DialogView
{
    private MoviePlayer Player => m_go_video.Get<MoviePlayer>()!;

    /// <summary>Closes again when there is no such film.</summary>
    public void Play(int videoId, bool looping)
    {
        if (!Player.Play(videoId, looping))
            Close();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        m_btn_img_replay.Clicked.Add(() =>
        {
            m_btn_img_replay.Node.Active = false;
            Player.Replay();
        });
        Player.Ended += () => m_btn_img_replay.Node.Active = !Player.Looping;
    }
}
