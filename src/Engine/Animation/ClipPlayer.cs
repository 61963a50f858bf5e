namespace Vexa.Engine;

/// <summary>
/// Plays clips by name on three layers, upper ones over lower ones, and calls their events on the components beside its
/// owner. What is asked for while the owner is hidden plays at the next activation.
/// </summary>
public sealed class ClipPlayer
{
    public const int LayerCount = 3;

    /// <summary>Seconds in which a figure passes from one clip to the next, unless somebody says otherwise.</summary>
    private const double FigureMix = 0.1;

    private readonly Component owner;
    private readonly ClipLayer[] layers = [new(), new(), new()];
    private readonly Wish?[] wishes = new Wish?[LayerCount];
    private Dictionary<Clip, ClipEvent[]>? enriched;
    private NodeStage? nodes;
    private ClipSet? own;

    internal ClipPlayer(Component owner) => this.owner = owner;

    private readonly record struct Wish(string Clip, float? From, bool? Loops, double? Mix, double Delay, Action? Then);

    public double Speed { get; set; } = 1;

    /// <summary>All clips that can be asked for.</summary>
    public IEnumerable<Clip> Clips => (own?.Clips ?? []).Concat(Figure?.Data?.Clips ?? []);

    /// <summary>Clips that move nodes as well as bones.</summary>
    internal ClipSet? Own
    {
        get => own;
        set
        {
            own = value;
            nodes = value is null ? null : new NodeStage(owner.Node, value, Figure);
            ExchangeClips();
        }
    }

    internal Figure? Figure { get; set; }

    internal bool IsAwake { get; private set; }

    internal bool IsListed { get; set; }

    /// <summary>Something was asked for that plays at the next activation.</summary>
    internal bool IsAwaited => wishes[0] is not null;

    /// <summary>Seconds in which a clip takes over when nobody says otherwise.</summary>
    internal double UsualMix => Figure.Exists() ? FigureMix : 0;

    public Clip? Find(string name)
    {
        if (own?[name] is { } known)
            return known;
        return Figure?.Data?.FindClip(name);
    }

    /// <summary>
    /// Plays a clip. The one that runs already goes on, unless a start or an end call is given.
    /// </summary>
    /// <param name="from">Share of the clip's length at which it starts.</param>
    /// <param name="loops">Left out, the clip itself says so.</param>
    /// <param name="mix">Seconds in which it takes over from the former one.</param>
    /// <param name="delay">Seconds for which it shows its beginning before it runs.</param>
    /// <param name="then">Called at the end of a clip that does not loop, not when another takes over.</param>
    public void Play(string name, int layer = 0, float? from = null, bool? loops = null, double? mix = null,
        double delay = 0, Action? then = null)
    {
        if (!IsAwake)
        {
            wishes[layer] = new Wish(name, from, loops, mix, delay, then);
            return;
        }
        if (from is null && then is null && layers[layer].Clip?.Name == name)
            return;
        if (Find(name) is not { } clip)
        {
            owner.Scene.System<ClipRunner>().Miss(owner, name);
            then?.Invoke();
            return;
        }
        layers[layer].Play(Run(clip, clip.Length * (from ?? 0) - delay, loops, then), mix ?? UsualMix);
        nodes?.Show(this);
    }

    /// <summary>Plays a clip when the present one has ended, or at the end of its round.</summary>
    public void Queue(string name, int layer = 0, bool? loops = null, Action? then = null)
    {
        if (layers[layer].Clip is null)
            Play(name, layer, 0, loops, then: then);
        else if (Find(name) is { } clip)
            layers[layer].Queue(Run(clip, 0, loops, then));
        else
            owner.Scene.System<ClipRunner>().Miss(owner, name);
    }

    /// <summary>Takes everything off a layer, at once or little by little.</summary>
    public void Empty(int layer, double mix = 0)
    {
        wishes[layer] = null;
        if (mix > 0)
            layers[layer].Play(default, mix);
        else
            layers[layer].Clear();
        nodes?.Show(this);
    }

    /// <summary>The clip on a layer, also when it has come to its end.</summary>
    public Clip? ClipOn(int layer) => layers[layer].Clip;

    /// <summary>Seconds into the clip on a layer.</summary>
    public double TimeOn(int layer) => layers[layer].Time;

    /// <summary>Moves on now, whatever the clock says, and calls the events on the way.</summary>
    public void Advance(double seconds)
    {
        for (var i = 0; i < LayerCount && IsAwake; i++)
            layers[i].Advance(seconds, this);
        nodes?.Show(this);
    }

    /// <summary>Adds an event to a clip for this player alone; the same one counts once.</summary>
    public void AddEvent(Clip clip, ClipEvent call)
    {
        enriched ??= new Dictionary<Clip, ClipEvent[]>(ReferenceEqualityComparer.Instance);
        var known = enriched.GetValueOrDefault(clip) ?? [.. clip.Events];
        if (!known.Contains(call))
            enriched[clip] = [.. known.Append(call).OrderBy(static each => each.Time)];
    }

    /// <summary>All clips have come to their end and none takes over.</summary>
    internal bool IsStill
    {
        get
        {
            foreach (var layer in layers)
            {
                if (!layer.IsStill)
                    return false;
            }
            return true;
        }
    }

    internal void Step()
    {
        if (IsAwake && owner.Exists())
            Advance(owner.Clock.Delta * Speed);
    }

    internal ReadOnlySpan<ClipEvent> EventsOf(Clip clip) =>
        enriched is not null && enriched.TryGetValue(clip, out var events) ? events : clip.Events.AsSpan();

    internal void Call(ClipEvent call) => ClipCalls.Send(owner.Node, call);

    /// <summary>Finds all targets of what runs now, so that a pose has room for them.</summary>
    internal void BindAll(Stage stage)
    {
        foreach (var layer in layers)
            layer.Bind(stage);
    }

    internal void Pose(Stage stage, TargetPose[] pose, ref TargetPose[]? spare)
    {
        foreach (var layer in layers)
        {
            if (!layer.IsEmpty)
                layer.Pose(stage, pose, ref spare);
        }
    }

    /// <summary>The owner became active: starts the clip that it enters with, and what was asked for meanwhile.</summary>
    internal void Wake(string entry)
    {
        IsAwake = true;
        owner.Scene.System<ClipRunner>().Add(this);
        if (entry.Length > 0 && !IsAwaited)
            Play(entry, 0, 0, null, 0);
        for (var i = 0; i < LayerCount; i++)
        {
            if (wishes[i] is not { } wish)
                continue;
            wishes[i] = null;
            Play(wish.Clip, i, wish.From, wish.Loops, wish.Mix, wish.Delay, wish.Then);
        }
    }

    /// <summary>The owner is hidden, or only switched off, which keeps everything as it stands.</summary>
    internal void Sleep(bool keepsPose)
    {
        IsAwake = false;
        if (keepsPose)
            return;
        foreach (var layer in layers)
            layer.Clear();
        if (owner.Exists())
            nodes?.Rest();
    }

    /// <summary>Forgets what runs and what was asked for.</summary>
    internal void Reset()
    {
        Array.Clear(wishes);
        foreach (var layer in layers)
            layer.Clear();
    }

    /// <summary>The figure or the set has other clips now: those of the same names take over.</summary>
    internal void ExchangeClips()
    {
        foreach (var layer in layers)
            layer.Exchange(Find);
    }

    private static ClipRun Run(Clip clip, double from, bool? loops, Action? then) => new()
    {
        Clip = clip,
        Time = from,
        Called = from - ClipLayer.Grain,
        Loops = loops ?? clip.Loops,
        Then = then,
    };
}
