/*
 * Checks which channel AudioMgr gives to a sound, how channels fade and wait, and how volumes and
 * switches act. The constructor writes sound files that consist of little more than a header and a
 * length, packs them and takes the manager. A test then calls Play, advances the scene by steps
 * and asks PlayedBy what a channel is playing. Fades, loads and the ends of sounds progress only
 * with steps, so the step counts decide what is seen.
 */
using System.Buffers.Binary;
using Vexa.Engine.Sound;

namespace Vexa.Framework.Tests;

public sealed class AudioTests : GameFixture
{
    private readonly AudioMgr audio;

    public AudioTests()
    {
        foreach (var name in (string[])["a", "b", "c"])
            WriteSound($"Sound/{name}.ogg", seconds: 10);
        // One second is short enough to run out within the 50 or 60 steps some tests take; the
        // ten-second files are still playing then.
        WriteSound("Sound/short.ogg", seconds: 1);
        Write("Sound/text.txt", "no sound");
        Write("Loading/Nothing.txt", "");
        Pack();
        audio = AudioMgr.Instance;
        Steps(1);
    }

    [Fact]
    public void The_oldest_sound_makes_room_for_the_eleventh_and_fades_first()
    {
        var channels = Enumerable.Range(0, 10).Select(_ => audio.Play(AudioType.Sound, "Sound/a.ogg")!).ToArray();
        Assert.Equal(10, channels.Distinct().Count());
        // Play returns the channel at once, but the old clip goes on until its fade is over. Five
        // steps leave about half the volume, and after eleven the new clip plays in full.
        Assert.Same(channels[0], audio.Play(AudioType.Sound, "Sound/b.ogg"));
        Assert.Equal("Sound/a.ogg", PlayedBy(channels[0]));
        Steps(5);
        Assert.InRange(channels[0].AudioResource.Volume, 0.4f, 0.6f);
        Steps(6);
        Assert.Equal(("Sound/b.ogg", 1f), (PlayedBy(channels[0]), channels[0].AudioResource.Volume));
    }

    [Fact]
    public void Sounds_asked_for_while_channels_fade_are_all_heard()
    {
        var channels = Enumerable.Range(0, 10).Select(_ => audio.Play(AudioType.Sound, "Sound/a.ogg")!).ToArray();
        Steps(5);
        // The three requests come two steps apart, while earlier channels still fade. Each must
        // take over a channel of its own, the oldest first, or one request would replace another
        // that is waiting.
        foreach (var name in (string[])["b", "c", "short"])
        {
            audio.Play(AudioType.Sound, $"Sound/{name}.ogg");
            Steps(2);
        }
        Steps(10);
        Assert.Equal(["Sound/b.ogg", "Sound/c.ogg", "Sound/short.ogg", "Sound/a.ogg"], channels.Take(4).Select(PlayedBy));
    }

    [Fact]
    public void What_fades_out_never_becomes_louder_whatever_follows_it()
    {
        var music = audio.Play(AudioType.Music, "Sound/a.ogg", bLoop: true)!;
        // The rate of 0 silences the first clip before its fade starts. Raising the rate to 1
        // later may only count for the clip that follows, never for the rest of the fade.
        audio.SetVolumeRate(AudioType.Music, 0);
        audio.Stop(AudioType.Music, fadeout: true);
        audio.Play(AudioType.Music, "Sound/b.ogg", bLoop: true, volume: 0.8f);
        audio.SetVolumeRate(AudioType.Music, 1);
        for (var step = 0; PlayedBy(music) == "Sound/a.ogg"; step++)
        {
            Assert.Equal(0, music.AudioResource.Volume);
            // Also ends the loop: if the second clip never came, step 13 would fail here.
            Assert.InRange(step, 0, 12);
            Steps(1);
        }
        Assert.Equal(("Sound/b.ogg", 0.8f), (PlayedBy(music), music.AudioResource.Volume));
    }

    [Fact]
    public void The_volume_of_a_kind_counts_once()
    {
        audio.MusicVolume = 0.5f;
        var music = audio.Play(AudioType.Music, "Sound/a.ogg", bLoop: true, volume: 0.3f)!;
        audio.SetVolumeRate(AudioType.Music, 0);
        Assert.Equal(0, music.AudioResource.Volume);
        audio.SetVolumeRate(AudioType.Music, 1);
        // The channel carries its own volume times the rate, 0.3 x 1. The music volume of 0.5 sits
        // in the group alone, as 20 x log10(0.5), about -6 decibels; were it in both, it would
        // count twice.
        Assert.Equal(0.3f, music.AudioResource.Volume);
        Assert.Equal(-6, music.AudioResource.Group!.Decibels, 0.1f);
    }

    [Fact]
    public void Starting_anew_ends_all_sounds_and_more_can_play_with_more_channels()
    {
        var former = audio.Play(AudioType.Sound, "Sound/a.ogg", bLoop: true, bInPool: true)!;
        audio.Restart();
        Steps(1);
        // Restart also empties the clip pool, into which bInPool had put the clip.
        Assert.Equal((false, 0), (former.IsPlaying, audio.AudioClipPool.Count));
        Assert.NotSame(former, audio.Play(AudioType.Sound, "Sound/b.ogg"));
        Assert.Equal(12, audio.Node.Children.Count);
    }

    [Fact]
    public void A_sound_that_has_ended_frees_its_channel()
    {
        var first = audio.Play(AudioType.Sound, "Sound/short.ogg")!;
        var looping = audio.Play(AudioType.Sound, "Sound/short.ogg", bLoop: true)!;
        // Longer than the short clip lasts. The looping channel must not count as finished, so the
        // next sound goes to the first one.
        Steps(50);
        Assert.True(first.IsFinish);
        Assert.False(looping.IsFinish);
        Assert.Same(first, audio.Play(AudioType.Sound, "Sound/a.ogg"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Stopping_also_ends_what_was_on_its_way_and_what_waited(bool fadeout)
    {
        var music = audio.Play(AudioType.Music, "Sound/a.ogg", bLoop: true, bAsync: true)!;
        audio.Play(AudioType.Music, "Sound/b.ogg", bLoop: true, bAsync: true);
        // The first clip is still loading and the second waits behind it; neither may start in the
        // steps that follow.
        audio.StopAll(fadeout);
        Steps(20);
        Assert.False(music.IsPlaying);
        audio.Play(AudioType.Music, "Sound/c.ogg", bLoop: true);
        // Asked without a step in between: a stopped channel is free and plays the next clip at
        // once.
        Assert.Equal("Sound/c.ogg", PlayedBy(music));
        audio.Play(AudioType.Music, "Sound/a.ogg", bLoop: true);
        // Here one clip plays and another waits for it to make room. Stop has to drop the waiting
        // one too, or it would start when the fade ends.
        audio.Stop(AudioType.Music, fadeout);
        Steps(20);
        Assert.False(music.IsPlaying);
    }

    [Fact]
    public void What_cannot_be_loaded_ends_silently_and_lets_the_next_one_play()
    {
        var music = audio.Play(AudioType.Music, "Sound/missing.ogg", bAsync: true)!;
        audio.Play(AudioType.Music, "Sound/b.ogg", bAsync: true);
        Steps(4);
        Assert.Equal("Sound/b.ogg", PlayedBy(music));
        // A file that exists but holds no sound still gives a channel, one that has already
        // finished.
        Assert.True(audio.Play(AudioType.Voice, "Sound/text.txt")!.IsFinish);
    }

    [Fact]
    public void Music_that_is_switched_off_runs_on_unheard_and_sounds_stop()
    {
        var music = audio.Play(AudioType.Music, "Sound/a.ogg", bLoop: true)!;
        var sound = audio.Play(AudioType.Sound, "Sound/a.ogg", bLoop: true)!;
        audio.MusicEnable = audio.SoundEnable = false;
        // Switched-off music keeps its place and is merely unheard, while a sound is ended and new
        // ones are refused with null.
        Assert.Equal((true, false), (music.IsPlaying, sound.IsPlaying));
        Assert.Null(audio.Play(AudioType.Sound, "Sound/a.ogg"));
        // Films play into the same group.
        Assert.Equal(SoundGroup.Silence, sound.AudioResource.Group!.Decibels);
        Assert.False(audio.MusicEnable);
        audio.MusicVolume = 0.5f;
        // Setting a volume above zero switches the music on again. Setting 0 switches it off and
        // is kept as 0.0001, so the value read back is not the one written.
        Assert.True(audio.MusicEnable);
        audio.MusicVolume = 0;
        Assert.Equal((0.0001f, false), (audio.MusicVolume, audio.MusicEnable));
    }

    [Fact]
    public void A_paused_channel_is_not_free()
    {
        var voice = audio.Play(AudioType.Voice, "Sound/short.ogg")!;
        audio.Pause(AudioType.Voice);
        // More steps than the clip would need. A paused channel that counted as finished could be
        // given to another sound.
        Steps(60);
        Assert.False(voice.IsFinish);
        audio.UnPause(AudioType.Voice);
        Steps(60);
        Assert.True(voice.IsFinish);
    }

    /// <summary>
    /// Null for a silent channel. During a fade it names the clip still heard, not the one that
    /// waits.
    /// </summary>
    private static string? PlayedBy(TAudio channel) => channel.IsPlaying ? channel.AudioResource.Clip!.Name : null;

    /// <summary>The head and the end of a sound file; nobody decodes it here.</summary>
    private void WriteSound(string path, int seconds)
    {
        const int rate = 8000;
        var file = new byte[64];
        "OggS"u8.CopyTo(file);
        "\u0001vorbis"u8.CopyTo(file.AsSpan(8));
        // The identification header starts at byte 8: seven bytes of signature, four of version,
        // then the number of channels and the sample rate.
        file[8 + 11] = 1;
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(8 + 12), rate);
        "OggS"u8.CopyTo(file.AsSpan(40));
        // Six bytes into the last page stands the count of samples up to its end. Ten seconds give
        // 80000, and divided by the rate of 8000 that is the length again.
        BinaryPrimitives.WriteInt64LittleEndian(file.AsSpan(46), seconds * rate);
        // Has to come before the bytes: the other way round, the empty text would overwrite them.
        Write(path, "");
        File.WriteAllBytes(Path.Combine(ContentFolder, path), file);
    }
}
