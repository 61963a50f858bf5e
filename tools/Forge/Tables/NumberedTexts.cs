using System.Globalization;

namespace Vexa.Forge;

/// <summary>
/// Texts that the game shows as they stand, though a row's numbers belong into them: <c>["恢复{0}%生命", 30]</c>.
/// They are translated once with their places, and every language gets the numbers.
/// </summary>
internal sealed class NumberedTexts
{
    private readonly Dictionary<string, Origin> all = [];

    /// <summary>What each finished text was made of.</summary>
    public IReadOnlyDictionary<string, Origin> All => all;

    public string Write(string text, float[] numbers)
    {
        var origin = new Origin(text, numbers);
        var written = origin.Fill(text);
        all.TryAdd(written, origin);
        return written;
    }

    /// <summary>The text that translators know.</summary>
    public string KeyOf(string text) => all.TryGetValue(text, out var origin) ? origin.Key : text;

    public sealed record Origin(string Key, float[] Numbers)
    {
        /// <summary>Puts the numbers into the text of a language.</summary>
        public string Fill(string text)
        {
            for (var place = 0; place < Numbers.Length; place++)
                text = text.Replace($"{{{place}}}", Numbers[place].ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal);
            return text;
        }
    }
}
