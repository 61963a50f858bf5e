namespace Vexa.Engine.Text;

/// <summary>Where a line may end.</summary>
internal static class LineBreaks
{
    private const string NeverFirst = "!%),./:;?]}>»，。、！？：；）】」』》〉”’…—·～％";
    private const string NeverLast = "([{<«$（【「『《〈“‘";

    /// <summary>Whether a line may begin with that letter; a number and the short unit behind it stay together.</summary>
    public static bool IsAllowed(ReadOnlySpan<char> text, int at) =>
        at > 0 && IsAllowed(text[at - 1], text[at]) && !(at > 1 && IsBlank(text[at - 1]) && char.IsDigit(text[at - 2]) && IsLoneLetter(text, at));

    /// <summary>
    /// After blanks and dashes, and between Chinese characters, except where a sign or a dash would begin a line: French and
    /// German have a blank before some.
    /// </summary>
    private static bool IsAllowed(char before, char after)
    {
        if (IsBlank(after))
            return false;
        if (IsBlank(before))
            return after is not ('–' or '—' or '%' or ':' or ';' or '!' or '?' or '»');
        if (NeverFirst.Contains(after) || NeverLast.Contains(before))
            return false;
        return IsIdeograph(before) || IsIdeograph(after) || before is '-' or '–' or '\u200B' && char.IsLetter(after);
    }

    public static bool IsBlank(char letter) => letter is ' ' or '\t' or '\u3000';

    private static bool IsLoneLetter(ReadOnlySpan<char> text, int at) =>
        char.IsLetter(text[at]) && !IsIdeograph(text[at]) && (at + 1 == text.Length || !char.IsLetter(text[at + 1]));

    private static bool IsIdeograph(char letter) =>
        letter is >= '\u2E80' and <= '\uA4CF' or >= '\uAC00' and <= '\uD7A3' or >= '\uF900' and <= '\uFAFF'
            or >= '\uFF01' and <= '\uFF60' or '…' or '—' or >= '\uD840' and <= '\uD87F';
}
