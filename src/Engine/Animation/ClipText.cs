/*
 * Gathers tracks and events line by line and turns them into a Clip. ReadAll splits a text into
 * words, opens a new ClipText at each "clip" line and hands the lines below to Add, which checks
 * them and builds keys through Key and Inside. ToClip comes last, as it copies what has been
 * gathered so far. Malformed lines end in a FormatException.
 */
using System.Numerics;

namespace Vexa.Engine;

/// <summary>
/// A clip as it is written: "clip name seconds", with "loop" behind it if it repeats, then lines of "target property
/// time:value…" and "event time name". A value can name its easing behind a slash: "0.2:10,-4/OutBack".
/// </summary>
public sealed class ClipText(string name, float length, bool loops)
{
    private readonly List<ClipTrack> tracks = [];
    private readonly List<ClipEvent> events = [];

    public string Name => name;

    /// <summary>Starts a clip from the words of its first line.</summary>
    public static ClipText Begin(string[] words) =>
        words.Length > 2 ? new ClipText(words[1], AuthoredNumber.Read(words[2]), words.Length > 3 && words[3] == "loop")
            : throw new FormatException("a clip needs a name and its seconds");

    /// <summary>Reads a text that holds nothing but clips.</summary>
    public static IEnumerable<Clip> ReadAll(string text)
    {
        var clips = new List<ClipText>();
        foreach (var line in text.Split('\n'))
        {
            // Everything behind a # is a remark; splitting at \r as well keeps Windows line ends
            // out of the last word.
            var words = line.Split('#')[0].Split([' ', '\t', '\r'], StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0)
                continue;
            if (words[0] == "clip")
                clips.Add(Begin(words));
            else if (clips.Count > 0)
                clips[^1].Add(words);
            else
                throw new FormatException("a track must stand below its clip");
        }
        // Lines have been checked by now, but the clips are made while the caller enumerates, anew
        // on each pass.
        return clips.Select(static clip => clip.ToClip());
    }

    /// <summary>
    /// The sort is stable, so events at the same time are called in the order in which they were
    /// written.
    /// </summary>
    public Clip ToClip() => new()
    {
        Name = name, Length = length, Loops = loops, Tracks = [.. tracks], Events = [.. events.OrderBy(static call => call.Time)],
    };

    /// <summary>Adds a track or an event from the words of a line; a target's name can stand for several.</summary>
    public void Add(string[] words, Func<string, IEnumerable<string>>? targets = null)
    {
        // The least is a target, a property and one key, so keys is never empty further down.
        if (words.Length < 3)
            throw new FormatException($"\"{words[0]}\" needs more words");
        if (words[0] == "event")
        {
            var value = words.Length > 3 ? words[3] : "";
            // "event 0.5 hit 3" carries the number 3 and no text; "event 0.5 say hello" carries
            // the text.
            var isNumber = AuthoredNumber.TryRead(value, out var number);
            events.Add(new ClipEvent(Inside(words[1]), words[2], number, isNumber ? "" : value));
            return;
        }
        var property = words[1] switch
        {
            "move" => ClipProperty.Position,
            "turn" => ClipProperty.Turn,
            "scale" => ClipProperty.Scale,
            "colour" or "fade" => ClipProperty.Colour,
            "order" => ClipProperty.Order,
            "show" => ClipProperty.Part,
            _ => throw new FormatException($"\"{words[1]}\" is none of move, turn, scale, colour, fade, order, show"),
        };
        var keys = words[2..].Select(word => Key(word, property, words[1] == "fade")).ToList();
        // Closes the round: with keys at 0 and 1 in a looping clip of 2 seconds, the first key is
        // repeated at 2, so the values travel back instead of jumping.
        if (loops && keys[^1].Time < length)
            keys.Add(keys[0] with { Time = length });
        for (var i = 1; i < keys.Count; i++)
        {
            // ClipTrack.KeyAt stops at the first later key, so it would miss keys that are out of
            // order.
            if (keys[i].Time <= keys[i - 1].Time)
                throw new FormatException("key times must rise");
        }
        tracks.AddRange((targets?.Invoke(words[0]) ?? [words[0]]).Select(target => new ClipTrack(target, property, [.. keys])));
    }

    private ClipKey Key(string word, ClipProperty property, bool isFade)
    {
        // Only the first colon divides, so a part's name may hold more of them.
        if (word.Split(':', 2) is not [var place, var rest])
            throw new FormatException($"\"{word}\" is no key; write time:value");
        var time = Inside(place);
        // A lone dash becomes the empty text, which shows nothing in the slot. Parts have no
        // easing, so a slash stays in the name.
        if (property == ClipProperty.Part)
            return new ClipKey(time, default, Text: rest == "-" ? "" : rest);
        var value = rest.Split('/');
        var ease = Ease.InOutQuad;
        if (value.Length > 1 && !Enum.TryParse(value[1], out ease))
            throw new FormatException($"there is no easing \"{value[1]}\"");
        var numbers = value[0].Split(',').Select(AuthoredNumber.Read).ToArray();
        // Colours multiply, so ones leave red, green and blue alone and the single number becomes
        // alpha.
        if (isFade)
            numbers = [1, 1, 1, numbers[0]];
        // Left-out numbers must change nothing: colour "1,0.5" keeps blue and alpha at 1, and a
        // move without y adds 0. Scale "2" means both axes.
        var missing = property is ClipProperty.Colour ? 1f : 0f;
        if (property == ClipProperty.Scale && numbers.Length == 1)
            numbers = [numbers[0], numbers[0]];
        return new ClipKey(time, new Vector4(numbers[0], At(1), At(2), At(3)), ease);

        float At(int index) => index < numbers.Length ? numbers[index] : missing;
    }

    /// <summary>
    /// Both ends are allowed, 0 and the full length; NaN fails the comparison and is refused too.
    /// </summary>
    private float Inside(string time) => AuthoredNumber.Read(time) is >= 0 and var at && at <= length
        ? at
        : throw new FormatException($"{time} lies outside the clip's {length} seconds");
}
