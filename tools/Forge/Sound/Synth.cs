/*
 * Mixes one note at a time into shared buffers: the dry stereo track, and what is sent on to room
 * and echo. Play pulls blocks from a Tone until it dies away and adds them to what is there, so
 * notes may overlap and come in any order. A detuned voice is played as two tones.
 */
namespace Vexa.Forge;

/// <summary>Plays notes into a stereo track.</summary>
internal static class Synth
{
    public const int Rate = 44100;

    /// <summary>Adds a note; what lies behind the track's end goes to its beginning if it loops, else it is cut off.</summary>
    public static void Play(Note note, float[] left, float[] right, float[][] room, float[][] echo, bool loops, int seed)
    {
        var timbre = note.Timbre;
        var sides = timbre.Detune > 0 ? 2 : 1;
        Span<float> block = stackalloc float[Tone.Block];
        for (var side = 0; side < sides; side++)
        {
            // With a detune of 10 the sides lie 5 cents below and above the note; a single side
            // gets a factor of 1.
            var detuned = note.Frequency * MathF.Pow(2, timbre.Detune * (side - 0.5f) * (sides - 1) / 1200);
            var pan = Math.Clamp(timbre.Pan + (sides - 1) * (side == 0 ? -0.6f : 0.6f), -1, 1);
            var level = note.Loudness * timbre.Gain / MathF.Sqrt(sides);
            // Square roots keep the power equal wherever the voice stands: in the middle each side
            // gets 0.71.
            var (toLeft, toRight) = (level * MathF.Sqrt((1 - pan) / 2), level * MathF.Sqrt((1 + pan) / 2));
            var at = (int)(note.Start * Rate);
            var tone = new Tone(timbre, detuned, note.Length, seed + side);
            while (tone.Fill(block) && (loops || at < left.Length))
            {
                foreach (var sample in block)
                {
                    if (at >= left.Length)
                    {
                        // Leaves only this block; the loop condition around it then ends the tone.
                        if (!loops)
                            break;
                        at -= left.Length;
                    }
                    left[at] += sample * toLeft;
                    right[at] += sample * toRight;
                    room[0][at] += sample * toLeft * timbre.Room;
                    room[1][at] += sample * toRight * timbre.Room;
                    echo[side][at++] += sample * level * timbre.Echo;
                }
            }
        }
    }
}
