/*
 * Turns JSON tokens into typed values and fills records with them. The public Fill and Build store
 * the names that formulas may use, then call their private namesakes. Build works out a formula
 * first and then goes by the wanted type; lists, vectors and records come back to it for their
 * parts. A mistake is thrown as a FormatException and caught by the nearest Set, which reports it
 * and goes on with the next field. Outside a field it reaches the caller.
 */
using System.Collections;
using System.Numerics;
using System.Reflection;
using GameConfig;
using GameConfig.Declaring;
using Newtonsoft.Json.Linq;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>
/// Builds rows from what their author wrote: fields by their names, enumerations by their members' names,
/// vectors and small records as lists of their values in order, a text with numbers as a list of both.
/// What is left out keeps its default.
/// </summary>
internal sealed class RecordBuilder(Action<JToken, string> complain, NumberedTexts numbered, Curves curves)
{
    /// <summary>What formulas know outside rules.</summary>
    public static readonly IReadOnlyDictionary<string, object> Nothing = new Dictionary<string, object>();

    /// <summary>
    /// Parsed formulas by their text, so the turns of a rule read each one once and only solve it
    /// anew.
    /// </summary>
    private readonly Dictionary<string, Solve> formulas = [];
    /// <summary>
    /// Set by each public call and read by Solve until the next one, so two calls on one builder
    /// must not overlap.
    /// </summary>
    private IReadOnlyDictionary<string, object> known = Nothing;

    /// <param name="names">What formulas know.</param>
    public void Fill(BeanBase record, JObject source, IReadOnlyDictionary<string, object> names)
    {
        known = names;
        Fill(record, source);
    }

    /// <summary>A single value; a mistake in it is thrown.</summary>
    public object? Build(JToken source, Type type, IReadOnlyDictionary<string, object> names)
    {
        known = names;
        return Build(source, type);
    }

    private void Fill(BeanBase record, JObject source)
    {
        var fields = RecordField.Of(record.GetType());
        // Only the fields named in the source are touched; others keep what they held, such as
        // values copied from another row.
        foreach (var (name, value) in source)
        {
            if (AuthoredTable.IsWord(name))
                continue;
            if (fields.FirstOrDefault(field => field.Name == name) is { } field)
                Set(record, field, value!);
            else
                complain(value!, $"{record.GetType().Name} has no field \"{name}\".{SceneTypes.Alike(name, fields.Select(static field => field.Name))} It has {string.Join(", ", fields.Select(static field => field.Name))}");
        }
    }

    private void Set(BeanBase record, RecordField field, JToken value)
    {
        try
        {
            // Null is accepted for optional fields only; elsewhere Build refuses it as a value of
            // the wrong kind. When Build throws, the field is not set.
            field.Set(record, field.IsOptional && value.Type == JTokenType.Null ? null : Build(value, field.Type));
        }
        catch (FormatException mistake)
        {
            var numbers = field.Type == typeof(int) && field.Property.GetCustomAttribute<SpriteAttribute>() is { } picture ? $". {picture.Atlas}/atlas.json gives pictures their numbers" : "";
            // Complains about the token as written, since the result of a formula has no line.
            complain(value, $"\"{field.Name}\": {mistake.Message}{numbers}");
        }
    }

    private object? Build(JToken source, Type type)
    {
        // The result becomes a token again and passes the same checks as a written value. A
        // leading "=" makes any text a formula; to get the text "=x", write "='=x'", as the result
        // is not read a second time.
        if (source.Type == JTokenType.String && (string)source! is ['=', .. var formula])
            source = Solve(formula) is var value && value is JToken list ? list : new JValue(value);
        // Must stand before the check for plain texts. A list of one item is no text with numbers
        // and is refused there.
        if (type == typeof(string) && source is JArray { Count: > 1 } parts)
            return BuildText(parts);
        if (type == typeof(string))
            return source.Type == JTokenType.String ? (string?)source : throw Wrong("a text", source);
        if (type == typeof(bool))
            return source.Type == JTokenType.Boolean ? (bool)source : throw Wrong("true or false", source);
        if (type.IsEnum)
            return source.Type == JTokenType.String ? Member(type, (string)source!) : throw Wrong($"the name of a {type.Name}", source);
        // Goes through double because formulas yield double: 3.0 becomes 3, while 3.5 is refused.
        // A number outside the range of int differs from its cast and is refused too.
        if (type == typeof(int))
            return IsNumber(source) && (double)source == (int)(double)source ? (int)(double)source : throw Wrong("a whole number", source);
        // The range of float holds for double fields as well, so 1e39 is refused for both.
        if (type == typeof(float) || type == typeof(double))
            return IsNumber(source) && float.IsFinite((float)source) ? Convert.ChangeType((double)source, type) : throw Wrong("a number", source);
        if (type.IsArray)
            return BuildList(source, type.GetElementType()!);
        if (typeof(BeanBase).IsAssignableFrom(type))
            return BuildRecord(source, type);
        // Whatever type is left counts as a vector, so a new kind of field needs its own branch
        // above.
        return BuildVector(source, type);
    }

    private string BuildText(JArray parts)
    {
        var text = (string)Build(parts[0], typeof(string))!;
        var numbers = parts.Skip(1).Select(part => (float)Build(part, typeof(float))!).ToArray();
        // A formula takes one of several texts, and another of them may need more numbers.
        var isChosen = text != parts[0].ToString();
        // Each number needs its place: ["{0}%", 30, 2] is refused because {1} is missing.
        foreach (var (place, number) in numbers.Index())
        {
            if (!isChosen && !text.Contains($"{{{place}}}", StringComparison.Ordinal))
                throw new FormatException($"\"{text}\" has no place {{{place}}} for {number}");
        }
        return numbered.Write(text, numbers);
    }

    private object Solve(string formula)
    {
        if (!formulas.TryGetValue(formula, out var solve))
            formulas[formula] = solve = Formula.Read(formula, curves);
        return solve(known);
    }

    private Array BuildList(JToken source, Type type)
    {
        // A wrong item throws and the whole list is given up; a wrong field within a record of the
        // list is only reported, and the list stands.
        var items = (source as JArray ?? throw Wrong("a list", source)).Select(item => Build(item, type)).ToArray();
        // The field needs an array of its exact item type, which the object array above is not.
        var list = Array.CreateInstance(type, items.Length);
        ((IList)items).CopyTo(list, 0);
        return list;
    }

    private BeanBase BuildRecord(JToken source, Type type)
    {
        var record = (BeanBase)Activator.CreateInstance(type)!;
        if (source is JObject named)
        {
            Fill(record, named);
            return record;
        }

        var fields = RecordField.Of(type);
        var values = source as JArray ?? throw Wrong($"a {type.Name}", source);
        // Too many values are refused, but fewer are fine: Zip stops at the last value, and the
        // fields behind it keep their defaults.
        if (values.Count > fields.Count)
            throw new FormatException($"a {type.Name} has only {string.Join(", ", fields.Select(field => field.Name))}");
        foreach (var (field, value) in fields.Zip(values))
            Set(record, field, value);
        return record;
    }

    private object BuildVector(JToken source, Type type)
    {
        var axes = type == typeof(Vector2) ? 2 : type == typeof(Vector3) ? 3 : 4;
        if (source is not JArray values || values.Count != axes)
            throw Wrong($"a list of {axes} numbers", source);
        // Each axis goes through Build, so it may be a formula of its own.
        var numbers = values.Select(value => (float)Build(value, typeof(float))!).ToArray();
        return axes switch { 2 => new Vector2(numbers), 3 => new Vector3(numbers), _ => new Vector4(numbers) };
    }

    private static object Member(Type type, string names)
    {
        if (names.Contains('|') && !type.IsDefined(typeof(FlagsAttribute)))
            throw new FormatException($"must be a single {type.Name}, not {names}");
        var value = 0;
        foreach (var name in names.Split('|', StringSplitOptions.TrimEntries))
        {
            // Checked by name because Enum.Parse would also accept digits such as "7".
            if (!Enum.GetNames(type).Contains(name))
                throw new FormatException($"there is no {type.Name} '{name}'; there are {string.Join(", ", Enum.GetNames(type))}");
            // Members are joined bit by bit: those worth 1 and 4 give 5. The cast unboxes, so the
            // enumeration must be based on int.
            value |= (int)Enum.Parse(type, name);
        }

        return Enum.ToObject(type, value);
    }

    /// <summary>
    /// The pattern's "or" binds before the "&amp;&amp;", so both kinds must be finite; a formula
    /// may yield infinity or NaN.
    /// </summary>
    private static bool IsNumber(JToken source) => source.Type is JTokenType.Integer or JTokenType.Float && double.IsFinite((double)source);

    /// <summary>
    /// Shows the value as JSON; for a formula this is its result, not its text.
    /// </summary>
    private static FormatException Wrong(string wanted, JToken found) => new($"must be {wanted}, not {found.ToString(Newtonsoft.Json.Formatting.None)}");
}
