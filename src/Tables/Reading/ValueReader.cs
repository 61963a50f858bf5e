using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace GameConfig.Reading;

internal delegate T ReadValue<out T>(ref Utf8JsonReader json);

/// <summary>The one set of rules by which every kind of value is read.</summary>
internal static class ValueReader
{
    private static readonly Dictionary<Type, Delegate> Plain = new Delegate[]
    {
        new ReadValue<int>(Whole), new ReadValue<float>(Single), new ReadValue<double>(Number),
        new ReadValue<bool>(Flag), new ReadValue<string>(Text),
        new ReadValue<Vector2>(Vector2), new ReadValue<Vector3>(Vector3), new ReadValue<Vector4>(Vector4),
    }.ToDictionary(reader => reader.Method.ReturnType);

    public static ReadValue<T> For<T>()
    {
        if (Plain.TryGetValue(typeof(T), out var plain))
            return (ReadValue<T>)plain;
        if (typeof(T).IsEnum)
            return Enumeration<T>;
        var (rule, about) = typeof(T).IsArray
            ? (nameof(ListOf), typeof(T).GetElementType()!)
            : (nameof(Record), typeof(T));
        return typeof(ValueReader).GetMethod(rule, BindingFlags.NonPublic | BindingFlags.Static)!
            .MakeGenericMethod(about).CreateDelegate<ReadValue<T>>();
    }

    private static T Record<T>(ref Utf8JsonReader json) where T : BeanBase, new() => RecordReader<T>.Read(ref json);

    private static T[] ListOf<T>(ref Utf8JsonReader json)
    {
        MistakeInRow.Unless(json.TokenType == JsonTokenType.StartArray, "a list", ref json);
        var items = new List<T>();
        while (json.Read() && json.TokenType != JsonTokenType.EndArray)
            items.Add(Item<T>.Read(ref json));
        return items.Count == 0 ? [] : items.ToArray();
    }

    private static class Item<T>
    {
        public static readonly ReadValue<T> Read = For<T>();
    }

    private static double Number(ref Utf8JsonReader json)
    {
        MistakeInRow.Unless(json.TokenType == JsonTokenType.Number, "a number", ref json);
        return json.GetDouble();
    }

    private static float Single(ref Utf8JsonReader json) => (float)Number(ref json);

    private static int Whole(ref Utf8JsonReader json)
    {
        if (json.TokenType == JsonTokenType.Number && json.TryGetInt32(out var whole))
            return whole;
        var number = Math.Truncate(Number(ref json));
        return number is >= int.MinValue and <= int.MaxValue
            ? (int)number
            : throw new MistakeInRow($"must lie between {int.MinValue} and {int.MaxValue}");
    }

    private static T Enumeration<T>(ref Utf8JsonReader json)
    {
        var number = Whole(ref json);
        return Unsafe.As<int, T>(ref number);
    }

    private static bool Flag(ref Utf8JsonReader json)
    {
        MistakeInRow.Unless(json.TokenType is JsonTokenType.True or JsonTokenType.False, "true or false", ref json);
        return json.GetBoolean();
    }

    private static string Text(ref Utf8JsonReader json)
    {
        MistakeInRow.Unless(json.TokenType == JsonTokenType.String, "a text", ref json);
        return json.GetString()!;
    }

    private static Vector2 Vector2(ref Utf8JsonReader json)
    {
        var all = Axes(ref json, 2);
        return new Vector2(all.X, all.Y);
    }

    private static Vector3 Vector3(ref Utf8JsonReader json)
    {
        var all = Axes(ref json, 3);
        return new Vector3(all.X, all.Y, all.Z);
    }

    private static Vector4 Vector4(ref Utf8JsonReader json) => Axes(ref json, 4);

    private static Vector4 Axes(ref Utf8JsonReader json, int count)
    {
        MistakeInRow.Unless(json.TokenType == JsonTokenType.StartObject, "a record with x and y", ref json);
        var vector = default(Vector4);
        var found = 0;
        while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
        {
            var axis = json.ValueTextEquals("x"u8) ? 0 : json.ValueTextEquals("y"u8) ? 1
                : json.ValueTextEquals("z"u8) ? 2 : json.ValueTextEquals("w"u8) ? 3 : count;
            json.Read();
            if (axis >= count)
            {
                json.Skip();
                continue;
            }

            vector[axis] = Single(ref json);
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
