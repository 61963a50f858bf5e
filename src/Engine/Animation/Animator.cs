namespace Vexa.Engine;

/// <summary>
/// Plays named states: the clips of the figure below it, and clips of its template that move nodes. Each activation starts
/// with the entry state, or with what was asked for meanwhile.
/// </summary>
public sealed class Animator : Component
{
    private readonly ClipPlayer player;
    private float speed = 1;

    public Animator() => player = new ClipPlayer(this);

    [Setting] public string Entry { get; set; } = "";

    /// <summary>Clips for the nodes of the template.</summary>
    [Setting("clips")] public ClipSet? Own { get; private set; }

    /// <summary>Yes-or-no marks that choose the state.</summary>
    [Setting] public List<AnimatorFlag> Flags { get; private set; } = [];

    /// <summary>Survives switching off and on.</summary>
    [Setting]
    public float Speed
    {
        get => speed;
        set => player.Speed = speed = value;
    }

    /// <summary>All states with their clips, those of the template first.</summary>
    public IEnumerable<Clip> Clips => player.Clips;

    /// <summary>The whole of what a player can do.</summary>
    public ClipPlayer Player => player;

    /// <summary>Plays a state; the one that runs already goes on, unless a start is given, as a share of its length.</summary>
    public void Play(string state, int layer = 0, float? from = null) => player.Play(state, layer, from);

    /// <summary>Plays the first state from its beginning.</summary>
    public void Play()
    {
        if (Clips.FirstOrDefault() is { } first)
            player.Play(first.Name, 0, 0);
    }

    /// <summary>Takes all states off.</summary>
    public void Stop()
    {
        for (var i = 0; i < ClipPlayer.LayerCount; i++)
            player.Empty(i);
    }

    /// <summary>Whether this state is on a layer, also when it has come to its end.</summary>
    public bool IsIn(string state, int layer = 0) => player.ClipOn(layer)?.Name == state;

    public void SetFlag(string name, bool value)
    {
        foreach (var flag in Flags)
        {
            if (flag.Name != name || flag.Value == value)
                continue;
            flag.Value = value;
            player.Play(flag.State);
        }
    }

    /// <summary>Plays another animator's states from now on; figures keep to the clips of their data.</summary>
    public void TakeStatesOf(Animator other)
    {
        (Entry, Own) = (other.Entry, other.Own);
        Flags = [.. other.Flags.Select(static flag => flag.Copy())];
        player.Own = Own;
    }

    protected override void OnShown()
    {
        if (!player.Figure.Exists() && FindFigure() is { } figure)
        {
            player.Figure = figure;
            figure.DriveBy(player);
        }
        if (!ReferenceEquals(player.Own, Own))
            player.Own = Own;
        player.Speed = speed;
        player.Wake(Flags.Count > 0 ? Flags[0].State : Entry);
    }

    protected override void OnHidden() => player.Sleep(keepsPose: Node.IsActiveInTree);

    protected override void OnDestroyed() => player.Figure.OrNone()?.DriveBy(null);

    protected internal override void OnReset()
    {
        player.Reset();
        if (IsShown)
            OnShown();
    }

    /// <summary>A figure with a first clip of its own, or with another animator nearer to it, moves by itself.</summary>
    private Figure? FindFigure() => Node.GetAll<Figure>()
        .FirstOrDefault(figure => figure.FirstClip.Length == 0 && ReferenceEquals(figure.Node.GetAbove<Animator>(), this));
}

/// <summary>A yes-or-no mark of an animator, and the state for either.</summary>
public sealed class AnimatorFlag
{
    [Setting] public string Name { get; set; } = "";

    /// <summary>The state while the flag is set.</summary>
    [Setting] public string On { get; set; } = "";

    [Setting] public string Off { get; set; } = "";

    [Setting] public bool Value { get; set; }

    internal string State => Value ? On : Off;

    internal AnimatorFlag Copy() => new() { Name = Name, On = On, Off = Off, Value = Value };
}
