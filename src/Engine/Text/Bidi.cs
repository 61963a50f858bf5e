/*
 * Resolves the direction of each character in one paragraph so that right-to-left and
 * left-to-right stretches can be put in visual order. Resolve returns early for text without
 * right-to-left characters; otherwise Classify gives each character a kind, and FirstStrong picks
 * the paragraph's own direction. ResolveWeak, ResolveBrackets and ResolveNeutral then rewrite the
 * same span of kinds in place, and what remains is turned into levels. The order matters: brackets
 * need numbers already settled, and neutral stretches need the directions that brackets have
 * taken.
 */
using System.Globalization;

namespace Vexa.Engine.Text;

/// <summary>Orders texts that mix directions: gives every character a level, odd ones run from right to left.</summary>
/// <remarks>The standard rules without embedded stretches, which the game's texts never use.</remarks>
internal static class Bidi
{
    /// <summary>
    /// Openings and Closings are paired by index, so a new bracket must go to the same position in
    /// both.
    /// </summary>
    private const string Openings = "([{<«（【「『《〈";
    private const string Closings = ")]}>»）】」』》〉";

    /// <summary>
    /// The kinds shrink as the steps pass: after ResolveWeak only Left, Right, Number, ArabicNumber
    /// and Neutral remain, and after ResolveNeutral no Neutral either.
    /// </summary>
    private enum Kind : byte
    {
        Left, Right, ArabicLetter, Number, ArabicNumber, Sign, Unit, Separator, Mark, Blank, Neutral,
    }

    /// <summary>Levels for one paragraph; tells whether it runs from the right.</summary>
    public static bool Resolve(ReadOnlySpan<char> text, Span<byte> levels)
    {
        if (!HasRightToLeft(text))
        {
            levels.Clear();
            return false;
        }
        // A kind takes one byte, so up to 512 characters stay on the stack; longer texts go to the
        // heap.
        Span<Kind> kinds = text.Length <= 512 ? stackalloc Kind[text.Length] : new Kind[text.Length];
        Classify(text, kinds);
        var own = FirstStrong(kinds);
        var isRight = own == Kind.Right;
        ResolveWeak(kinds, own);
        ResolveBrackets(text, kinds, own);
        ResolveNeutral(kinds, own);
        // Runs over the levels but reads kinds and text at the same index, so levels must not be
        // longer than text. Numbers that still stand as such get 2: in "אב 12" the letters and the
        // blank get 1 and the digits 2, which keeps the digits in reading order inside the
        // right-to-left stretch.
        for (var i = 0; i < levels.Length; i++)
        {
            levels[i] = kinds[i] switch
            {
                Kind.Right => 1,
                Kind.Left => (byte)(isRight ? 2 : 0),
                _ => 2,
            };
        }
        for (var i = levels.Length - 1; i >= 0 && char.IsWhiteSpace(text[i]); i--)
            levels[i] = (byte)(isRight ? 1 : 0);
        return isRight;
    }

    /// <summary>
    /// Gives only Left or Right, folding ArabicLetter into Right, so later steps can compare
    /// directions with it directly. Without any letter, as in a text of Arabic digits alone, the
    /// paragraph runs from the left.
    /// </summary>
    private static Kind FirstStrong(ReadOnlySpan<Kind> kinds)
    {
        foreach (var kind in kinds)
        {
            if (kind is Kind.Left or Kind.Right or Kind.ArabicLetter)
                return kind == Kind.Left ? Kind.Left : Kind.Right;
        }
        return Kind.Left;
    }

    private static bool HasRightToLeft(ReadOnlySpan<char> text)
    {
        foreach (var letter in text)
        {
            if (letter >= 0x590 && IsRightToLeft(letter))
                return true;
        }
        return false;
    }

    /// <summary>
    /// The four surrogates are the first halves of pairs for U+10800 to U+10FFF and U+1E800 to
    /// U+1EFFF, where right-to-left scripts lie.
    /// </summary>
    private static bool IsRightToLeft(char letter) =>
        letter is >= '\u0590' and <= '\u08FF' or '\u200F' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC'
            or '\uD802' or '\uD803' or '\uD83A' or '\uD83B';

    private static void Classify(ReadOnlySpan<char> text, Span<Kind> kinds)
    {
        // The second half of a surrogate pair copies the first, so that a pair never gets two
        // levels.
        for (var i = 0; i < text.Length; i++)
            kinds[i] = char.IsLowSurrogate(text[i]) && i > 0 ? kinds[i - 1] : KindOf(text[i]);
    }

    private static Kind KindOf(char letter)
    {
        // These cases come before the general tests because some lie within the right-to-left
        // range or are blanks by category: U+0660 would otherwise not count as a digit, nor U+00A0
        // as a separator.
        switch (letter)
        {
            case >= '0' and <= '9' or >= '\u06F0' and <= '\u06F9':
                return Kind.Number;
            case >= '\u0660' and <= '\u0669' or '\u066B' or '\u066C':
                return Kind.ArabicNumber;
            case '+' or '-' or '\u2212':
                return Kind.Sign;
            case '#' or '$' or '%' or >= '\u00A2' and <= '\u00A5' or '°' or '±' or '\u066A' or '\u2030' or >= '\u20A0' and <= '\u20CF':
                return Kind.Unit;
            case ',' or '.' or '/' or ':' or '\u00A0' or '\u060C' or '\u202F':
                return Kind.Separator;
        }
        // Marks must be caught before the range test below, since Hebrew and Arabic vowel points
        // lie in that range too.
        switch (char.GetUnicodeCategory(letter))
        {
            case UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark:
                return Kind.Mark;
            case UnicodeCategory.SpaceSeparator or UnicodeCategory.Control:
                return Kind.Blank;
            case UnicodeCategory.Format:
                return letter switch { '\u200E' => Kind.Left, '\u200F' => Kind.Right, '\u061C' => Kind.ArabicLetter, _ => Kind.Mark };
        }
        if (IsRightToLeft(letter))
            return char.IsPunctuation(letter) || char.IsLetter(letter) || char.IsSurrogate(letter)
                ? letter is >= '\u0600' and <= '\u07BF' or >= '\uFB50' ? Kind.ArabicLetter : Kind.Right
                : Kind.Neutral;
        return char.IsLetter(letter) || char.GetUnicodeCategory(letter) is
            UnicodeCategory.SpacingCombiningMark or UnicodeCategory.LetterNumber or UnicodeCategory.PrivateUse
            ? Kind.Left : Kind.Neutral;
    }

    /// <summary>Numbers, their signs and units, and the marks above letters.</summary>
    private static void ResolveWeak(Span<Kind> kinds, Kind own)
    {
        var strong = own;
        for (var i = 0; i < kinds.Length; i++)
        {
            // A mark copies its predecessor, which this loop has already settled, so a chain of
            // marks all follows the same base character.
            if (kinds[i] == Kind.Mark)
                kinds[i] = i == 0 ? own : kinds[i - 1];
            if (kinds[i] is Kind.Left or Kind.Right or Kind.ArabicLetter)
                strong = kinds[i];
            else if (kinds[i] == Kind.Number && strong == Kind.ArabicLetter)
                kinds[i] = Kind.ArabicNumber;
        }
        for (var i = 0; i < kinds.Length; i++)
        {
            // Beyond either end counts as Neutral, so the sign in "-5" joins its number even at
            // the very start, while a closing full stop joins nothing.
            var next = i + 1 < kinds.Length ? kinds[i + 1] : Kind.Neutral;
            var last = i > 0 ? kinds[i - 1] : Kind.Neutral;
            var isNumber = next is Kind.Number or Kind.ArabicNumber;
            if (kinds[i] == Kind.Separator && isNumber && last == next)
                kinds[i] = next;
            // A number keeps its sign and unit as typed, so that "+5%" looks the same alone and inside a sentence.
            else if (kinds[i] == Kind.Sign && isNumber && last is not (Kind.Left or Kind.Right or Kind.ArabicLetter))
                kinds[i] = next;
        }
        JoinUnits(kinds);
        // Starts over with the paragraph's direction, now that signs and units have joined their
        // numbers. A number after left-to-right letters becomes Left: in a right-to-left paragraph
        // "abc 5" thus stays one stretch, where the blank would otherwise take level 1 and split
        // it.
        strong = own;
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] == Kind.ArabicLetter)
                kinds[i] = Kind.Right;
            if (kinds[i] is Kind.Left or Kind.Right)
                strong = kinds[i];
            else if (kinds[i] == Kind.Number && strong == Kind.Left)
                kinds[i] = Kind.Left;
            else if (kinds[i] is Kind.Sign or Kind.Unit or Kind.Separator or Kind.Blank)
                kinds[i] = Kind.Neutral;
        }
    }

    /// <summary>Percent and currency signs belong to the number beside them.</summary>
    private static void JoinUnits(Span<Kind> kinds)
    {
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] != Kind.Unit)
                continue;
            var end = i;
            while (end < kinds.Length && kinds[end] == Kind.Unit)
                end++;
            // The number before a run of units wins over the one behind it; with neither, the run
            // becomes Neutral.
            var number = i > 0 && kinds[i - 1] is Kind.Number or Kind.ArabicNumber ? kinds[i - 1]
                : end < kinds.Length && kinds[end] is Kind.Number or Kind.ArabicNumber ? kinds[end]
                : Kind.Neutral;
            kinds[i..end].Fill(number);
            i = end - 1;
        }
    }

    /// <summary>Both brackets of a pair take one direction, so that none turns its back on what it holds.</summary>
    private static void ResolveBrackets(ReadOnlySpan<char> text, Span<Kind> kinds, Kind own)
    {
        // Going forward settles outer pairs before inner ones, so StrongBefore can see an
        // enclosing bracket's direction.
        for (var start = 0; start < text.Length; start++)
        {
            var bracket = kinds[start] == Kind.Neutral ? Openings.IndexOf(text[start]) : -1;
            if (bracket < 0)
                continue;
            var end = FindClosing(text, start, Openings[bracket], Closings[bracket]);
            if (end < 0)
                continue;
            var inside = kinds[(start + 1)..end];
            var holdsOwn = false;
            var holdsOther = false;
            foreach (var kind in inside)
            {
                if (DirectionOf(kind) is { } direction)
                {
                    holdsOwn |= direction == own;
                    holdsOther |= direction != own;
                }
            }
            // Content in the paragraph's direction decides at once; otherwise the text before
            // does. In a left-to-right paragraph, "(ב)" turns right after "א" but stays left after
            // "a". A pair without directed content stays Neutral.
            if (holdsOwn || holdsOther)
                kinds[start] = kinds[end] = holdsOwn ? own : StrongBefore(kinds, start, own);
        }
    }

    private static int FindClosing(ReadOnlySpan<char> text, int start, char opening, char closing)
    {
        var depth = 0;
        for (var i = start; i < text.Length; i++)
        {
            // The character at start is itself an opening, so depth begins at 1: in "(a(b)c)" the
            // search from 0 passes index 4 and returns 6.
            if (text[i] == opening)
                depth++;
            else if (text[i] == closing && --depth == 0)
                return i;
        }
        return -1;
    }

    /// <summary>Whatever is left takes the direction of both neighbours, or the paragraph's own where they differ.</summary>
    private static void ResolveNeutral(Span<Kind> kinds, Kind own)
    {
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] != Kind.Neutral)
                continue;
            var end = i;
            while (end < kinds.Length && kinds[end] == Kind.Neutral)
                end++;
            var before = StrongBefore(kinds, i, own);
            // The text's end counts as the paragraph's own direction, as its start does in
            // StrongBefore.
            var after = end < kinds.Length ? DirectionOf(kinds[end]) ?? own : own;
            kinds[i..end].Fill(before == after ? before : own);
            i = end - 1;
        }
    }

    private static Kind StrongBefore(Span<Kind> kinds, int index, Kind own)
    {
        for (var i = index - 1; i >= 0; i--)
        {
            if (DirectionOf(kinds[i]) is { } direction)
                return direction;
        }
        return own;
    }

    /// <summary>Numbers count as running from the right here: their surroundings do.</summary>
    private static Kind? DirectionOf(Kind kind) => kind switch
    {
        Kind.Left => Kind.Left,
        Kind.Right or Kind.Number or Kind.ArabicNumber => Kind.Right,
        _ => null,
    };
}
