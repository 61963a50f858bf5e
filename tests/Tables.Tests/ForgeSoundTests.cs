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
        var text = Read("tempo 120 # two beats a second\nvoice v sine\npart p c4:1 - f#4+a4:2!0.5\nplay v at 4 p*2 440:1");
        Assert.Equal(
            [(2, 0.5f, 262, 1), (3, 1, 370, 0.5f), (3, 1, 440, 0.5f), (4, 0.5f, 262, 1), (5, 1, 370, 0.5f), (5, 1, 440, 0.5f), (6, 0.5f, 440, 1)],
            text.Notes.Select(note => (note.Start, note.Length, MathF.Round(note.Frequency), note.Loudness)));
        Assert.Equal(6.5f, text.Length);
    }

    [Theory]
    [InlineData("loop\n", 2, 2)]
    [InlineData("", 2, 2.2f)]
    public void A_loop_is_exactly_as_long_as_its_beats_and_a_sound_may_ring_on(string head, float least, float most)
    {
        Read(head + "voice v sine decay 1 sustain 1 release 0.1\nplay v c4:2");
        SoundForge.Bake(root, Path.Combine(root, "out"));
        using var clip = new SoundClip("test", File.ReadAllBytes(Path.Combine(root, "out", "Sound", "test.ogg")));
        Assert.InRange(clip.Length, least, most);
        Assert.Equal(2, clip.Channels);
    }

    [Theory]
    [InlineData("voice v sine\nplay w c4", "test.sound:2: there is no voice \"w\"")]
    [InlineData("voice v sinus", "test.sound:1: \"sinus\" is none of sine, triangle")]
    [InlineData("voice v sine loud 3", "test.sound:1: a voice has no \"loud\"")]
    [InlineData("voice v sine\nplay v h4", "test.sound:2: \"h4\" is no note")]
    [InlineData("voice v sine\npart p p\nplay v p", "test.sound:3: a part plays itself")]
    [InlineData("voice v sine", "nothing is played")]
    public void A_mistake_is_told_with_its_place(string text, string message) =>
        Assert.Contains(message, Assert.Throws<ContentException>(() => Read(text)).Message);

    private SoundText Read(string text)
    {
        var path = Path.Combine(root, "Sound", "test.sound");
        File.WriteAllText(path, text);
        return new SoundText(path);
    }
}
