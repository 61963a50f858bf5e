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
        var written = origin.Fill(text, "ID");
        all.TryAdd(written, origin);
        return written;
    }

    /// <summary>The text that translators know.</summary>
    public string KeyOf(string text) => all.TryGetValue(text, out var origin) ? origin.Key : text;

    public sealed record Origin(string Key, float[] Numbers)
    {
        /// <summary>Puts the numbers into the text of a language, named by its column, as its readers write them: "1,3 s".</summary>
        public string Fill(string text, string language)
        {
            var point = language is "DE" or "ES" or "FR" or "IN" or "PT" or "RU" ? ',' : '.';
            for (var place = 0; place < Numbers.Length; place++)
                text = text.Replace($"{{{place}}}", Numbers[place].ToString(CultureInfo.InvariantCulture).Replace('.', point), StringComparison.Ordinal);
            return text;
        }
    }
}
