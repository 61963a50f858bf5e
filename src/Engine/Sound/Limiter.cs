namespace Vexa.Engine.Sound;

/// <summary>Turns a stereo sum down where it would clip, at once, and lets it come back slowly.</summary>
public sealed class Limiter(int rate)
{
    private const float Ceiling = 0.97f, SecondsBack = 0.15f;

    private readonly float back = 1 / (SecondsBack * rate);
    private float gain = 1;

    public void Hold(Span<float> sound)
    {
        for (var i = 0; i + 1 < sound.Length; i += 2)
        {
            var peak = Math.Max(MathF.Abs(sound[i]), MathF.Abs(sound[i + 1]));
            gain += (1 - gain) * back;
            if (peak * gain > Ceiling)
                gain = Ceiling / peak;
            sound[i] *= gain;
            sound[i + 1] *= gain;
        }
    }
}
