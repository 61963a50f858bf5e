namespace Vexa.Game.Flow;

/// <summary>Plays the opening film, and says when it is over.</summary>
public sealed class CeremonyBehaviour : Component
{
    /// <summary>Comes once, at the end of the film or when the player has seen enough.</summary>
    public Action? finishCall { get; set; }

    public void ExitCeremony()
    {
        var finish = finishCall;
        finishCall = null;
        finish?.Invoke();
        if (Node.Exists())
            Node.Destroy();
    }

    protected override void OnStarted() => Play("splashVideo");

    /// <summary>A missing film is no reason to keep anybody from playing.</summary>
    private void Play(string id)
    {
        if (Node.Find("UIRoot/Video")?.Get<MoviePlayer>() is not { } screen
            || Films.Find(id) is not { } film)
        {
            ExitCeremony();
            return;
        }
        screen.Movie = film;
        screen.Ended += ExitCeremony;
        screen.Play();
    }
}
