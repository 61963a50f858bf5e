namespace Vexa.Engine.Sound;

/// <summary>One sounding clip. The game sets it from the main thread; a device mixes it on its own.</summary>
public sealed class SoundVoice(SoundClip clip)
{
    private volatile float loudness;
    private volatile bool loops;
    private volatile bool isPaused;
    private volatile bool isStopped;
    private double place;
    private float present = -1;

    public SoundClip Clip { get; } = clip;

    /// <summary>Factor on the pitch, and with it on the pace.</summary>
    public float Pitch { get; init; } = 1;

    /// <summary>Factor on the samples, all volumes included.</summary>
    public float Loudness { get => loudness; set => loudness = value; }

    public bool Loops { get => loops; set => loops = value; }

    public bool IsPaused { get => isPaused; set => isPaused = value; }

    /// <summary>Ends the voice; a device lets it fade within a few milliseconds, so that it does not click.</summary>
    public void Stop() => isStopped = true;

    /// <summary>Adds the next stretch to a stereo buffer; false when nothing more will come.</summary>
    public bool Mix(Span<float> target, int rate)
    {
        if (Clip.IsDisposed)
            return false;
        if (Clip.Samples is not { } samples)
            return !isStopped;
        var wanted = isStopped || isPaused ? 0 : loudness;
        if (present < 0)
            present = wanted;
        if (isPaused && present == 0)
            return !isStopped;
        var frames = samples.Length / Clip.Channels;
        var pace = (double)Clip.Rate / rate * Pitch;
        var change = (wanted - present) / (target.Length / 2);
        for (var i = 0; i + 1 < target.Length; i += 2)
        {
            if (place >= frames)
            {
                if (!loops || frames == 0)
                    return false;
                place %= frames;
            }
            present += change;
            target[i] += At(samples, frames, 0) * present;
            target[i + 1] += At(samples, frames, Clip.Channels - 1) * present;
            place += pace;
        }
        present = wanted;
        return !isStopped;
    }

    /// <summary>The sound at the present place, between two samples where the rates differ.</summary>
    private float At(short[] samples, int frames, int channel)
    {
        var index = (int)place;
        var next = index + 1 < frames ? index + 1 : loops ? 0 : index;
        float first = samples[index * Clip.Channels + channel];
        return (first + (samples[next * Clip.Channels + channel] - first) * (float)(place - index)) / 32768;
    }
}
