namespace Vexa.Engine.Sound;

/// <summary>Plays one clip at a time, in wall-clock time: no pause and no slowed clock of the game stops it.</summary>
public sealed class SoundSource : Component
{
    private float volume = 1;
    private bool loops;
    private string groupName = "";
    [NotCopied] private double start;
    [NotCopied] private double pause;

    /// <summary>What the next call of <see cref="Play"/> plays.</summary>
    [Setting] public SoundClip? Clip { get; set; }

    [Setting]
    public bool Loops
    {
        get => loops;
        set
        {
            // A sound that stops looping still plays its present round to the end.
            if (loops && !value && Voice is { } voice && voice.Clip.Length > 0)
                start = Now - Elapsed % voice.Clip.Length;
            loops = value;
            if (Voice is not null)
                Voice.Loops = value;
        }
    }

    [Setting]
    public float Volume
    {
        get => volume;
        set => volume = Math.Max(0, value);
    }

    /// <summary>Name of the group that this sound belongs to; an empty one stands alone.</summary>
    [Setting("group")]
    public string GroupName
    {
        get => groupName;
        set => groupName = value;
    }

    public SoundGroup? Group => groupName.Length > 0 ? Scene.System<Mixer>().Find(groupName) : null;

    /// <summary>Length of the clip in seconds; 0 without one.</summary>
    public float Length => Clip?.Length ?? 0;

    /// <summary>From the start to the end of a clip, also while it is paused.</summary>
    public bool IsPlaying => Voice is { } voice && (loops || Elapsed < voice.Clip.Length);

    public bool IsPaused => Voice is { IsPaused: true } && IsPlaying;

    /// <summary>Seconds since the start of the clip's present round.</summary>
    public float Time => IsPlaying && Voice!.Clip.Length > 0 ? (float)(Elapsed % Voice.Clip.Length) : 0;

    internal SoundVoice? Voice { get; private set; }

    private double Now => Scene.Clocks.Real.Now;

    private double Elapsed => (Voice is { IsPaused: true } ? pause : Now) - start;

    /// <summary>Starts the clip from its beginning, in place of what this source was playing. A hidden node stays silent.</summary>
    public void Play()
    {
        Stop();
        if (Clip is null || !IsShown)
            return;
        start = Now;
        Voice = new SoundVoice(Clip) { Loops = loops, Pitch = 1 + Clip.Stray * (Random.Shared.NextSingle() * 2 - 1) };
        Scene.System<Mixer>().Start(this, Voice);
    }

    public void Stop()
    {
        if (IsPlaying)
            Voice!.Stop();
        Voice = null;
    }

    public void Pause()
    {
        if (!IsPlaying || IsPaused)
            return;
        pause = Now;
        Voice!.IsPaused = true;
    }

    public void Resume()
    {
        if (!IsPaused)
            return;
        start += Now - pause;
        Voice!.IsPaused = false;
    }

    protected override void OnHidden() => Stop();
}
