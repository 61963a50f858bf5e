/*
 * Plays a short tone through a real scene and checks both the source's own state and the voices
 * that reach the sound device. A recording device stands in for the speakers: it keeps each voice
 * it is given, and the tests step the scene, then read a voice's loudness or mix it by hand. The
 * later tests skip the scene and drive voices or a voice mix directly with samples they write into
 * the clip. xUnit builds the class anew for each test, so these overwritten samples don't leak
 * into another test.
 */
using Vexa.Engine.Sound;

namespace Vexa.Engine.Tests.Sound;

public sealed class SoundTests : IDisposable
{
    private readonly Scene scene = new();
    private readonly Listener listener = new();
    private readonly SoundClip clip = LoadTone();
    private readonly Mixer mixer;
    private readonly SoundSource source;

    public SoundTests()
    {
        mixer = scene.System<Mixer>();
        mixer.Device = listener;
        source = scene.Add("Speaker").Add<SoundSource>();
        source.Clip = clip;
        source.GroupName = "Music";
    }

    private List<SoundVoice> Heard => listener.Heard;

    public void Dispose() => scene.Dispose();

    [Fact]
    public void Knows_the_length_of_a_file_before_decoding_it()
    {
        // The length follows from the samples: 3744 / 8000 = 0.468 s. The second clip has the
        // right first four letters but no valid Ogg content, so the constructor itself must reject
        // it.
        Assert.Equal((0.468f, 8000, 1), (clip.Length, clip.Rate, clip.Channels));
        Assert.Throws<InvalidDataException>(static () => new SoundClip("broken", "OggS and nothing more"u8.ToArray()));
    }

    [Fact]
    public void Ends_by_itself_in_real_time_whatever_the_game_clock_does()
    {
        scene.Clocks.Engine.Scale = 0;
        source.Play();
        // The tone lasts 0.468 s, so it still plays at 0.4 s and has ended at 0.5 s, even with the
        // engine clock at scale 0.
        scene.StepSeconds(0.4);
        Assert.True(source.IsPlaying);
        scene.StepSeconds(0.1);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Does_not_end_while_it_is_paused()
    {
        source.Play();
        scene.StepSeconds(0.25);
        source.Pause();
        scene.StepSeconds(5);
        Assert.True(source.IsPlaying && source.IsPaused && Heard[0].IsPaused);
        Assert.Equal(0.25f, source.Time, 0.001f);
        source.Resume();
        // Only unpaused time counts: 0.25 + 0.2 = 0.45 s is short of the 0.468 s end, and 0.05 s
        // more passes it.
        scene.StepSeconds(0.2);
        Assert.True(source.IsPlaying);
        scene.StepSeconds(0.05);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Loops_until_told_otherwise_and_plays_the_last_round_to_its_end()
    {
        source.Loops = true;
        source.Play();
        // Ten rounds and 0.1 s leave the voice inside its eleventh round with 0.368 s to go, so
        // one more clip length is enough to end it.
        scene.StepSeconds(10 * clip.Length + 0.1);
        source.Loops = false;
        Assert.True(source.IsPlaying);
        scene.StepSeconds(clip.Length);
        Assert.False(source.IsPlaying);
    }

    /// <summary>
    /// The three volumes multiply, with decibels as 10^(dB/20): -20 dB gives 0.1, and 0.5 * 1 * 0.5
    /// gives 0.25. A negative volume counts as zero. The values are set after Play, so a running
    /// voice must follow them, and silence does not end it.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 1, 1)]
    [InlineData(0.5f, 0, 0.5f, 0.25f)]
    [InlineData(1, -20, 1, 0.1f)]
    [InlineData(1, -80, 1, 0)]
    [InlineData(-3, 0, 1, 0)]
    public void Multiplies_its_own_volume_with_its_group_and_the_whole(float own, float decibels, float all, float expected)
    {
        source.Loops = true;
        source.Play();
        source.Volume = own;
        mixer.Find("Music")!.Decibels = decibels;
        mixer.Volume = all;
        scene.StepSeconds(0.1);

        Assert.Equal(expected, Heard[0].Loudness, 0.0001f);
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void Falls_silent_with_its_node()
    {
        source.Play();
        source.Node.Active = false;
        // No step lies between: switching the node off stops the voice at once, and a later Play
        // on the inactive node hands the device no second voice.
        Assert.False(source.IsPlaying);
        Assert.False(Heard[0].Mix(new float[8], 8000));
        source.Play();
        Assert.Single(Heard);
    }

    [Fact]
    public void Mixes_without_a_gap_between_rounds()
    {
        clip.Samples = [0, 8192, 16384, 8192];
        var voice = new SoundVoice(clip) { Loops = true, Loudness = 2 };
        var buffer = new float[20];

        Assert.True(voice.Mix(buffer, 16000));

        // Twenty floats are ten stereo frames, and the even ones are one channel. At twice the
        // clip's rate every other frame is interpolated; the 0.25 after 0.5 lies between the last
        // sample and the first of the next round.
        Assert.Equal([0, 0.25f, 0.5f, 0.75f, 1, 0.75f, 0.5f, 0.25f, 0, 0.25f], buffer.Where(static (_, index) => index % 2 == 0));
        voice.Loops = false;
        Assert.False(voice.Mix(buffer, 16000));
    }

    [Fact]
    public void What_nobody_has_heard_for_long_does_not_sound_all_at_once()
    {
        clip.Samples = [.. Enumerable.Repeat((short)100, 4000)];
        var mix = new VoiceMix(8000);
        for (var i = 0; i < 129; i++)
            mix.Add(new SoundVoice(clip) { Loudness = 1 });
        var buffer = new float[20];
        mix.Fill(buffer);

        // All 129 voices together would give about 0.39; only one voice's 100 / 32768 may be left.
        Assert.Equal(100 / 32768f, buffer[^1], 1e-5f);
    }

    [Fact]
    public void A_clip_shorter_than_a_step_of_the_device_loops_too()
    {
        clip.Samples = [16384];
        var buffer = new float[20];

        // Each frame moves 8000 / 3000 = 2.67 samples on, further than the whole clip, so the
        // position must wrap by more than one length.
        Assert.True(new SoundVoice(clip) { Loops = true, Loudness = 1 }.Mix(buffer, 3000));

        Assert.Equal(0.5f, buffer[^1]);
    }

    [Fact]
    public void Many_voices_at_once_do_not_clip_and_a_lone_one_is_left_as_it_is()
    {
        clip.Samples = [.. Enumerable.Range(0, 4000).Select(static i => (short)(20000 * Math.Sin(i * 0.3)))];
        var mix = new VoiceMix(8000);
        mix.Add(new SoundVoice(clip) { Loudness = 1 });
        var alone = new float[2000];
        mix.Fill(alone);
        for (var i = 0; i < 9; i++)
            mix.Add(new SoundVoice(clip) { Loudness = 1 });
        var crowd = new float[2000];
        mix.Fill(crowd);

        Assert.Equal(20000 / 32768f, alone.Max(), 0.01f);
        // Nine voices in step would reach about 5.5. The mix must stay within 1 yet remain loud,
        // while the lone voice above keeps its peak of 0.61.
        Assert.InRange(crowd.Max(MathF.Abs), 0.9f, 1);
    }

    private static SoundClip LoadTone()
    {
        using var file = typeof(SoundTests).Assembly.GetManifestResourceStream("tone.ogg")!;
        using var memory = new MemoryStream();
        file.CopyTo(memory);
        return new SoundClip("tone", memory.ToArray());
    }

    /// <summary>
    /// Voices are added in the order they are played and never removed, so Heard[0] is the first
    /// one even after it has ended.
    /// </summary>
    private sealed class Listener : ISoundDevice
    {
        public List<SoundVoice> Heard { get; } = [];

        public void Play(SoundVoice voice) => Heard.Add(voice);

        public void Dispose() { }
    }
}
