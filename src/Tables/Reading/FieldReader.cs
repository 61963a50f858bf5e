/*
 * Pairs one record field with the delegates that read its value and store it. For picks the closed
 * generic reader from the property's type, and callers then use it through the base class without
 * knowing that type.
 */
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace GameConfig.Reading;

/// <summary>Reads one field of a record type and stores it in the record.</summary>
internal abstract class FieldReader<TRecord>(RecordField shape)
{
    public string JsonName => shape.JsonName;
    public byte[] JsonNameBytes { get; } = Encoding.UTF8.GetBytes(shape.JsonName);
    public bool IsOptional => shape.IsOptional;

    public abstract void Read(TRecord record, ref Utf8JsonReader json);

    /// <summary>
    /// The value type is known only at run time, so the two-parameter class is closed by
    /// reflection; field goes to its constructor.
    /// </summary>
    public static FieldReader<TRecord> For(RecordField field) =>
        (FieldReader<TRecord>)Activator.CreateInstance(
            typeof(FieldReader<,>).MakeGenericType(typeof(TRecord), field.Property.PropertyType), field)!;
}

/// <summary>Reads a field whose values are of one type.</summary>
internal sealed class FieldReader<TRecord, TValue>(RecordField shape) : FieldReader<TRecord>(shape)
{
    /// <summary>
    /// Bound once per field, so storing a value needs no reflection for each record; the property
    /// must have a setter.
    /// </summary>
    private readonly Action<TRecord, TValue> store = shape.Property.SetMethod!.CreateDelegate<Action<TRecord, TValue>>();
    private readonly ReadValue<TValue> read = ValueReader.For<TValue>();

    public override void Read(TRecord record, ref Utf8JsonReader json)
    {
        // A null in an optional field leaves the record's value as it was; elsewhere null goes to
        // the value reader.
        if (!IsOptional || json.TokenType != JsonTokenType.Null)
            store(record, read(ref json));
    }
}
