/*
 * Turns the text of a formula into nested delegates by recursive descent. Read starts at Choice,
 * the weakest operator, and each method asks the next stronger one for its operands, down to
 * Single. They share the position "at", which Take moves past a sign once it is found. Faulty
 * grammar and unknown functions are thrown while reading; unknown names and values of the wrong
 * kind only when the result is run. The finished delegate no longer needs the position, so it can
 * be run again with other names.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Vexa.Forge;

/// <summary>The value of a formula for the names that a rule gives it.</summary>
internal delegate object Solve(IReadOnlyDictionary<string, object> known);

/// <summary>
/// Reads a value of a rule, such as <c>100 * 1.1 ^ area + n</c> or <c>n == 1 &amp;&amp; !late ? 'first' : 'chapter ' + n</c>.
/// Numbers, texts and flags; + - * / % ^, comparisons, &amp;&amp; || !, brackets, a choice, floor, round, min, max, pick(place, first, second …), and curves.
/// Only the side that a choice takes is worked out.
/// </summary>
internal sealed class Formula
{
    /// <summary>
    /// Signs of two characters must come first, or "&lt;=" would be taken as "&lt;" and leave a "="
    /// behind.
    /// </summary>
    private static readonly string[] Comparisons = ["==", "!=", "<=", ">=", "<", ">"];
    private readonly string text;
    private readonly Curves curves;
    private int at;

    private Formula(string text, Curves curves) => (this.text, this.curves) = (text, curves);

    public static Solve Read(string text, Curves curves)
    {
        var formula = new Formula(text, curves);
        var result = formula.Choice();
        formula.SkipBlanks();
        // Something left over means that the grammar stopped early: "1 2" would otherwise pass as
        // 1.
        return formula.at == text.Length ? result : throw formula.Unclear();
    }

    private Solve Choice()
    {
        var test = Either();
        if (!Take("?"))
            return test;
        var yes = Choice();
        Need(":");
        // Calling Choice again lets choices follow each other: a ? 1 : b ? 2 : 3 means a ? 1 : (b
        // ? 2 : 3).
        var no = Choice();
        // Both sides have been parsed, but an unknown name on the side not taken goes unnoticed
        // until a run takes it.
        return known => Flag(test(known)) ? yes(known) : no(known);
    }

    private Solve Either()
    {
        var left = Both();
        while (Take("||"))
        {
            // The delegate needs variables of its own: "left" is assigned anew below, and a
            // delegate that captured it would end up calling itself.
            var (first, second) = (left, Both());
            left = known => Flag(first(known)) || Flag(second(known));
        }

        return left;
    }

    private Solve Both()
    {
        var left = Comparison();
        while (Take("&&"))
        {
            var (first, second) = (left, Comparison());
            left = known => Flag(first(known)) && Flag(second(known));
        }

        return left;
    }

    private Solve Comparison()
    {
        var left = Sum();
        // The search stops at the first sign that Take accepts, so "at" moves past one sign at
        // most. Comparisons do not chain: in 1 < 2 < 3 the second sign is left over, and Read
        // throws.
        if (Comparisons.FirstOrDefault(Take) is not { } sign)
            return left;
        var right = Sum();
        // Equality compares values together with their kind, so 1 == '1' is false and no mistake;
        // the four others demand numbers.
        return sign switch
        {
            "==" => known => left(known).Equals(right(known)),
            "!=" => known => !left(known).Equals(right(known)),
            "<=" => known => Number(left(known)) <= Number(right(known)),
            ">=" => known => Number(left(known)) >= Number(right(known)),
            "<" => known => Number(left(known)) < Number(right(known)),
            _ => known => Number(left(known)) > Number(right(known)),
        };
    }

    private Solve Sum()
    {
        var left = Product();
        while (true)
        {
            var first = left;
            if (Take("+"))
            {
                var second = Product();
                // Whether this adds or joins is decided for each pair from the left: 1 + 2 + 'a'
                // gives "3a", but 'a' + 1 + 2 gives "a12".
                left = known => Add(first(known), second(known));
            }
            else if (Take("-"))
                left = Calculate(first, Product(), static (one, other) => one - other);
            else
                return left;
        }
    }

    /// <summary>
    /// Calculate receives "left" as an argument and keeps that value, so no copy is needed here.
    /// Division by zero gives infinity or NaN rather than an exception.
    /// </summary>
    private Solve Product()
    {
        var left = Signed();
        while (true)
        {
            if (Take("*"))
                left = Calculate(left, Signed(), static (one, other) => one * other);
            else if (Take("/"))
                left = Calculate(left, Signed(), static (one, other) => one / other);
            else if (Take("%"))
                left = Calculate(left, Signed(), static (one, other) => one % other);
            else
                return left;
        }
    }

    private Solve Signed()
    {
        // The minus takes in a power behind it: -2 ^ 2 is -4.
        if (Take("-"))
        {
            var number = Signed();
            return known => -Number(number(known));
        }

        // Binds more strongly than a comparison, so !(n == 1) needs its brackets.
        if (Take("!"))
        {
            var flag = Signed();
            return known => !Flag(flag(known));
        }

        var root = Single();
        // The exponent is read by Signed, which allows 2 ^ -1 and groups powers from the right: 2
        // ^ 3 ^ 2 is 2 ^ 9 = 512.
        return Take("^") ? Calculate(root, Signed(), Math.Pow) : root;
    }

    private Solve Single()
    {
        if (Take("("))
        {
            var inner = Choice();
            Need(")");
            return inner;
        }

        if (Take("'"))
        {
            // A text runs to the next single quote, blanks included, and there is no way to escape
            // a quote within it.
            var end = text.IndexOf('\'', at);
            if (end < 0)
                throw Unclear();
            var words = text[at..end];
            at = end + 1;
            return _ => words;
        }

        // The calls of Take above have skipped the blanks although they found no sign, so a word
        // begins right here.
        var start = at;
        while (at < text.Length && (char.IsLetterOrDigit(text[at]) || text[at] is '.' or '_'))
            at++;
        var word = text[start..at];
        if (word.Length == 0)
            throw Unclear();
        // A word that begins with a digit must be a number as a whole: 2n is refused, not read as
        // 2 * n.
        if (char.IsDigit(word[0]))
        {
            object number = double.TryParse(word, CultureInfo.InvariantCulture, out var value) ? value : throw new FormatException($"'{word}' is neither a number nor a name");
            return _ => number;
        }

        // A bracket makes the word a function, which must exist now; a plain name is looked up on
        // each run, since only then are the names known.
        return Take("(") ? Call(word) : known => known.TryGetValue(word, out var value) ? value
            : throw new FormatException($"nothing is called '{word}' here; there are {string.Join(", ", known.Keys)}");
    }

    private Solve Call(string function)
    {
        var values = new List<Solve>();
        // At least one value is required, because Choice fails on an immediate closing bracket.
        do
            values.Add(Choice());
        while (Take(","));
        Need(")");
        return function switch
        {
            "floor" => known => Math.Floor(Number(values[0](known))),
            "round" => known => Math.Round(Number(values[0](known)), MidpointRounding.AwayFromZero),
            "min" => known => values.Min(value => Number(value(known))),
            "max" => known => values.Max(value => Number(value(known))),
            "pick" => known => Pick(values, known),
            _ when curves.Has(function) => known => curves.Value(function, Number(values[0](known))),
            _ => throw new FormatException($"there is no function '{function}'; there are {string.Join(", ", curves.Names.Prepend("pick").Prepend("max").Prepend("min").Prepend("round").Prepend("floor"))}"),
        };
    }

    private static object Pick(List<Solve> values, IReadOnlyDictionary<string, object> known)
    {
        var place = Number(values[0](known));
        // The place itself is values[0], so choices count from 1 up to Count - 1. Fractions are
        // cut off: pick(2.9, 'a', 'b', 'c') gives 'b'.
        return place >= 1 && place < values.Count ? values[(int)place](known)
            : throw new FormatException($"pick has {values.Count - 1} choices, and place {Print(place)} is none of them");
    }

    private static Solve Calculate(Solve left, Solve right, Func<double, double, double> how) => known => how(Number(left(known)), Number(right(known)));

    private static object Add(object left, object right) =>
        left is string || right is string ? Print(left) + Print(right) : Number(left) + Number(right);

    /// <summary>
    /// Nothing is converted: a boxed int is refused too, so names must be given their numbers as
    /// double.
    /// </summary>
    private static double Number(object value) => value is double number ? number : throw new FormatException($"{Describe(value)} is no number");

    private static bool Flag(object value) => value is bool flag ? flag : throw new FormatException($"{Describe(value)} is neither true nor false");

    private static string Describe(object value) => value is JToken list ? list.ToString(Newtonsoft.Json.Formatting.None) : $"'{Print(value)}'";

    private static string Print(object value) => Convert.ToString(value, CultureInfo.InvariantCulture)!;

    /// <summary>
    /// Skips blanks even when the sign is missing, but moves past the sign only when it is there.
    /// </summary>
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
        // Only the space counts as blank; a tab makes the formula unclear.
        while (at < text.Length && text[at] == ' ')
            at++;
    }

    private FormatException Unclear() => new($"the formula '{text}' makes no sense from its place {at + 1} on");
}
