/*
 * Gathers the written lines of one clip and turns them into a Clip. Add takes one line, already
 * split into words, and stores either an event or one track for each target that the caller's
 * function names; ToClip may follow once the lines are in. Mistakes in the text are mostly
 * reported as FormatException, without a file or line, which only the caller can know.
 */
using System.Collections.Immutable;
using System.Globalization;
using System.Numerics;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>A clip as it is written: lines of "target property time:value…", and "event time name".</summary>
internal sealed class ClipText(string name, float length, bool loops)
{
    private readonly List<ClipTrack> tracks = [];
    private readonly List<ClipEvent> events = [];

    public string Name => name;

    public Clip ToClip() => new()
    {
        Name = name, Length = length, Loops = loops, Tracks = [.. tracks], Events = [.. events.OrderBy(call => call.Time)],
    };

    public void Add(string[] words, Func<string, ClipProperty, IEnumerable<string>> targets)
    {
        if (words[0] == "event")
        {
            // The optional fourth word is a number or a text, never both: "event 0.3 hit 2" gives
            // number 2 and an empty text, "event 0.3 play boom" gives 0 and "boom".
            var value = words.Length > 3 ? words[3] : "";
            var isNumber = float.TryParse(value, CultureInfo.InvariantCulture, out var number);
            events.Add(new ClipEvent(Inside(words[1]), words[2], number, isNumber ? "" : value));
            return;
        }
        var property = words[1] switch
        {
            "move" => ClipProperty.Position,
            "turn" => ClipProperty.Turn,
            "scale" => ClipProperty.Scale,
            "colour" => ClipProperty.Colour,
            "order" => ClipProperty.Order,
            "show" => ClipProperty.Part,
            _ => throw new FormatException($"\"{words[1]}\" is none of move, turn, scale, colour, order, show"),
        };
        var keys = words[2..].Select(word => Key(word, property)).ToList();
        // Closes the loop by repeating the first key at the end. In a loop of 1 second, "0:0
        // 0.5:10" gains a third key at 1 with value 0. A last key already at the end is left as
        // written.
        if (loops && keys[^1].Time < length)
            keys.Add(keys[0] with { Time = length });
        // Equal times are refused as well as falling ones, so there is never a gap of zero between
        // two keys.
        for (var i = 1; i < keys.Count; i++)
        {
            if (keys[i].Time <= keys[i - 1].Time)
                throw new FormatException("key times must rise");
        }
        tracks.AddRange(targets(words[0], property).Select(target => new ClipTrack(target, property, [.. keys])));
    }

    public static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw new FormatException($"\"{text}\" is not a number");

    /// <summary>Time, value and, behind a slash, the easing: "0.2:10,-4/OutBack".</summary>
    private ClipKey Key(string word, ClipProperty property)
    {
        // Splits at the first colon only. For a part, all behind it is the text, so a slash there
        // isn't taken for an easing.
        var parts = word.Split(':', 2);
        var time = Inside(parts[0]);
        if (property == ClipProperty.Part)
            return new ClipKey(time, default, Text: parts[1]);
        var value = parts[1].Split('/');
        var ease = Ease.InOutQuad;
        if (value.Length > 1 && !Enum.TryParse(value[1], out ease))
            throw new FormatException($"there is no easing \"{value[1]}\"");
        var numbers = value[0].Split(',').Select(Number).ToArray();
        // Stands in for numbers left out: "0.2:10,-4/OutBack" becomes (10, -4, 0, 0), while a
        // colour given as three numbers gets 1 as its fourth. A scale with one number uses it for
        // both axes, so 2 becomes (2, 2, 0, 0).
        var rest = property is ClipProperty.Colour ? 1f : 0f;
        if (property == ClipProperty.Scale && numbers.Length == 1)
            numbers = [numbers[0], numbers[0]];
        return new ClipKey(time, new Vector4(numbers[0], At(1), At(2), At(3)), ease);

        float At(int index) => index < numbers.Length ? numbers[index] : rest;
    }

    /// <summary>
    /// Both ends belong to the clip, so 0 and the full length are accepted.
    /// </summary>
    private float Inside(string time) => Number(time) is >= 0 and var at && at <= length
        ? at
        : throw new FormatException($"{time} lies outside the clip's {length} seconds");
}
