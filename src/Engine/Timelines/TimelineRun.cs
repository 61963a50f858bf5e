namespace Vexa.Engine;

/// <summary>One passage through a timeline: the behaviours of its clips and how far it has come.</summary>
internal sealed class TimelineRun
{
    private readonly TimelinePlayer player;
    private readonly TimelineClip[] clips;
    private readonly bool[] active;
    private readonly Border[] borders;
    private int next;
    private double? landing;
    private bool isEvaluating;
    private bool isGivenUp;

    public TimelineRun(Timeline timeline, TimelinePlayer player)
    {
        this.player = player;
        clips = [.. timeline.Tracks.SelectMany(static track => track.Clips).Select(asset => Make(asset, player)).OfType<TimelineClip>()];
        active = new bool[clips.Length];
        borders = [.. clips.SelectMany(static (clip, i) => new Border[] { new(clip.Start, i, false), new(clip.End, i, true) })
            .OrderBy(static border => border.Time).ThenBy(border => border.RankAmong(clips)).ThenBy(static border => border.Clip)];
    }

    private readonly record struct Border(double Time, int Clip, bool IsEnd)
    {
        /// <summary>At one moment, old clips end before new ones begin, and a clip that is only a moment ends last.</summary>
        public int RankAmong(TimelineClip[] clips) => !IsEnd ? 1 : clips[Clip].Start < Time ? 0 : 2;
    }

    public double Time { get; set; }

    private bool IsOver => isGivenUp || player.Gone;

    /// <summary>From now on no clip is called any more.</summary>
    public void GiveUp() => isGivenUp = true;

    public void Begin()
    {
        foreach (var clip in clips)
            Call(clip, static clip => clip.OnGraphStart());
    }

    /// <summary>Goes to a time without telling the clips between.</summary>
    public void Jump(double time)
    {
        Time = time;
        Array.Clear(active);
        landing = time;
        for (next = 0; next < borders.Length && borders[next].Time < time; next++) { }
    }

    /// <summary>Tells all clips what has happened up to now. Called from within a hook, it leaves the rest to the outer call.</summary>
    public void Evaluate()
    {
        if (isEvaluating)
            return;
        isEvaluating = true;
        Pass();
        for (var i = 0; i < clips.Length; i++)
        {
            if (active[i])
                Call(clips[i], static clip => clip.OnFrame());
        }
        isEvaluating = false;
    }

    private void Pass()
    {
        if (landing is { } place)
        {
            landing = null;
            for (var i = 0; i < clips.Length && landing is null; i++)
            {
                if (clips[i].Start < place && clips[i].End > place)
                    Enter(i);
            }
        }
        while (!IsOver && next < borders.Length && borders[next].Time <= Time + Clock.Grain)
        {
            var border = borders[next++];
            if (!border.IsEnd)
                Enter(border.Clip);
            else if (active[border.Clip])
                Leave(border.Clip);
        }
    }

    private void Enter(int clip)
    {
        active[clip] = true;
        Call(clips[clip], static clip => clip.OnEnter());
    }

    private void Leave(int clip)
    {
        active[clip] = false;
        Call(clips[clip], static clip => clip.OnLeave());
    }

    private void Call(TimelineClip clip, Action<TimelineClip> hook)
    {
        if (IsOver)
            return;
        try
        {
            hook(clip);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
        }
    }

    private static TimelineClip? Make(TimelineClipAsset asset, TimelinePlayer player)
    {
        if (asset.Create() is not { } clip)
            return null;
        clip.Player = player;
        clip.Start = asset.Start;
        clip.End = asset.End;
        return clip;
    }
}
