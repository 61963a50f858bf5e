/*
 * Carries a mistake in the content of well-formed JSON up to Table, which catches it and has
 * JsonPlace add the place. Unless is the shared check of token types and words its message from
 * the token found.
 */
using System.Text.Json;

namespace GameConfig.Reading;

/// <summary>Tells the table what is wrong; the table adds where.</summary>
internal sealed class MistakeInRow(string what) : Exception(what)
{
    /// <summary>
    /// Must be called while the reader still stands on the token in question: a number where a text
    /// belongs gives "must be a text, not a number".
    /// </summary>
    public static void Unless(bool fits, string wanted, ref Utf8JsonReader json)
    {
        if (!fits)
            throw new MistakeInRow($"must be {wanted}, not {Describe(json.TokenType)}");
    }

    private static string Describe(JsonTokenType found) => found switch
    {
        JsonTokenType.Number => "a number",
        JsonTokenType.String => "a text",
        JsonTokenType.True or JsonTokenType.False => "a flag",
        JsonTokenType.StartObject => "a record",
        JsonTokenType.StartArray => "a list",
        JsonTokenType.Null => "null",
        _ => "missing",
    };
}
