/*
 * Replaces a Repeat element by copies of its content, one set a turn with the placeholders filled
 * in, before TemplateText resolves the styles and nested templates of those copies, so that a
 * placeholder may stand in such an attribute too.
 */
using System.Globalization;
using System.Xml.Linq;

namespace Vexa.Engine;

/// <summary>
/// Writes out what stands once and is wanted several times: <c>&lt;Repeat name="Bo|Mo" times="2"&gt;</c> repeats all that it
/// holds; <c>{name}</c> becomes the value of each turn, <c>{n}</c> its number from 1 on.
/// </summary>
internal static class TemplateRepeat
{
    private const string Times = "times", Turn = "n";

    public static IEnumerable<XNode> Unfold(XElement repeat)
    {
        // Parsing gives elements a place attribute, which would otherwise count as a list of one
        // value.
        var lists = repeat.Attributes().Where(static attribute => attribute.Name.LocalName is not (Times or TemplateText.PlaceAttribute))
            .ToDictionary(static attribute => attribute.Name.LocalName, static attribute => attribute.Value.Split('|'));
        // Without times the first list sets the count. NumberStyles.None takes digits only, so
        // "-1" or "two" gives 0, as does a lack of both, and ends in the mistake below.
        var count = repeat.Attribute(Times) is not { } times ? lists.Values.Select(static list => list.Length).FirstOrDefault()
            : int.TryParse(times.Value, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;
        if (count == 0)
            throw Mistake(repeat, "<Repeat> needs times=\"3\" or a list such as name=\"Bo|Mo\"");
        // When all lists fit, the default pair has a null Key and the pattern fails. With
        // times="3", name="Bo|Mo" is refused.
        if (lists.FirstOrDefault(list => list.Value.Length != count) is { Key: { } odd, Value: { } values })
            throw Mistake(repeat, $"{odd} has {values.Length} values for {count} turns");
        // In two turns over "Bo|Mo", "{name}{n}" becomes Bo1 and then Mo2.
        return Enumerable.Range(0, count).SelectMany(turn => repeat.Nodes().Select(node => Fill(node, text =>
            lists.Aggregate(text.Replace($"{{{Turn}}}", (turn + 1).ToString(CultureInfo.InvariantCulture)), (filled, list) => filled.Replace($"{{{list.Key}}}", list.Value[turn])))));
    }

    private static XNode Fill(XNode node, Func<string, string> fill) => node switch
    {
        XElement element => new XElement(element.Name,
            element.Attributes().Select(attribute => new XAttribute(attribute.Name, fill(attribute.Value))), element.Nodes().Select(child => Fill(child, fill))),
        XText text => new XText(fill(text.Value)),
        _ => node,
    };

    private static TemplateException Mistake(XElement repeat, string what) => new([$"{TemplateText.PlaceOf(repeat)}: {what}."]);
}
