namespace Vexa.Game.UI;

/// <summary>Finds films by name or number.</summary>
public static class Films
{
    private const string VideoFilePath = "Video/{0}.mp4";

    public static Movie? Find(object id) => VexaResourcesLoader.Load<Movie>(string.Format(VideoFilePath, id));

    /// <summary>Plays a film from its beginning; false when there is none.</summary>
    public static bool Play(this MoviePlayer player, int videoId, bool looping)
    {
        if (Find(videoId) is not { } film)
            return false;
        (player.Movie, player.Looping) = (film, looping);
        player.Node.Active = true;
        player.Replay();
        return true;
    }
}
