namespace Vexa.Engine.Sound;

/// <summary>The groups of a scene's sounds, one volume above them all, and the device that plays them.</summary>
public sealed class Mixer : SceneSystem
{
    private readonly SoundGroup[] groups = [new("Sound"), new("Music"), new("Voice")];
    private readonly List<SoundSource> playing = [];
    private float volume = 1;

    /// <summary>Factor on everything; 0 is silence.</summary>
    public float Volume
    {
        get => volume;
        set => volume = Math.Max(0, value);
    }

    /// <summary>Silent unless a host puts a real one here; the mixer ends it with the scene.</summary>
    public ISoundDevice Device { get; set; } = new SilentDevice();

    /// <summary>The group of that name, or none.</summary>
    public SoundGroup? Find(string name)
    {
        foreach (var group in groups)
        {
            if (group.Name == name)
                return group;
        }
        return null;
    }

    protected internal override void Join() => Scene.At(StepPhase.EndOfFrame, SetLoudness);

    protected internal override void Close() => Device.Dispose();

    internal void Start(SoundSource source, SoundVoice voice)
    {
        voice.Loudness = LoudnessOf(source);
        if (!playing.Contains(source))
            playing.Add(source);
        Device.Play(voice);
    }

    private float LoudnessOf(SoundSource source) => source.Volume * volume * (source.Group?.Factor ?? 1);

    private void SetLoudness()
    {
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            if (playing[i].Voice is { } voice && playing[i].IsPlaying)
                voice.Loudness = LoudnessOf(playing[i]);
            else
                playing.RemoveAt(i);
        }
    }
}
