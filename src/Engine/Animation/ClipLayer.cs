namespace Vexa.Engine;

/// <summary>One layer of a clip player: the clip that runs, the one that it takes over from, and those that wait.</summary>
internal sealed class ClipLayer
{
    /// <summary>Sums of steps miss a clip's times, which are floats, by less than this.</summary>
    public const double Grain = 1e-6;

    private readonly List<ClipRun> queue = [];
    private ClipRun current;
    private ClipRun former;
    private double mixLength;
    private double mixed;
    private int changes;

    public Clip? Clip => current.Clip;

    public double Time => current.Time;

    public bool IsEmpty => current.Clip is null && former.Clip is null;

    /// <summary>Shows the same from now on.</summary>
    public bool IsStill => former.Clip is null && (current.Clip is null || current.HasEnded);

    public void Play(in ClipRun run, double mix)
    {
        changes++;
        queue.Clear();
        Start(run, mix);
    }

    public void Queue(in ClipRun run) => queue.Add(run);

    public void Clear()
    {
        changes++;
        queue.Clear();
        current = former = default;
        mixLength = 0;
    }

    /// <summary>Other clips of the same names go on where these are.</summary>
    public void Exchange(Func<string, Clip?> find)
    {
        if (current.Clip is { } running)
            current.Clip = find(running.Name) ?? running;
        former = default;
    }

    /// <summary>Moves on and calls all that it passes.</summary>
    public void Advance(double seconds, ClipPlayer player)
    {
        if (former.Clip is not null)
        {
            mixed += seconds;
            former.Drift(seconds);
            if (mixed >= mixLength)
                former = default;
        }
        if (current.Clip is null || current.HasEnded && queue.Count == 0)
            return;
        current.Time += seconds;
        while (Pass(player, changes)) { }
    }

    public void Bind(Stage stage)
    {
        if (current.Clip is { } clip)
            stage.Bind(clip);
        if (former.Clip is { } leaving)
            stage.Bind(leaving);
    }

    public void Pose(Stage stage, TargetPose[] pose, ref TargetPose[]? spare)
    {
        if (former.Clip is null || mixLength <= 0)
        {
            current.Pose(stage, pose);
            return;
        }
        spare ??= new TargetPose[pose.Length];
        pose.CopyTo(spare, 0);
        former.Pose(stage, spare);
        current.Pose(stage, pose);
        var share = (float)Math.Clamp(mixed / mixLength, 0, 1);
        for (var i = 0; i < pose.Length; i++)
            pose[i] = TargetPose.Mix(spare[i], pose[i], share);
    }

    private void Start(in ClipRun run, double mix)
    {
        if (former.Clip is null || mixed * 2 >= mixLength)
            former = current;
        if (mix <= 0)
            former = default;
        (mixLength, mixed) = (mix, 0);
        current = run;
    }

    /// <summary>Calls what lies up to the present time or the clip's end; true when the clip goes on behind its end.</summary>
    private bool Pass(ClipPlayer player, int state)
    {
        var clip = current.Clip!;
        var until = Math.Min(current.Time + Grain, clip.Length);
        var from = current.Called;
        current.Called = until;
        foreach (var call in player.EventsOf(clip))
        {
            if (call.Time > until)
                break;
            if (call.Time <= from)
                continue;
            player.Call(call);
            if (state != changes)
                return false;
        }
        if (current.Time < clip.Length - Grain)
            return false;
        var rest = Math.Max(0, current.Time - clip.Length);
        if (queue.Count > 0)
        {
            var next = queue[0];
            queue.RemoveAt(0);
            if (!current.HasEnded)
                current.Then?.Invoke();
            if (state != changes)
                return false;
            next.Time += rest;
            Start(next, player.UsualMix);
            return true;
        }
        if (current.Loops && clip.Length > 0)
        {
            current.Time = rest;
            current.Called = -1;
            return true;
        }
        current.Time = clip.Length;
        current.HasEnded = true;
        current.Then?.Invoke();
        return false;
    }
}

/// <summary>A clip on its way.</summary>
internal struct ClipRun
{
    public Clip? Clip;
    public double Time;

    /// <summary>Up to where events have been called; less than the clip's beginning while those there are still due.</summary>
    public double Called;

    public bool Loops;
    public bool HasEnded;
    public Action? Then;

    public void Drift(double seconds)
    {
        Time += seconds;
        if (Loops && Clip!.Length > 0)
            Time %= Clip.Length;
    }

    public readonly void Pose(Stage stage, TargetPose[] pose)
    {
        if (Clip is null)
            return;
        foreach (var track in stage.Bind(Clip))
            track.Apply((float)Time, pose);
    }
}
