/*
 * Writes a value as JSON by its runtime type. Write is the entry and the hub: records and lists
 * call it again for each of their fields and items, to any depth. Null fields are written as null,
 * and enumerations as numbers. The caller owns the writer and must flush it.
 */
using System.Collections;
using System.Numerics;
using System.Text.Json;
using GameConfig;

namespace Vexa.Forge;

/// <summary>Writes rows the way the game reads them: every field, under its exact name.</summary>
internal static class RowWriter
{
    public static void Write(Utf8JsonWriter json, object? value)
    {
        // The order matters: a string is also an IEnumerable and would be written as a list of
        // characters if that case came first.
        switch (value)
        {
            case null: json.WriteNullValue(); break;
            case string text: json.WriteStringValue(text); break;
            case bool flag: json.WriteBooleanValue(flag); break;
            case int number: json.WriteNumberValue(number); break;
            // Has a case of its own because 0.1f widened to double would be written as
            // 0.10000000149011612.
            case float number: json.WriteNumberValue(number); break;
            case double number: json.WriteNumberValue(number); break;
            case System.Enum choice: json.WriteNumberValue(Convert.ToInt32(choice)); break;
            case Vector2 at: WriteVector(json, at.X, at.Y); break;
            case Vector3 at: WriteVector(json, at.X, at.Y, at.Z); break;
            case Vector4 at: WriteVector(json, at.X, at.Y, at.Z, at.W); break;
            case BeanBase record: WriteRecord(json, record); break;
            case IEnumerable list: WriteList(json, list); break;
            default: throw new NotSupportedException($"Tables hold no values of type {value.GetType()}.");
        }
    }

    private static void WriteRecord(Utf8JsonWriter json, BeanBase record)
    {
        json.WriteStartObject();
        foreach (var field in RecordField.Of(record.GetType()))
        {
            json.WritePropertyName(field.JsonName);
            Write(json, field.Get(record));
        }

        json.WriteEndObject();
    }

    private static void WriteList(Utf8JsonWriter json, IEnumerable list)
    {
        json.WriteStartArray();
        foreach (var item in list)
            Write(json, item);
        json.WriteEndArray();
    }

    private static void WriteVector(Utf8JsonWriter json, params ReadOnlySpan<float> axes)
    {
        json.WriteStartObject();
        // Takes one letter of "xyzw" for each axis, so four is the limit; a Vector2 of 1 and 2
        // becomes {"x":1,"y":2}.
        for (var axis = 0; axis < axes.Length; axis++)
            json.WriteNumber("xyzw".AsSpan(axis, 1), axes[axis]);
        json.WriteEndObject();
    }
}
