using Vexa.Engine.UI;

namespace Vexa.Engine;

/// <summary>Shows a film on its panel.</summary>
public sealed class MoviePlayer : Component
{
    private Movie? movie;
    [NotCopied] private MovieStage? stage;
    [NotCopied] private TimelinePlayer? timeline;

    /// <summary>Finds the words of a caption in the player's language.</summary>
    public static Func<string, string> Translate { get; set; } = static text => text;

    /// <summary>A new one takes the old one off the screen.</summary>
    [Setting]
    public Movie? Movie
    {
        get => movie;
        set
        {
            if (Refuses())
                return;
            Stop();
            movie = value;
        }
    }

    [Setting] public bool Looping { get; set; }

    [Setting] public bool PlayWhenShown { get; set; }

    /// <summary>Seconds; 0 without a film.</summary>
    public double Length => movie?.Length ?? 0;

    /// <summary>Seconds into the film.</summary>
    public double Time => timeline.Exists() ? timeline.Time : 0;

    public bool IsPlaying => timeline.Exists() && timeline.IsPlaying;

    /// <summary>The stage is set and shows the film's beginning.</summary>
    public bool IsPrepared => stage.Exists();

    /// <summary>Heard at the end of the film, each time when it loops.</summary>
    public event Action? Ended;

    /// <summary>Sets the stage without playing yet; the answer comes in a later step.</summary>
    public void Prepare(Action? then = null)
    {
        SetStage();
        if (then is not null)
            Scene.Answers.Post(() =>
            {
                if (!Gone)
                    then();
            });
    }

    /// <summary>Plays, or goes on where it was paused; after its end it starts over.</summary>
    public void Play()
    {
        if (!IsPrepared || Time >= Length)
            SetStage();
        timeline.OrNone()?.Resume();
        stage.OrNone()?.Hold(still: false);
    }

    public void Pause()
    {
        timeline.OrNone()?.Pause();
        stage.OrNone()?.Hold(still: true);
    }

    /// <summary>Plays from the beginning.</summary>
    public void Replay()
    {
        Stop();
        Play();
    }

    /// <summary>Takes the film off the screen.</summary>
    public void Stop()
    {
        if (stage.Exists())
            stage.Strike();
        (stage, timeline) = (null, null);
    }

    protected override void OnShown()
    {
        if (PlayWhenShown)
            Replay();
    }

    protected override void OnHidden()
    {
        if (PlayWhenShown && !Gone)
            Stop();
    }

    protected internal override void OnReset() => Stop();

    private void SetStage()
    {
        if (movie is null)
            return;
        Stop();
        stage = MovieStage.Build((Panel)Node);
        timeline = stage.Node.Add<TimelinePlayer>();
        timeline.Timeline = movie.Timeline;
        timeline.Ended += End;
        timeline.Evaluate();
    }

    private void End()
    {
        if (Looping)
            Replay();
        Ended.Raise();
    }
}
