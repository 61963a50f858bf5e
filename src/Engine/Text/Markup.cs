using System.Globalization;
using System.Runtime.InteropServices;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.Text;

/// <summary>What tags say about a stretch of text; a colour of none and a size of 0 leave the label's own.</summary>
internal readonly record struct Look(Colour? Colour, float Size);

/// <summary>Takes colour and size tags out of a text and remembers which characters they covered.</summary>
internal sealed class Markup
{
    private const int LongestTag = 32;

    private readonly List<char> letters = [];
    private readonly List<byte> lookOf = [];
    private readonly List<Look> looks = [];
    private readonly Stack<Colour> colours = new();
    private readonly Stack<float> sizes = new();
    private byte present;

    /// <summary>The plain text, its line breaks as single '\n'.</summary>
    public ReadOnlySpan<char> Letters => CollectionsMarshal.AsSpan(letters);

    /// <summary>For each character the index of its look.</summary>
    public ReadOnlySpan<byte> LookOf => CollectionsMarshal.AsSpan(lookOf);

    public IReadOnlyList<Look> Looks => looks;

    public void Read(ReadOnlySpan<char> text, bool hasTags)
    {
        letters.Clear();
        lookOf.Clear();
        looks.Clear();
        colours.Clear();
        sizes.Clear();
        looks.Add(default);
        present = 0;
        // Texts are typed out by cutting them anywhere: half a character at the end waits for its other half.
        if (text.Length > 0 && char.IsHighSurrogate(text[^1]))
            text = text[..^1];
        for (var i = 0; i < text.Length; i++)
        {
            if (hasTags && text[i] == '<')
            {
                var length = ReadTag(text[i..]);
                if (length > 0)
                {
                    i += length - 1;
                    continue;
                }
            }
            if (text[i] == '\r' && i + 1 < text.Length && text[i + 1] == '\n')
                continue;
            letters.Add(text[i] is '\r' or '\u2028' or '\u2029' ? '\n' : text[i]);
            lookOf.Add(present);
        }
    }

    /// <summary>Acts on the tag that starts here and returns its length, 0 when it is none of ours.</summary>
    private int ReadTag(ReadOnlySpan<char> text)
    {
        var end = text[..Math.Min(text.Length, LongestTag)].IndexOf('>');
        if (end < 0)
            return text.Length <= LongestTag && IsUnfinished(text) ? text.Length : 0;
        var tag = text[1..end];
        if (tag is "/color")
            colours.TryPop(out _);
        else if (tag is "/size")
            sizes.TryPop(out _);
        else if (ValueOf(tag, "color=") is { Length: > 0 } colour && Colour.TryParse(colour, out var found))
            colours.Push(found);
        else if (ValueOf(tag, "size=") is { Length: > 0 } size && TryParseSize(size, out var height))
            sizes.Push(height);
        else
            return 0;
        present = IndexOf(new Look(colours.TryPeek(out var top) ? top : null, sizes.TryPeek(out var topSize) ? topSize : 0));
        return end + 1;
    }

    private static ReadOnlySpan<char> ValueOf(ReadOnlySpan<char> tag, string name) =>
        tag.StartsWith(name) ? tag[name.Length..].Trim("\"'") : default;

    private static bool IsUnfinished(ReadOnlySpan<char> text) =>
        IsPart(text, "<color=") || IsPart(text, "<size=") || IsPart(text, "</color>") || IsPart(text, "</size>");

    private static bool IsPart(ReadOnlySpan<char> text, string tag) =>
        text.Length < tag.Length ? tag.AsSpan().StartsWith(text) : text.StartsWith(tag);

    private static bool TryParseSize(ReadOnlySpan<char> text, out float size) =>
        float.TryParse(text, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out size) && size > 0;

    private byte IndexOf(Look look)
    {
        var known = looks.IndexOf(look);
        if (known >= 0)
            return (byte)known;
        if (looks.Count > byte.MaxValue)
            return 0;
        looks.Add(look);
        return (byte)(looks.Count - 1);
    }
}
