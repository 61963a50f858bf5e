using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Vexa.Forge;

/// <summary>
/// Makes many rows of one: <c>"for": { "area": "1..5", "n": "1..40" }</c> runs through all pairs, the last name fastest,
/// and values that begin with = are formulas over these names.
/// </summary>
internal static class Rule
{
    public const string Word = "for";

    public static IEnumerable<IReadOnlyDictionary<string, object>> Turns(JToken names)
    {
        IEnumerable<Dictionary<string, object>> turns = [[]];
        foreach (var (name, values) in names as JObject ?? throw new FormatException("\"for\" must name what the rule runs through"))
        {
            var all = Values(values!).ToArray();
            turns = turns.SelectMany(turn => all.Select(value => new Dictionary<string, object>(turn) { [name] = value }));
        }

        return turns;
    }

    private static IEnumerable<object> Values(JToken values)
    {
        if (values is JArray list && list.All(static value => value.Type is JTokenType.String or JTokenType.Integer or JTokenType.Float))
            return list.Select(static value => value.Type == JTokenType.String ? (object)(string)value! : (double)value);
        if (values.Type == JTokenType.String && ((string)values!).Split("..") is [var first, var last]
            && int.TryParse(first, CultureInfo.InvariantCulture, out var from) && int.TryParse(last, CultureInfo.InvariantCulture, out var to) && from <= to)
            return Enumerable.Range(from, to - from + 1).Select(value => (object)(double)value);
        throw new FormatException("a rule runs through a span such as \"1..40\" or through a list of numbers or texts");
    }
}
