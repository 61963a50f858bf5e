/*
 * Makes the rows of a rule by growing a list of turns, each a dictionary from name to value. Turns
 * starts with one empty turn and takes the names in written order: a formula adds one value to
 * each turn, while a span or list multiplies the turns by its values. A formula therefore sees
 * only the names written before it.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Vexa.Forge;

/// <summary>
/// Makes many rows of one: <c>"for": { "area": "1..5", "n": "1..40", "road": "=40 * area + n" }</c> runs through all pairs, the last name fastest,
/// and values that begin with = are formulas over these names. A list of records gives a name to each of their fields: <c>m.HP</c>.
/// </summary>
internal static class Rule
{
    public const string Word = "for";

    public static IEnumerable<IReadOnlyDictionary<string, object>> Turns(JToken names, Curves curves)
    {
        IEnumerable<Dictionary<string, object>> turns = [[]];
        foreach (var (name, values) in names as JObject ?? throw new FormatException("\"for\" must name what the rule runs through"))
        {
            // Solved only when the turns are enumerated, so a failing formula surfaces there, not
            // in this call.
            if (values!.Type == JTokenType.String && (string)values! is ['=', .. var formula])
            {
                var solve = Formula.Read(formula, curves);
                turns = turns.Select(turn => new Dictionary<string, object>(turn) { [name] = solve(turn) });
                continue;
            }

            // Two areas and three n give six turns. An empty list leaves no turns at all.
            var all = Values(name, values).ToArray();
            turns = turns.SelectMany(turn => all.Select(more => new Dictionary<string, object>(turn.Concat(more))));
        }

        return turns;
    }

    private static IEnumerable<Dictionary<string, object>> Values(string name, JToken values)
    {
        // Count > 0 keeps an empty array out of this branch; it falls to the next one.
        if (values is JArray { Count: > 0 } records && records.All(static record => record is JObject))
            return records.Select(record => ((JObject)record).Properties().ToDictionary(field => $"{name}.{field.Name}", static field => Value(field.Value)));
        if (values is JArray list && list.All(static value => value.Type is JTokenType.String or JTokenType.Integer or JTokenType.Float))
            return list.Select(value => new Dictionary<string, object> { [name] = Value(value) });
        // "3..5" gives 3, 4 and 5; "5..3" ends in the exception below.
        if (values.Type == JTokenType.String && ((string)values!).Split("..") is [var first, var last]
            && int.TryParse(first, CultureInfo.InvariantCulture, out var from) && int.TryParse(last, CultureInfo.InvariantCulture, out var to) && from <= to)
            return Enumerable.Range(from, to - from + 1).Select(value => new Dictionary<string, object> { [name] = (double)value });
        throw new FormatException("a rule runs through a span such as \"1..40\" or through a list of numbers, texts or records");
    }

    /// <summary>
    /// Whole numbers become double, as those of a span do, so formulas meet one number type.
    /// </summary>
    private static object Value(JToken value) => value.Type switch
    {
        JTokenType.Integer or JTokenType.Float => (object)(double)value,
        JTokenType.String => (string)value!,
        JTokenType.Boolean => (bool)value,
        _ => value,
    };
}
