namespace Vexa.Engine.Text;

/// <summary>Where a line may end.</summary>
internal static class LineBreaks
{
    private const string NeverFirst = "!%),./:;?]}>»，。、！？：；）】」』》〉”’…—·～％";
    private const string NeverLast = "([{<«$（【「『《〈“‘";

    /// <summary>After blanks and dashes, and between Chinese characters, except where a sign or a dash would begin a line.</summary>
    public static bool IsAllowed(char before, char after)
    {
        if (IsBlank(after))
            return false;
        if (IsBlank(before))
            return after is not ('–' or '—');
        if (NeverFirst.Contains(after) || NeverLast.Contains(before))
            return false;
        return IsIdeograph(before) || IsIdeograph(after) || before is '-' or '–' or '\u200B' && char.IsLetter(after);
    }

    public static bool IsBlank(char letter) => letter is ' ' or '\t' or '\u3000';

    private static bool IsIdeograph(char letter) =>
        letter is >= '\u2E80' and <= '\uA4CF' or >= '\uAC00' and <= '\uD7A3' or >= '\uF900' and <= '\uFAFF'
            or >= '\uFF01' and <= '\uFF60' or '…' or '—' or >= '\uD840' and <= '\uD87F';
}
