/*
 * Parse chooses a reading by the wanted type, from special cases down to a public static Parse
 * method found by reflection. Text that does not fit ends in a FormatException whose message says
 * what would.
 */
using System.Globalization;
using System.Numerics;
using System.Reflection;
using Vexa.Engine.Drawing;

namespace Vexa.Engine;

/// <summary>Turns the text of a setting into its value.</summary>
internal static class SettingValues
{
    private static readonly char[] Gaps = [' ', ','];

    /// <summary>Numbers, flags, words, vectors and whatever has a <c>Parse(string)</c> of its own.</summary>
    public static object Parse(Type kind, string text)
    {
        // A float? is read as a float; boxed, the two are the same.
        kind = Nullable.GetUnderlyingType(kind) ?? kind;
        if (kind == typeof(string))
            return text;
        // "A|B" becomes "A,B", which Enum.TryParse combines into one value. It would take plain
        // numbers too, hence the look at the first character, which is safe from empty text
        // because parsing has succeeded by then.
        if (kind.IsEnum)
            return Enum.TryParse(kind, text.Replace('|', ','), ignoreCase: true, out var word) && !char.IsAsciiDigit(text[0])
                ? word : throw new FormatException($"it can be {string.Join(", ", Enum.GetNames(kind))}");
        if (kind == typeof(Vector2))
            return Numbers(text, 2) is var two ? new Vector2(two[0], two[1]) : default;
        // Two numbers are enough: "1 2" gives (1, 2, 0). The pattern only names the array and
        // matches every time; a wrong count throws inside Numbers.
        if (kind == typeof(Vector3))
            return Numbers(text, 2, 3) is var three ? new Vector3(three[0], three[1], three.Length > 2 ? three[2] : 0) : default;
        if (kind == typeof(Vector4))
            return Numbers(text, 4) is var four ? new Vector4(four[0], four[1], four[2], four[3]) : default;
        if (kind == typeof(Colour))
            return Colour.TryParse(text, out var colour) ? colour : throw new FormatException("write it as #RRGGBB or #RRGGBBAA");
        if (kind == typeof(bool))
            return bool.TryParse(text, out var flag) ? flag : throw new FormatException("write true or false");
        // Must stay ahead of the search for a Parse method, which int and float also have, but
        // which would follow the system's culture.
        if (kind.IsPrimitive)
            return ToNumber(kind, text);
        // Unwrapped, a FormatException from the type's own Parse reaches the caller as it is.
        if (FindParse(kind) is { } parse)
            return parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null)!;
        throw new FormatException($"a {kind.Name} cannot be written as a text");
    }

    /// <summary>The way in which a class reads itself from a text; none when it cannot.</summary>
    public static MethodInfo? FindParse(Type kind) =>
        kind.GetMethod("Parse", BindingFlags.Static | BindingFlags.Public, [typeof(string)]);

    private static object ToNumber(Type kind, string text)
    {
        try
        {
            // Or "1,5" would be fifteen.
            return text.Contains(',') ? throw new FormatException() : Convert.ChangeType(text, kind, CultureInfo.InvariantCulture);
        }
        catch (FormatException)
        {
            throw new FormatException($"\"{text}\" is not a {(kind == typeof(float) || kind == typeof(double) ? "" : "whole ")}number");
        }
    }

    private static float[] Numbers(string text, params ReadOnlySpan<int> counts)
    {
        // Dropping empty entries lets "1, 2" count as two numbers, although both the comma and the
        // space split it.
        var parts = text.Split(Gaps, StringSplitOptions.RemoveEmptyEntries);
        if (!counts.Contains(parts.Length))
            throw new FormatException($"it needs {string.Join(" or ", counts.ToArray())} numbers");
        return [.. parts.Select(AuthoredNumber.Read)];
    }
}
