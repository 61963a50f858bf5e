namespace Vexa.Engine;

/// <summary>What a clip does while a player runs through it. Hooks may start, stop or change whatever they like.</summary>
public abstract class TimelineClip
{
    public TimelinePlayer Player { get; internal set; } = null!;

    public double Start { get; internal set; }

    public double End { get; internal set; }

    /// <summary>Once, before the timeline moves.</summary>
    protected internal virtual void OnGraphStart() { }

    /// <summary>The time has reached the clip.</summary>
    protected internal virtual void OnEnter() { }

    /// <summary>At every evaluation inside the clip.</summary>
    protected internal virtual void OnFrame() { }

    /// <summary>The time has passed the clip's end; never called when the timeline is given up before.</summary>
    protected internal virtual void OnLeave() { }
}
