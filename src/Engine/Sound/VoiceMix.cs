namespace Vexa.Engine.Sound;

/// <summary>All voices that sound at the moment, added up for a device of that rate; any thread may add one.</summary>
public sealed class VoiceMix(int rate)
{
    /// <summary>The game has fewer channels: so many wait only where nothing plays them any more, as on a sound card that was unplugged.</summary>
    private const int MostVoices = 64;

    private readonly Lock gate = new();
    private readonly List<SoundVoice> voices = [];
    private readonly Limiter limiter = new(rate);

    public void Add(SoundVoice voice)
    {
        lock (gate)
        {
            if (voices.Count >= MostVoices)
                voices.RemoveAll(static waiting => !waiting.Loops);
            voices.Add(voice);
        }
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
