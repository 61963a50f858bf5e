namespace Vexa.Engine;

/// <summary>
/// Runs a timeline: either by itself, or by the hand of an owner who sets the time and evaluates. A time set by hand may
/// pass the end; it is neither held there nor does it start over.
/// </summary>
public sealed class TimelinePlayer : Component
{
    private Timeline? timeline;
    [NotCopied] private TimelineRun? run;
    [NotCopied] private double time;
    [NotCopied] private bool isPlaying;

    [Setting]
    public Timeline? Timeline
    {
        get => timeline;
        set
        {
            if (Refuses())
                return;
            GiveUp();
            timeline = value;
        }
    }

    /// <summary>Starts over at its end when it plays by itself.</summary>
    [Setting] public bool Looping { get; set; }

    [Setting] public bool PlayWhenShown { get; set; }

    /// <summary>Plays by itself, on this node's clock.</summary>
    public bool IsPlaying => isPlaying;

    /// <summary>Seconds; 0 without a timeline.</summary>
    public double Duration => timeline?.Duration ?? 0;

    /// <summary>Where the timeline stands. The clips up to a new time hear of it at the next evaluation; going back is a jump.</summary>
    public double Time
    {
        get => time;
        set
        {
            if (value < time)
            {
                Jump(value);
                return;
            }
            time = value;
            if (run is { } current)
                current.Time = value;
        }
    }

    /// <summary>Calls when it played to its end by itself, at each end when it loops.</summary>
    public event Action? Ended;

    /// <summary>Goes to a time without replaying what lies before; clips around it begin with the next evaluation.</summary>
    public void Jump(double to)
    {
        time = to;
        Run()?.Jump(to);
    }

    /// <summary>Lets all clips hear what the time has reached, however far it went.</summary>
    public void Evaluate() => Run()?.Evaluate();

    /// <summary>Plays by itself from the beginning.</summary>
    public void Play()
    {
        GiveUp();
        isPlaying = true;
        Evaluate();
    }

    /// <summary>Goes on from where it was paused.</summary>
    public void Resume() => isPlaying = true;

    public void Pause() => isPlaying = false;

    protected override void OnShown()
    {
        if (PlayWhenShown)
            Play();
    }

    protected override void OnFrame()
    {
        if (!isPlaying)
            return;
        Time += Clock.Delta;
        var current = run;
        Evaluate();
        if (time < Duration - Clock.Grain || !isPlaying || !ReferenceEquals(current, run))
            return;
        if (Looping)
            Restart();
        else
            isPlaying = false;
        Ended.Raise();
    }

    protected override void OnHidden()
    {
        if (PlayWhenShown)
            GiveUp();
    }

    protected override void OnDestroyed() => GiveUp();

    protected internal override void OnReset() => GiveUp();

    private void Restart()
    {
        var rest = Duration > 0 ? Math.Max(0, time - Duration) % Duration : 0;
        GiveUp();
        isPlaying = true;
        time = rest;
        Evaluate();
    }

    private TimelineRun? Run()
    {
        if (run is not null || timeline is null || Gone)
            return run;
        run = new TimelineRun(timeline, this) { Time = time };
        run.Begin();
        return run;
    }

    private void GiveUp()
    {
        run?.GiveUp();
        run = null;
        time = 0;
        isPlaying = false;
    }
}
