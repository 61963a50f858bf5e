/*
 * Chooses, for a type, the delegate that turns JSON into a boxed value of that type. RecordReader
 * asks For once per field and keeps the result; lists and records lead back into For and
 * RecordReader, so nesting may go to any depth. A wrong token or range throws MistakeInRow, and
 * the reader then still stands at the faulty place, which the error message relies on.
 */
using System.Text.Json;

namespace GameConfig.Reading;

/// <summary>
/// Called with the reader on the first token of the value and returns with it on the last, so the
/// caller's next Read moves past the value.
/// </summary>
internal delegate object ReadValue(ref Utf8JsonReader json);

/// <summary>The one set of rules by which every kind of value is read.</summary>
internal static class ValueReader
{
    /// <summary>
    /// Boxed once and shared, so that reading a flag allocates nothing.
    /// </summary>
    private static readonly object Yes = true;
    private static readonly object No = false;

    /// <summary>
    /// The order of the checks matters: strings and arrays are classes too and must be caught
    /// before IsClass. A type that matches none of the checks is read as a Vector4.
    /// </summary>
    public static ReadValue For(Type type)
    {
        if (type == typeof(int))
            return static (ref json) => Whole(ref json);
        if (type == typeof(float))
            return static (ref json) => (float)Number(ref json);
        if (type == typeof(double))
            return static (ref json) => Number(ref json);
        if (type == typeof(bool))
            return Flag;
        if (type == typeof(string))
            return Text;
        if (type.IsEnum)
            return (ref json) => System.Enum.ToObject(type, Whole(ref json));
        if (type.IsArray)
            return ListOf(type.GetElementType()!);
        // The record's reader is looked up only when a value is read. Looking it up here would
        // recurse without end for a record type that contains itself.
        if (type.IsClass)
            return (ref json) => RecordReader.For(type).Read(ref json);
        if (type == typeof(Vector2))
            return static (ref json) => Axes(ref json, 2).AsVector2();
        return type == typeof(Vector3)
            ? static (ref json) => Axes(ref json, 3).AsVector3()
            : static (ref json) => Axes(ref json, 4);
    }

    /// <summary>
    /// The item reader is chosen once per list type. Every empty list of that field is the same
    /// array object.
    /// </summary>
    private static ReadValue ListOf(Type type)
    {
        var empty = Array.CreateInstance(type, 0);
        var readItem = For(type);
        return (ref json) =>
        {
            MistakeInRow.Unless(json.TokenType == JsonTokenType.StartArray, "a list", ref json);
            List<object>? items = null;
            while (json.Read() && json.TokenType != JsonTokenType.EndArray)
                (items ??= []).Add(readItem(ref json));
            if (items == null)
                return empty;
            var list = Array.CreateInstance(type, items.Count);
            // The array has the exact item type the field needs; the copy unboxes items such as
            // int on the way.
            Array.Copy(items.ToArray(), list, items.Count);
            return list;
        };
    }

    private static double Number(ref Utf8JsonReader json)
    {
        MistakeInRow.Unless(json.TokenType == JsonTokenType.Number, "a number", ref json);
        return json.GetDouble();
    }

    /// <summary>
    /// Accepts numbers with a fraction and cuts towards zero: 3.7 gives 3 and -3.7 gives -3. The
    /// range is checked after the cut, so 3000000000 is refused rather than wrapped.
    /// </summary>
    private static int Whole(ref Utf8JsonReader json)
    {
        if (json.TokenType == JsonTokenType.Number && json.TryGetInt32(out var whole))
            return whole;
        var number = Math.Truncate(Number(ref json));
        return number is >= int.MinValue and <= int.MaxValue
            ? (int)number
            : throw new MistakeInRow($"must lie between {int.MinValue} and {int.MaxValue}");
    }

    private static object Flag(ref Utf8JsonReader json)
    {
        MistakeInRow.Unless(json.TokenType is JsonTokenType.True or JsonTokenType.False, "true or false", ref json);
        return json.TokenType == JsonTokenType.True ? Yes : No;
    }

    private static object Text(ref Utf8JsonReader json)
    {
        MistakeInRow.Unless(json.TokenType == JsonTokenType.String, "a text", ref json);
        return json.GetString()!;
    }

    /// <summary>
    /// Reads x, y, z and w in any order, the first count of them required and the rest left at 0.
    /// Other names are skipped, and a repeated axis keeps its last value.
    /// </summary>
    private static Vector4 Axes(ref Utf8JsonReader json, int count)
    {
        MistakeInRow.Unless(json.TokenType == JsonTokenType.StartObject, "a record with x and y", ref json);
        var vector = default(Vector4);
        var found = 0;
        while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
        {
            // The value count stands for "not wanted": with a count of 2, z gives 2 and is passed
            // over just like an unknown name.
            var axis = json.ValueTextEquals("x"u8) ? 0 : json.ValueTextEquals("y"u8) ? 1
                : json.ValueTextEquals("z"u8) ? 2 : json.ValueTextEquals("w"u8) ? 3 : count;
            json.Read();
            if (axis >= count)
            {
                json.Skip();
                continue;
            }

            vector[axis] = (float)Number(ref json);
            // One bit per axis: x and y together give binary 11, so an axis given as 0 still
            // differs from one that is missing.
            found |= 1 << axis;
        }

        for (var axis = 0; axis < count; axis++)
        {
            if ((found & 1 << axis) == 0)
                throw new MistakeInRow($"\"{"xyzw"[axis]}\" is missing");
        }

        return vector;
    }
}
