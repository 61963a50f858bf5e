using System.Globalization;

namespace Vexa.Forge;

/// <summary>
/// Works out a value of a rule, such as <c>100 * area + n</c> or <c>n == 1 ? 'first' : 'chapter ' + n</c>.
/// Numbers, texts and flags; + - * / %, comparisons, brackets, a choice, floor, round, min, max, and pick(place, first, second …).
/// </summary>
internal sealed class Formula
{
    private readonly string text;
    private readonly IReadOnlyDictionary<string, object> known;
    private int at;

    private Formula(string text, IReadOnlyDictionary<string, object> known) => (this.text, this.known) = (text, known);

    public static object Solve(string text, IReadOnlyDictionary<string, object> known)
    {
        var formula = new Formula(text, known);
        var result = formula.Choice();
        formula.SkipBlanks();
        return formula.at == text.Length ? result : throw formula.Unclear();
    }

    private object Choice()
    {
        var test = Comparison();
        if (!Take("?"))
            return test;
        var yes = Choice();
        Need(":");
        var no = Choice();
        return test is true ? yes : no;
    }

    private object Comparison()
    {
        var left = Sum();
        foreach (var sign in (string[])["==", "!=", "<=", ">=", "<", ">"])
        {
            if (!Take(sign))
                continue;
            var right = Sum();
            if (sign is "==" or "!=")
                return left.Equals(right) == (sign == "==");
            var order = Number(left).CompareTo(Number(right));
            return sign switch { "<=" => order <= 0, ">=" => order >= 0, "<" => order < 0, _ => order > 0 };
        }

        return left;
    }

    private object Sum()
    {
        var left = Product();
        while (true)
        {
            if (Take("+"))
            {
                var right = Product();
                left = left is string || right is string ? Print(left) + Print(right) : Number(left) + Number(right);
            }
            else if (Take("-"))
                left = Number(left) - Number(Product());
            else
                return left;
        }
    }

    private object Product()
    {
        var left = Single();
        while (true)
        {
            if (Take("*"))
                left = Number(left) * Number(Single());
            else if (Take("/"))
                left = Number(left) / Number(Single());
            else if (Take("%"))
                left = Number(left) % Number(Single());
            else
                return left;
        }
    }

    private object Single()
    {
        if (Take("-"))
            return -Number(Single());
        if (Take("("))
        {
            var inner = Choice();
            Need(")");
            return inner;
        }

        if (Take("'"))
        {
            var end = text.IndexOf('\'', at);
            if (end < 0)
                throw Unclear();
            var words = text[at..end];
            at = end + 1;
            return words;
        }

        var start = at;
        while (at < text.Length && (char.IsLetterOrDigit(text[at]) || text[at] == '.'))
            at++;
        var word = text[start..at];
        if (word.Length == 0)
            throw Unclear();
        if (char.IsDigit(word[0]))
            return double.Parse(word, CultureInfo.InvariantCulture);
        if (Take("("))
            return Call(word);
        return known.TryGetValue(word, out var value) ? value : throw new FormatException($"nothing is called '{word}' here");
    }

    private object Call(string function)
    {
        var values = new List<object>();
        do
            values.Add(Choice());
        while (Take(","));
        Need(")");
        return function switch
        {
            "floor" => Math.Floor(Number(values[0])),
            "round" => Math.Round(Number(values[0]), MidpointRounding.AwayFromZero),
            "min" => values.Min(Number),
            "max" => values.Max(Number),
            "pick" when Number(values[0]) is var place && place >= 1 && place < values.Count => values[(int)place],
            "pick" => throw new FormatException($"pick has {values.Count - 1} choices, and place {Print(values[0])} is none of them"),
            _ => throw new FormatException($"there is no function '{function}'"),
        };
    }

    private static double Number(object value) =>
        value is double number ? number : throw new FormatException($"'{value}' is no number");

    private static string Print(object value) => Convert.ToString(value, CultureInfo.InvariantCulture)!;

    private bool Take(string sign)
    {
        SkipBlanks();
        if (string.CompareOrdinal(text, at, sign, 0, sign.Length) != 0)
            return false;
        at += sign.Length;
        return true;
    }

    private void Need(string sign)
    {
        if (!Take(sign))
            throw Unclear();
    }

    private void SkipBlanks()
    {
        while (at < text.Length && text[at] == ' ')
            at++;
    }

    private FormatException Unclear() => new($"the formula '{text}' makes no sense from its place {at + 1} on");
}
