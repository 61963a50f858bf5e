/*
 * Compares each text of each language with its key, then gathers the texts that window templates
 * and film captions show and looks them up in English. A key is itself a readable text, which is
 * why its places, numbers and tags can be held against those of the translation. Mistakes land in
 * on.Found. Written also records each shown text in on.Texts, from which UnusedCheck learns what
 * is shown, so this check has to run before that one.
 */
using System.Text.RegularExpressions;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Finds words in windows and films that nobody has translated, and translations that lost something.</summary>
internal static partial class TextCheck
{
    public static void Run(Inspection on, string content)
    {
        Translations(on);
        Windows(on, content);
        Films(on);
    }

    /// <summary>The places in braces that a text has for values.</summary>
    internal static HashSet<string> Places(string text) => [.. Place().Matches(text).Select(static place => place.Value)];

    /// <summary>Notes a Chinese text that has no English one.</summary>
    internal static void Written(Inspection on, string place, string text, string otherwise = "")
    {
        // Recorded before the lookup, so that a text without English still counts as shown.
        on.Texts.Add(text);
        if (!on.Content.Languages["EN"].ContainsKey(text))
            on.Found.Add($"{place}: nobody has written the text \"{text}\"; add it to Text/EN.json{otherwise}.");
    }

    private static void Translations(Inspection on)
    {
        foreach (var (key, text) in on.Content.Languages.Values.SelectMany(static texts => texts))
        {
            Must(on.Content.Languages["EN"].ContainsKey(key), $"English has no \"{key}\", so nobody reads this: mend the Chinese, or write the English too");
            Must(text.Text.Length > 0, $"write the text for \"{key}\"");
            Must(Places(key).SetEquals(Places(text.Text)), $"\"{text.Text}\" must have the same places in braces as its key");
            // One side may say more numbers than the other, but they may not contradict each
            // other. A key with "3万" has no numbers here, so "30,000" passes; "5/10" against
            // "5/12" fails, because 10 and 12 each stand on one side only.
            Must(Numbers(key).IsSubsetOf(Numbers(text.Text)) || Numbers(text.Text).IsSubsetOf(Numbers(key)), $"\"{text.Text}\" has other numbers than its key");
            Must(Tags(key).SequenceEqual(Tags(text.Text)), $"\"{text.Text}\" must have the same tags in angle brackets as its key");

            void Must(bool holds, string advice)
            {
                if (!holds)
                    on.Found.Add($"{text.File}:{text.Line}: {advice}.");
            }
        }
    }

    /// <summary>
    /// Texts in these places need no English, unless a _LocalzationText shows them.
    /// </summary>
    private static bool IsForDevelopers(string place) =>
        place.StartsWith("Gallery/", StringComparison.Ordinal) || place.StartsWith("Prefab/Test/", StringComparison.Ordinal);

    private static void Windows(Inspection on, string content)
    {
        var templates = TemplateForge.Open(content);
        foreach (var node in TemplateForge.PathsIn(content).SelectMany(path => templates.Unfold(path).DescendantsAndSelf()))
        {
            // Labels wait for the step below, which looks at them from their parent: the
            // _LocalzationText that decides about them stands beside the label, not in it.
            if (node.Name != "_Label" && !IsForDevelopers(TemplateText.PlaceOf(node)))
            {
                // What people say: a line behind each "|".
                foreach (var line in node.Attributes().Where(static setting => Chinese().IsMatch(setting.Value)).SelectMany(static setting => setting.Value.Split('|')))
                    Written(on, $"Templates/{TemplateText.PlaceOf(node)}", line);
            }
            if (node.Element("_Label")?.Attribute("text") is not { Value.Length: > 0 } text)
                continue;
            // With a _LocalzationText the text is looked up whatever its script and place; without
            // one, only Chinese outside the developers' places is a mistake.
            if (node.Element("_LocalzationText") is not null)
                Written(on, $"Templates/{TemplateText.PlaceOf(node)}", text.Value);
            else if (Chinese().IsMatch(text.Value) && !IsForDevelopers(TemplateText.PlaceOf(node)))
                on.Found.Add($"Templates/{TemplateText.PlaceOf(node)}: everybody reads \"{text.Value}\" in Chinese; give it a <+LocalzationText/>.");
        }
    }

    private static void Films(Inspection on)
    {
        foreach (var caption in on.Assets.Films().SelectMany(static film => film.Descendants("MovieCaptionAsset")))
            Written(on, TemplateText.PlaceOf(caption), caption.Attribute("text")?.Value ?? "");
    }

    /// <summary>The numbers that a text says in digits, without the marks that each language puts between them.</summary>
    private static HashSet<string> Numbers(string text) => [.. Number().Matches(Place().Replace(text, "")).Select(static number => DigitMark().Replace(number.Value, ""))];

    /// <summary>
    /// Sorted but not made unique: a translation may move tags about, yet must have each one as
    /// often as its key.
    /// </summary>
    private static IEnumerable<string> Tags(string text) => Tag().Matches(text).Select(static tag => tag.Value).Order(StringComparer.Ordinal);

    /// <summary>
    /// The format belongs to the place, so "{0}" and "{0:0.0}" count as different.
    /// </summary>
    [GeneratedRegex(@"\{\d+[^{}]*\}")]
    private static partial Regex Place();

    // Chinese counts in ten thousands where others write noughts.
    [GeneratedRegex(@"(?>[0-9]+(?:[.,\s'][0-9]+)*)(?![万萬亿億])")]
    private static partial Regex Number();

    /// <summary>
    /// Makes "1,000" and "1.000" both "1000".
    /// </summary>
    [GeneratedRegex("[^0-9]")]
    private static partial Regex DigitMark();

    [GeneratedRegex("</?[a-zA-Z][^<>]*>")]
    private static partial Regex Tag();

    [GeneratedRegex(@"\p{IsCJKUnifiedIdeographs}")]
    internal static partial Regex Chinese();
}
