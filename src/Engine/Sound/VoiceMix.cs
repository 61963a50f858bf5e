namespace Vexa.Engine.Sound;

/// <summary>All voices that sound at the moment, added up for a device of that rate; any thread may add one.</summary>
public sealed class VoiceMix(int rate)
{
    private readonly Lock gate = new();
    private readonly List<SoundVoice> voices = [];
    private readonly Limiter limiter = new(rate);

    public void Add(SoundVoice voice)
    {
        lock (gate)
            voices.Add(voice);
    }

    /// <summary>Fills a stereo buffer with what comes next.</summary>
    public void Fill(Span<float> target)
    {
        target.Clear();
        lock (gate)
        {
            for (var i = voices.Count - 1; i >= 0; i--)
            {
                if (!voices[i].Mix(target, rate))
                    voices.RemoveAt(i);
            }
        }
        limiter.Hold(target);
    }
}
