namespace Vexa.Engine;

/// <summary>
/// Brings a panel in, keeps it moving and takes it out: with its clips "intro", "loop" and "outro", or with the usual ones.
/// A new one ends the old one without its end call.
/// </summary>
public sealed class PanelAnimator : Component
{
    private static readonly ClipSet Usual = ClipSet.Parse("""
        clip intro 0.25
          . scale 0:0.8/OutBack 0.25:1
          . fade 0:0/OutQuad 0.15:1
        clip outro 0.15
          . scale 0:1/InQuad 0.15:0.85
          . fade 0:1/InQuad 0.15:0
        """);

    private readonly ClipPlayer player;

    public PanelAnimator() => player = new ClipPlayer(this);

    [Setting] public ClipSet? Clips { get; private set; }

    /// <summary>Each activation starts with the intro.</summary>
    [Setting] public bool PlayWhenShown { get; set; }

    /// <summary>Plays the intro and then, if there is one, the loop.</summary>
    public void Intro(double delay = 0, Action? then = null) => Play("intro", delay, () =>
    {
        if (player.Find("loop") is not null)
            Loop();
        then?.Invoke();
    });

    public void Loop(double delay = 0) => Play("loop", delay, null);

    public void Outro(double delay = 0, Action? then = null) => Play("outro", delay, then);

    /// <summary>Puts the panel back to its place at rest.</summary>
    public void Stop() => player.Empty(0);

    protected override void OnShown()
    {
        player.Own ??= Clips ?? Usual;
        if (PlayWhenShown && !player.IsAwaited)
            Intro();
        player.Wake("");
    }

    protected override void OnHidden() => player.Sleep(keepsPose: Node.IsActiveInTree);

    protected internal override void OnReset()
    {
        player.Reset();
        if (IsShown)
            OnShown();
    }

    private void Play(string clip, double delay, Action? then) =>
        player.Play(clip, 0, 0, loops: clip == "loop", mix: 0, delay: delay, then: then);
}
