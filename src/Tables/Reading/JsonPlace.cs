/*
 * Turns a byte position and a fault into a message that names table, row, key, field and line.
 * Explain walks the text from the start and keeps a stack with one Step for each list or record
 * still open at that position; Field then writes the stack as a path. The second walk costs time
 * only when a load has already failed.
 */
using System.Runtime.Serialization;
using System.Text;
using System.Text.Json;

namespace GameConfig.Reading;

/// <summary>Finds out where in a table file a mistake stands, by reading it once more up to that byte.</summary>
internal static class JsonPlace
{
    public static SerializationException Explain(string table, string keyName, ReadOnlySpan<byte> text, long position, Exception fault)
    {
        var steps = new Stack<Step>();
        string? key = null;
        var json = new Utf8JsonReader(text);
        try
        {
            while (json.Read() && json.TokenStartIndex <= position)
            {
                // An end token before the position closes its container. One at the position is
                // the fault itself, as when a record lacks a field, so the last name is cleared
                // and the path stops at the record instead of blaming its last field.
                if (json.TokenType is JsonTokenType.EndArray or JsonTokenType.EndObject)
                {
                    if (json.TokenStartIndex < position)
                        steps.Pop();
                    else
                        steps.Peek().Name = "";
                    continue;
                }

                if (json.TokenType == JsonTokenType.PropertyName)
                {
                    steps.Peek().Name = json.GetString()!;
                    continue;
                }

                // Every value directly inside a list counts as one item, nested lists and records
                // included.
                if (steps.TryPeek(out var inside) && inside.IsList)
                    inside.Index++;
                // Only the outer list is open, so a new row begins and the last row's key must not
                // be reported for it.
                if (steps.Count == 1)
                    key = null;
                // Two open steps mean a field directly in the row; a nested field of the same name
                // is not taken for the key.
                if (steps.Count == 2 && steps.Peek().Name == keyName)
                    key = Encoding.UTF8.GetString(json.ValueSpan);
                // A container that starts at the position is not entered, so a list found where a
                // number belongs is reported under its own field.
                if (json.TokenType is JsonTokenType.StartArray or JsonTokenType.StartObject && json.TokenStartIndex < position)
                    steps.Push(new Step(json.TokenType == JsonTokenType.StartArray));
            }
        }
        catch (JsonException)
        {
            // The text itself is broken here, which is what the fault says.
        }

        var line = 1 + text[..(int)Math.Min(position, text.Length)].Count((byte)'\n');
        var path = steps.Reverse().ToArray();
        var row = path.Length == 0 ? "" : $", row {path[0].Index + 1}{(key == null ? "" : $" ({key})")}";
        return new SerializationException($"{table}{row}{Field(path)}: {fault.Message} (line {line}).", fault);
    }

    /// <summary>
    /// Leaves out the outer list, which the row number covers. Names are joined by dots and list
    /// places count from 0, as in Items[1].Count, whereas rows count from 1.
    /// </summary>
    private static string Field(Step[] path)
    {
        var field = new StringBuilder();
        foreach (var step in path.Skip(1))
            field.Append(step.IsList ? $"[{step.Index}]" : field.Length == 0 || step.Name == "" ? step.Name : $".{step.Name}");
        return field.Length == 0 ? "" : $", field \"{field}\"";
    }

    private sealed class Step(bool isList)
    {
        public bool IsList => isList;
        /// <summary>
        /// Starts before the first item, so that the first increment gives 0.
        /// </summary>
        public int Index { get; set; } = -1;
        public string Name { get; set; } = "";
    }
}
