/*
 * Checks the sound forge at two depths: SoundText alone, for notes and mistakes, and the whole way
 * from text to a baked .ogg that is loaded as a SoundClip and listened to. Every text goes into
 * the same test.sound, which is why messages carry that name. Loudest measures what a clip sounds
 * like, while Listener takes the place of a sound device to see how it is played.
 */
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Engine.Sound;
using Vexa.Forge;

namespace Vexa.Tables.Tests;

public sealed class ForgeSoundTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("vexa-sound-").FullName;

    public ForgeSoundTests() => Directory.CreateDirectory(Path.Combine(root, "Sound"));

    public void Dispose() => Directory.Delete(root, true);

    [Fact]
    public void Phrases_become_notes_in_seconds()
    {
        // At 120 a beat lasts 0.5 seconds, so 'at 4' starts at 2. The part takes 1 + 1 + 2 beats,
        // with '-' as a rest, thus 2 seconds a round; two rounds end at 6, and two notes of one
        // beat bring the end to 7. The chord's two notes share start, length and the loudness
        // behind '!'.
        var text = Read("tempo 120 # two beats a second\nvoice v sine\npart p c4:1 - f#4+a4:2!0.5\nplay v at 4 p*2 440:1*2");
        Assert.Equal(
            [(2, 0.5f, 262, 1), (3, 1, 370, 0.5f), (3, 1, 440, 0.5f), (4, 0.5f, 262, 1), (5, 1, 370, 0.5f), (5, 1, 440, 0.5f), (6, 0.5f, 440, 1), (6.5f, 0.5f, 440, 1)],
            text.Notes.Select(note => (note.Start, note.Length, MathF.Round(note.Frequency), note.Loudness)));
        Assert.Equal(7, text.Length);
    }

    /// <summary>
    /// Without a tempo the two beats last 2 seconds. A loop must not gain the 0.1 of release, or it
    /// would drift against its beat; another sound may keep it.
    /// </summary>
    [Theory]
    [InlineData("loop\n", 2, 2)]
    [InlineData("", 2, 2.2f)]
    public void A_loop_is_exactly_as_long_as_its_beats_and_a_sound_may_ring_on(string head, float least, float most)
    {
        using var clip = Bake(head + "voice v sine decay 1 sustain 1 release 0.1\nplay v c4:2");
        Assert.InRange(clip.Length, least, most);
        Assert.Equal(2, clip.Channels);
    }

    [Theory]
    [InlineData("voice v sine\nplay w c4", "test.sound:2: there is no voice \"w\"")]
    [InlineData("voice v sinus", "test.sound:1: \"sinus\" is none of sine, triangle")]
    [InlineData("voice v sine loud 3", "test.sound:1: a voice has no \"loud\"")]
    [InlineData("voice v sine\nplay v h4", "test.sound:2: \"h4\" is no note")]
    [InlineData("voice v sine\nplay v c44", "test.sound:2: \"c44\" is no note")]
    [InlineData("voice v sine\npart p p\nplay v p", "test.sound:3: a part plays itself")]
    [InlineData("voice v sine", "nothing is played")]
    public void A_mistake_is_told_with_its_place(string text, string message) =>
        Assert.Contains(message, Assert.Throws<ContentException>(() => Read(text)).Message);

    [Fact]
    public void A_high_pass_leaves_what_lies_above_it()
    {
        using var hat = Bake("voice hat noise decay 0.3 highpass 7000\nplay hat 1:0.3");
        Assert.InRange(Loudest(hat, 0, 0.1f).Left, 0.1f, 1);
    }

    [Fact]
    public void An_echo_goes_from_side_to_side()
    {
        // The sound lasts only 0.05 seconds, so the windows from 0.5 and from 1 hold nothing but
        // the first and second echo; one must be at least ten times louder on the left, the other
        // on the right.
        using var drop = Bake("echo 0.5\nvoice drop sine decay 0.05 echo 1\nplay drop 440:0.05");
        var (first, second) = (Loudest(drop, 0.5f, 0.6f), Loudest(drop, 1, 1.1f));
        Assert.True(first.Left > 0.05f && first.Left > first.Right * 10, $"{first}");
        Assert.True(second.Right > 0.02f && second.Right > second.Left * 10, $"{second}");
    }

    /// <summary>
    /// The clip is built from a name and the bytes of the .ogg, so the stray has to travel inside
    /// the baked file. Twenty plays make it practically certain that straying pitches differ at
    /// least once; without the line each pitch must be exactly 1.
    /// </summary>
    [Theory]
    [InlineData("", 1, 1)]
    [InlineData("stray 0.05\n", 0.95f, 1.05f)]
    public void Noises_stray_in_pitch_where_their_text_says_so(string head, float least, float most)
    {
        using var clip = Bake(head + "voice v noise\nplay v 1:0.1");
        using var scene = new Scene();
        var listener = new Listener();
        scene.System<Mixer>().Device = listener;
        var source = scene.Add("Speaker").Add<SoundSource>();
        source.Clip = clip;
        for (var i = 0; i < 20; i++)
            source.Play();
        Assert.All(listener.Pitches, pitch => Assert.InRange(pitch, least, most));
        Assert.Equal(most > 1, listener.Pitches.Distinct().Count() > 1);
    }

    private SoundClip Bake(string text)
    {
        // Called for writing the file; the parsed result is dropped, since SoundForge reads the
        // text itself.
        Read(text);
        SoundForge.Bake(root, Path.Combine(root, "out"));
        return new SoundClip("test", File.ReadAllBytes(Path.Combine(root, "out", "Sound", "test.ogg")));
    }

    /// <summary>Peaks between two moments.</summary>
    private static (float Left, float Right) Loudest(SoundClip clip, float from, float to)
    {
        var recorder = new SoundRecorder();
        recorder.Play(new SoundVoice(clip) { Loudness = 1 });
        // Samples alternate left and right, hence the factor 2. It is applied after the cast to
        // int, so the offset stays even and each chunk of two is one moment. The recording begins
        // at 0 and the part before 'from' is skipped.
        var sound = new float[(int)(to * SoundRecorder.Rate) * 2];
        recorder.Read(sound);
        var heard = sound.Skip((int)(from * SoundRecorder.Rate) * 2).Select(MathF.Abs).Chunk(2).ToArray();
        return (heard.Max(static frame => frame[0]), heard.Max(static frame => frame[1]));
    }

    private SoundText Read(string text)
    {
        var path = Path.Combine(root, "Sound", "test.sound");
        File.WriteAllText(path, text);
        return new SoundText(path);
    }

    private sealed class Listener : ISoundDevice
    {
        public List<float> Pitches { get; } = [];

        public void Play(SoundVoice voice) => Pitches.Add(voice.Pitch);

        public void Dispose() { }
    }
}
