/*
 * Synthesizes one note as a mono stream. The constructor fixes the random seed and, for a plucked
 * wave, fills the string; after that Fill is called until it answers false. Each call takes pitch
 * and envelope for its block, lets Oscillate write the raw wave, overdrives and filters it, and
 * applies the envelope last. Phase, filter memory and level carry over from block to block, so a
 * Tone plays once, from start to end.
 */
namespace Vexa.Forge;

/// <summary>The sound of one note, block by block. What changes slowly is reckoned once a block.</summary>
internal sealed class Tone
{
    public const int Block = 32;
    private const float Silence = 0.0006f;

    private readonly Timbre timbre;
    private readonly float frequency, length;
    private readonly Random random;
    private readonly float[] pluckedString = [];
    private readonly float tuning;
    private int place, samples;
    private float tunedIn, tunedOut, phase, modulator, level, low, band, slow;

    public Tone(Timbre timbre, float frequency, float length, int seed)
    {
        (this.timbre, this.frequency, this.length) = (timbre, frequency, length);
        random = new Random(seed);
        phase = random.NextSingle() * 0.2f;
        if (timbre.Wave == Wave.Pluck)
        {
            // The averaging below delays by half a sample; what is left of the period beyond whole samples is made up by the tuning filter.
            var period = Synth.Rate / frequency - 0.5f;
            // Taking off 0.2 first leaves a rest between 0.2 and 1.2, which keeps the filter's
            // coefficient well inside 1. At 440 Hz the period is 99.73, so whole is 99, rest 0.73
            // and tuning 0.16.
            var whole = Math.Max(2, (int)(period - 0.2f));
            var rest = period - whole;
            tuning = (1 - rest) / (1 + rest);
            pluckedString = Plucked(whole);
        }
    }

    /// <summary>Writes the next block; false once the note has died away.</summary>
    public bool Fill(Span<float> block)
    {
        var time = samples / (float)Synth.Rate;
        // Level starts at zero, so silence counts only after the attack; otherwise no note would
        // begin. A voice without sustain may thus end before its length is over.
        if (level < Silence && time > timbre.Attack)
            return false;
        samples += block.Length;
        var next = Envelope(samples / (float)Synth.Rate);

        Oscillate(block, PitchAt(time) / Synth.Rate);
        if (timbre.Drive > 0)
        {
            // Comes before the envelope, so the roughness does not lessen as the note fades.
            foreach (ref var sample in block)
                sample = MathF.Tanh(sample * (1 + timbre.Drive * 4)) / (1 + timbre.Drive * 0.4f);
        }
        if (timbre.Lowpass > 0)
            CutHighs(block, time);
        if (timbre.Highpass > 0)
            CutLows(block);

        // Slides from the last block's level to this one's, since a step at each block would be
        // heard as a buzz.
        var rise = (next - level) / block.Length;
        foreach (ref var sample in block)
            sample *= level += rise;
        level = next;
        return true;
    }

    private float PitchAt(float time)
    {
        // The bend shrinks evenly to nothing over BendTime; the vibrato grows to full depth in the
        // first quarter second.
        var semitones = timbre.Bend * MathF.Max(0, 1 - time / timbre.BendTime)
            + timbre.VibratoDepth * MathF.Sin(time * timbre.VibratoRate * MathF.Tau) * MathF.Min(1, time * 4);
        return frequency * MathF.Pow(2, semitones / 12);
    }

    private float Envelope(float time)
    {
        if (time < timbre.Attack)
            return time / timbre.Attack;
        // A factor of exp(-4.6) is about 0.01, so Decay and Release are the seconds until a
        // hundredth is left of what has to fade. An attack is finished even if the note is
        // shorter.
        var held = timbre.Sustain + (1 - timbre.Sustain) * MathF.Exp(-(time - timbre.Attack) * 4.6f / timbre.Decay);
        return time <= length ? held : held * MathF.Exp(-(time - length) * 4.6f / timbre.Release);
    }

    /// <summary>
    /// The step is the share of a cycle per sample, and phase is kept from 0 up to 1.
    /// </summary>
    private void Oscillate(Span<float> block, float step)
    {
        foreach (ref var sample in block)
        {
            phase += step;
            phase -= MathF.Floor(phase);
            switch (timbre.Wave)
            {
                case Wave.Noise:
                    sample = random.NextSingle() * 2 - 1;
                    break;
                case Wave.Pluck:
                    // The string is a ring one period long: each sample is played, averaged with
                    // its neighbour and written back, so high tones die first. Twice 0.4985 is
                    // 0.997, which makes the low ones fade too.
                    var after = place + 1 == pluckedString.Length ? 0 : place + 1;
                    sample = pluckedString[place] * 1.6f;
                    var average = (pluckedString[place] + pluckedString[after]) * 0.4985f;
                    // Needs the previous average and the previous output, so tunedIn may be
                    // replaced only afterwards.
                    tunedOut = tuning * (average - tunedOut) + tunedIn;
                    tunedIn = average;
                    pluckedString[place] = tunedOut;
                    place = after;
                    break;
                case Wave.Triangle:
                    sample = 4 * MathF.Abs(phase - 0.5f) - 1;
                    break;
                case Wave.Square:
                    // The square jumps up at phase 0 and down at 0.5, so one corner is added and
                    // the other, shifted by half a cycle, subtracted.
                    sample = (phase < 0.5f ? 1 : -1) + Corner(phase, step) - Corner(phase < 0.5f ? phase + 0.5f : phase - 0.5f, step);
                    break;
                case Wave.Saw:
                    sample = 2 * phase - 1 - Corner(phase, step);
                    break;
                default:
                    modulator += step * timbre.FmRatio;
                    // Level is that of the last block's end, so the overtones fade together with
                    // the note.
                    var bend = timbre.FmDepth > 0 ? timbre.FmDepth * level * MathF.Sin(MathF.Tau * modulator) : 0;
                    sample = MathF.Sin(MathF.Tau * phase + bend);
                    break;
            }
        }
    }

    private void CutHighs(Span<float> block, float time)
    {
        var end = timbre.LowpassEnd > 0 ? timbre.LowpassEnd : timbre.Lowpass;
        // After Decay seconds a twentieth of the way is left: from 4000 to 1000 Hz the edge then
        // stands near 1150.
        var edge = end + (timbre.Lowpass - end) * MathF.Exp(-time * 3 / timbre.Decay);
        // The cap holds the edge at about 7056 Hz and cut below 1, as this form of filter turns
        // unstable when its edge gets too high.
        var cut = 2 * MathF.Sin(MathF.PI * Math.Min(0.16f, edge / Synth.Rate));
        foreach (ref var sample in block)
        {
            low += cut * band;
            band += cut * (sample - low - (0.9f - 0.75f * timbre.Resonance) * band);
            sample = low;
        }
    }

    private void CutLows(Span<float> block)
    {
        var share = 1 - 1 / (1 + MathF.Tau * timbre.Highpass / Synth.Rate);
        foreach (ref var sample in block)
        {
            // Follows the slow part of the wave, and taking that away leaves the highs.
            slow += (sample - slow) * share;
            sample -= slow;
        }
    }

    /// <summary>Rounds the jump of a wave, which would otherwise rattle.</summary>
    private static float Corner(float phase, float step)
    {
        // Corrects the one sample on each side of the jump. The correction nears 1 just before it
        // and is -1 right after, so a square meets at 0 there, and it dwindles to nothing one step
        // away.
        if (phase < step)
        {
            var t = phase / step;
            return t + t - t * t - 1;
        }
        if (phase > 1 - step)
        {
            var t = (phase - 1) / step;
            return t * t + t + t + 1;
        }
        return 0;
    }

    /// <summary>A string drawn aside near its end, and the finger's scratch on it: every note sounds alike, none quite the same.</summary>
    private float[] Plucked(int size)
    {
        const float finger = 0.11f, pull = 1.1f, scratch = 0.4f;
        var line = new float[size];
        float last = 0;
        for (var i = 0; i < line.Length; i++)
        {
            // The shape climbs to its peak at 11 percent of the string and falls to the other end;
            // less 0.5 and times 1.1 it spans -0.55 to 0.55. The scratch is smoothed noise of at
            // most 0.4.
            var along = (i + 0.5f) / size;
            last = last * 0.45f + (random.NextSingle() * 2 - 1) * 0.55f;
            line[i] = (Math.Min(along / finger, (1 - along) / (1 - finger)) - 0.5f) * pull + last * scratch;
        }
        return line;
    }
}
