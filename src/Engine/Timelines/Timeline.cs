namespace Vexa.Engine;

/// <summary>Clips on named tracks over a time: a level, an opening, a movie.</summary>
public sealed class Timeline(string path, double duration, IReadOnlyList<TimelineTrack> tracks) : IAsset
{
    /// <summary>The path by which the game asks for it.</summary>
    public string Path { get; } = path;

    /// <summary>Seconds; never less than the end of the last clip, unless authored so.</summary>
    public double Duration { get; } = duration;

    public IReadOnlyList<TimelineTrack> Tracks { get; } = tracks;
}

/// <summary>A named row of clips.</summary>
public sealed record TimelineTrack(string Name, IReadOnlyList<TimelineClipAsset> Clips);

/// <summary>A clip as authored: its time, its data, and the behaviour that it makes for each player.</summary>
public abstract class TimelineClipAsset
{
    /// <summary>Seconds from the timeline's beginning.</summary>
    [Setting] public double Start { get; set; }

    /// <summary>Left out, the clip is a moment.</summary>
    [Setting] public double End { get; set; }

    /// <summary>None for a clip that is only data, which the owner of the player reads.</summary>
    protected internal virtual TimelineClip? Create() => null;
}
