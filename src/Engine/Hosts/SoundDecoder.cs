/*
 * Turns a clip's Ogg file into 16-bit samples through raylib. The lock on the clip makes a second
 * caller wait and then find the samples there.
 */
using Raylib_cs;
using Vexa.Engine.Sound;

namespace Vexa.Engine.Hosts;

/// <summary>Fills in the samples of clips; it needs no sound card.</summary>
internal static class SoundDecoder
{
    public static unsafe void Decode(SoundClip clip)
    {
        lock (clip)
        {
            var file = clip.File;
            if (clip.Samples is not null || file.Length == 0)
                return;
            using var pinned = file.Pin();
            fixed (byte* ending = ".ogg\0"u8)
            {
                var wave = Raylib.LoadWaveFromMemory((sbyte*)ending, (byte*)pinned.Pointer, file.Length);
                if (wave.Data == null)
                    EngineLog.Error($"{clip} could not be decoded and stays silent.");
                // A failed decoding leaves an empty array rather than null, so it isn't tried
                // again.
                clip.Samples = new ReadOnlySpan<short>(wave.Data, (int)(wave.SampleCount * wave.Channels)).ToArray();
                Raylib.UnloadWave(wave);
            }
        }
    }
}
