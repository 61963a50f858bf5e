using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json;

namespace GameConfig.Reading;

/// <summary>Reads records of one type: every field must be there under its exact name, others are passed over.</summary>
internal sealed class RecordReader
{
    private static readonly ConcurrentDictionary<Type, RecordReader> Known = new();
    private readonly Type record;
    private readonly Slot[] slots;
    private readonly ulong required;

    private RecordReader(Type record)
    {
        this.record = record;
        slots = [.. RecordField.Of(record).Select(static field => new Slot(field, Encoding.UTF8.GetBytes(field.JsonName), ValueReader.For(field.Type)))];
        for (var place = 0; place < slots.Length; place++)
            required |= slots[place].Field.IsOptional ? 0 : 1UL << place;
    }

    public static RecordReader For(Type record) => Known.GetOrAdd(record, static type => new RecordReader(type));

    public object Read(ref Utf8JsonReader json)
    {
        MistakeInRow.Unless(json.TokenType == JsonTokenType.StartObject, "a record", ref json);
        // No constructor: the file sets every field, and compiling 270 constructors would double the time of the load.
        var result = RuntimeHelpers.GetUninitializedObject(record);
        var missing = required;
        var place = -1;
        while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
        {
            var found = Find(ref json, place + 1);
            json.Read();
            if (found < 0)
            {
                json.Skip();
                continue;
            }

            place = found;
            missing &= ~(1UL << place);
            var slot = slots[place];
            if (!slot.Field.IsOptional || json.TokenType != JsonTokenType.Null)
                slot.Field.Set(result, slot.Read(ref json));
        }

        if (missing != 0)
            throw new MistakeInRow($"\"{slots[ulong.TrailingZeroCount(missing)].Field.JsonName}\" is missing");
        return result;
    }

    // Files mostly keep the declared order, so the next field is tried first.
    private int Find(ref Utf8JsonReader json, int next)
    {
        if (next < slots.Length && json.ValueTextEquals(slots[next].JsonName))
            return next;
        for (var place = 0; place < slots.Length; place++)
        {
            if (json.ValueTextEquals(slots[place].JsonName))
                return place;
        }

        return -1;
    }

    private readonly record struct Slot(RecordField Field, byte[] JsonName, ReadValue Read);
}
