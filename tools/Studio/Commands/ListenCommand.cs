/*
 * Records a place of the game as sound and measures its loudness. Run makes three recordings of
 * the same Soundscape: the whole, which can also be written to a WAV file, one without sounds and
 * one without music, so that each part can be measured alone. Write puts the header together by
 * hand and then adds the samples.
 */
using System.Runtime.InteropServices;
using Vexa.Engine.Hosts;

namespace Vexa.Studio;

/// <summary>Records how the game sounds, for machines without a sound card, and measures it.</summary>
internal sealed class ListenCommand : ICommand
{
    private static readonly Dictionary<string, Soundscape> Places = new() { ["fight"] = Soundscape.Fight, ["boss"] = Soundscape.Boss, ["lobby"] = Soundscape.Lobby };

    public string Name => "listen";

    public string Arguments => "fight|boss|lobby [RECORDING.wav]";

    public string Help => "plays half a minute of it into a file, and says how loud music and sounds are";

    public int Run(string[] arguments)
    {
        if (arguments.Length is 0 or > 2 || !Places.TryGetValue(arguments[0], out var scape))
        {
            Console.Error.WriteLine($"./studio listen {Arguments}");
            return 2;
        }
        var whole = new Recording(scape);
        if (arguments.Length > 1)
            Write(arguments[1], whole.Sound);
        var music = Loudness.Of(new Recording(scape, hasSounds: false).Sound);
        var sounds = Loudness.Of(new Recording(scape, hasMusic: false).Sound);
        // The peak is told against full scale: a largest sample of 0.5 gives 20 * log10(0.5),
        // about -6.0 dB, and 1 gives 0.
        Console.WriteLine($"""
            music   {music,6:0.0} LUFS
            sounds  {sounds,6:0.0} LUFS, {sounds - music:+0.0;-0.0} dB over the music; {whole.Heard} of {whole.Asked} were heard
            all     {Loudness.Of(whole.Sound),6:0.0} LUFS, peak {20 * Math.Log10(whole.Sound.Max(MathF.Abs)):0.0} dB
            """);
        return 0;
    }

    private static void Write(string path, float[] sound)
    {
        const int headLength = 44, channels = 2, bytesInSample = 2;
        using var file = new BinaryWriter(File.Create(path));
        // Clamping comes before the cast, since a sample beyond 1 would not fit into a short. 1
        // becomes 32767 and -1 becomes -32767.
        var samples = Array.ConvertAll(sound, static sample => (short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
        var length = samples.Length * bytesInSample;
        file.Write("RIFF"u8);
        // RIFF counts the bytes that follow this field, so the 8 up to here are taken off: 100
        // samples are 200 bytes, and 44 - 8 + 200 = 236 is written.
        file.Write(headLength - 8 + length);
        file.Write("WAVEfmt "u8);
        // The format part has 16 bytes, the six fields from the 1 for plain PCM to the bits in a
        // sample. Their order and widths are fixed by the format, hence the casts to short.
        file.Write(16);
        file.Write((short)1);
        file.Write((short)channels);
        file.Write(SoundRecorder.Rate);
        file.Write(SoundRecorder.Rate * channels * bytesInSample);
        file.Write((short)(channels * bytesInSample));
        file.Write((short)(bytesInSample * 8));
        file.Write("data"u8);
        file.Write(length);
        file.Write(MemoryMarshal.AsBytes<short>(samples));
    }
}
