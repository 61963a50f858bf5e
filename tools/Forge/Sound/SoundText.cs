using System.Globalization;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>A sound as it is written: "voice" lines describe timbres, "play" lines give them notes, "part" lines name phrases.</summary>
public sealed class SoundText
{
    private const int DeepestPart = 8;
    private readonly Dictionary<string, Timbre> voices = [];
    private readonly Dictionary<string, string[]> parts = [];
    private readonly List<Note> notes = [];
    private float beat = 1, swing = 0.5f;

    public SoundText(string path)
    {
        TextLine.ReadAll(path, (words, _) => Take(words));
        if (notes.Count == 0)
            throw new ContentException($"{path}:1: nothing is played; add a line \"play VOICE NOTES\"");
    }

    public IReadOnlyList<Note> Notes => notes;

    /// <summary>Ends run over into the beginning.</summary>
    public bool Loops { get; private set; }

    /// <summary>Where the last note ends, in seconds.</summary>
    public float Length { get; private set; }

    public float ReverbShare { get; private set; }
    public float ReverbSeconds { get; private set; } = 1;

    public float EchoSeconds { get; private set; } = 0.25f;

    /// <summary>How loud it is beside other sounds.</summary>
    public float Volume { get; private set; } = 1;

    /// <summary>Share by which each playing may be higher or lower.</summary>
    public float Stray { get; private set; }

    private void Take(string[] words)
    {
        switch (words[0])
        {
            case "tempo":
                beat = 60 / AuthoredNumber.Read(words[1]);
                break;
            case "swing":
                swing = AuthoredNumber.Read(words[1]);
                break;
            case "loop":
                Loops = true;
                break;
            case "volume":
                Volume = AuthoredNumber.Read(words[1]);
                break;
            case "stray":
                Stray = AuthoredNumber.Read(words[1]);
                break;
            case "reverb":
                ReverbShare = AuthoredNumber.Read(words[1]);
                ReverbSeconds = words.Length > 2 ? AuthoredNumber.Read(words[2]) : 1;
                break;
            case "echo":
                EchoSeconds = AuthoredNumber.Read(words[1]) * beat;
                break;
            case "voice":
                voices[words[1]] = VoiceText.Read(words[2..]);
                break;
            case "part":
                parts[words[1]] = words[2..];
                break;
            case "play":
                if (!voices.TryGetValue(words[1], out var timbre))
                    throw new FormatException($"there is no voice \"{words[1]}\" above this line");
                var from = words.Length > 2 && words[2] == "at" ? AuthoredNumber.Read(words[3]) : 0;
                Length = Math.Max(Length, Seconds(Play(timbre, from, words[(words.Length > 2 && words[2] == "at" ? 4 : 2)..], 0)));
                break;
            default:
                throw new FormatException($"\"{words[0]}\" is none of tempo, swing, loop, volume, stray, reverb, echo, voice, part, play");
        }
    }

    /// <summary>Plays from a beat on and answers where it ends. A length holds until the next one.</summary>
    private float Play(Timbre timbre, float at, string[] words, int depth)
    {
        if (depth > DeepestPart)
            throw new FormatException("a part plays itself");
        var length = 1f;
        foreach (var word in words)
        {
            var times = word.Split('*');
            for (var i = times.Length > 1 ? AuthoredNumber.Read(times[1]) : 1; i > 0; i--)
                at = parts.TryGetValue(times[0], out var part) ? Play(timbre, at, part, depth + 1) : Strike(timbre, at, times[0], ref length);
        }
        return at;
    }

    /// <summary>Plays a note, chord or rest.</summary>
    private float Strike(Timbre timbre, float at, string word, ref float length)
    {
        var loud = word.Split('!');
        var pair = loud[0].Split(':');
        if (pair.Length > 1)
            length = AuthoredNumber.Read(pair[1]);
        if (pair[0] != "-")
        {
            foreach (var pitch in pair[0].Split('+'))
                notes.Add(new Note(timbre, Seconds(at), Seconds(at + length) - Seconds(at), Pitch(pitch), loud.Length > 1 ? AuthoredNumber.Read(loud[1]) : 1));
        }
        return at + length;
    }

    /// <summary>When a place in the notes sounds: the second half of each beat begins late if it swings.</summary>
    private float Seconds(float at)
    {
        var whole = MathF.Floor(at);
        var rest = (at - whole) * 2;
        return (whole + (rest < 1 ? rest * swing : swing + (rest - 1) * (1 - swing))) * beat;
    }

    /// <summary>A name like "c4", "f#5" or "eb3", or a frequency.</summary>
    private static float Pitch(string name)
    {
        if (char.IsDigit(name[0]))
            return AuthoredNumber.Read(name);
        var tone = "c d ef g a b".IndexOf(name[0]);
        if (tone < 0 || !int.TryParse(name[1..].TrimStart('#', 'b'), NumberStyles.None, null, out var octave) || octave > 9)
            throw new FormatException($"\"{name}\" is no note, part or frequency; write \"c4\", \"f#5\", \"eb3\" or \"440\"");
        tone += name[1] == '#' ? 1 : name[1] == 'b' ? -1 : 0;
        return 440 * MathF.Pow(2, (tone - 9) / 12f + octave - 4);
    }
}
