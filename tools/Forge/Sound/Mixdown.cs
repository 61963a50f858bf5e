namespace Vexa.Forge;

/// <summary>Plays a sound, puts it into a room and brings it to the loudness that all sounds share.</summary>
internal static class Mixdown
{
    private const float Loudness = 0.2f, Quiet = 0.004f, Tail = 4;
    private const int Window = Synth.Rate / 20, Fade = Synth.Rate / 25;

    public static float[][] Of(SoundText sound)
    {
        var length = (int)((sound.Length + (sound.Loops ? 0 : Tail)) * Synth.Rate);
        float[] left = new float[length], right = new float[length];
        float[][] room = [new float[length], new float[length]], echo = [new float[length], new float[length]];
        for (var i = 0; i < sound.Notes.Count; i++)
            Synth.Play(sound.Notes[i], left, right, room, echo, sound.Loops, i * 2 + 1);
        Bounce(echo, sound, left, right, room);
        if (sound.ReverbShare > 0)
        {
            InRoom(room[0], left, sound, 0);
            InRoom(room[1], right, sound, 23);
        }

        var gain = Loudness * sound.Volume / Math.Max(0.001f, Math.Max(Loudest(left), Loudest(right)));
        for (var i = 0; i < length; i++)
            (left[i], right[i]) = (Limit(left[i] * gain), Limit(right[i] * gain));
        return sound.Loops ? [left, right] : Trimmed(left, right);
    }

    /// <summary>A loop goes through the room twice, so that its beginning holds the echo of its end.</summary>
    private static void InRoom(float[] sent, float[] track, SoundText sound, int spread)
    {
        var room = new Reverb(sound.ReverbSeconds, spread);
        for (var pass = sound.Loops ? 0 : 1; pass < 2; pass++)
        {
            for (var i = 0; i < sent.Length; i++)
            {
                var wet = room.Next(sent[i]) * sound.ReverbShare;
                if (pass == 1)
                    track[i] += wet;
            }
        }
    }

    /// <summary>Repeats what was sent, ever softer, once on this side and once on that.</summary>
    private static void Bounce(float[][] sent, SoundText sound, float[] left, float[] right, float[][] room)
    {
        var wait = (int)(sound.EchoSeconds * Synth.Rate);
        var loud = 0.5f;
        for (var times = 1; times <= 5; times++, loud *= 0.5f)
        {
            var side = times % 2;
            var track = side == 1 ? left : right;
            for (var i = 0; i < track.Length; i++)
            {
                var from = i - wait * times;
                if (from < 0 && !sound.Loops)
                    continue;
                from = (from % track.Length + track.Length) % track.Length;
                var sample = (sent[0][from] + sent[1][from]) * loud;
                track[i] += sample;
                room[1 - side][i] += sample * 0.5f;
            }
        }
    }

    /// <summary>The loudest moment as an ear behind small speakers takes it: bright sounds count for more than deep ones.</summary>
    private static float Loudest(float[] track)
    {
        const float deep = 120 * MathF.Tau / Synth.Rate, bright = 1500 * MathF.Tau / Synth.Rate, brighter = 0.6f;
        float loudest = 0, rumble = 0, body = 0;
        for (var start = 0; start < track.Length; start += Window)
        {
            float sum = 0;
            for (var i = start; i < Math.Min(start + Window, track.Length); i++)
            {
                rumble += (track[i] - rumble) * deep;
                var heard = track[i] - rumble;
                body += (heard - body) * bright;
                heard += (heard - body) * brighter;
                sum += heard * heard;
            }
            loudest = Math.Max(loudest, MathF.Sqrt(sum / Window));
        }
        return loudest;
    }

    /// <summary>Bends peaks instead of cutting them.</summary>
    private static float Limit(float sample)
    {
        const float free = 0.6f;
        var over = MathF.Abs(sample) - free;
        return over <= 0 ? sample : MathF.Sign(sample) * (free + (0.97f - free) * MathF.Tanh(over / (0.97f - free)));
    }

    /// <summary>Ends where nobody hears it any more: what rings on unheard would hold one of the game's few channels.</summary>
    private static float[][] Trimmed(float[] left, float[] right)
    {
        var end = left.Length;
        while (end > Fade && MathF.Abs(left[end - 1]) < Quiet && MathF.Abs(right[end - 1]) < Quiet)
            end--;
        for (var i = 0; i < Fade; i++)
        {
            left[end - 1 - i] *= i / (float)Fade;
            right[end - 1 - i] *= i / (float)Fade;
        }
        return [left[..end], right[..end]];
    }
}
