using System.Text.Json;

namespace GameConfig.Reading;

/// <summary>Reads records of one type: every field must be there under its exact name, others are passed over.</summary>
internal static class RecordReader<TRecord> where TRecord : BeanBase, new()
{
    private static readonly FieldReader<TRecord>[] Fields =
        RecordField.Of(typeof(TRecord)).Select(FieldReader<TRecord>.For).ToArray();

    private static readonly ulong Required =
        Fields.Select((field, place) => field.IsOptional ? 0 : 1UL << place).Aggregate(0UL, (all, one) => all | one);

    public static RecordField KeyField => RecordField.Of(typeof(TRecord)).Single(static shape => shape.IsKey);

    public static TRecord Read(ref Utf8JsonReader json)
    {
        MistakeInRow.Unless(json.TokenType == JsonTokenType.StartObject, "a record", ref json);
        var record = new TRecord();
        var missing = Required;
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
            Fields[place].Read(record, ref json);
            missing &= ~(1UL << place);
        }

        if (missing != 0)
            throw new MistakeInRow($"\"{Fields[ulong.TrailingZeroCount(missing)].JsonName}\" is missing");
        return record;
    }

    public static TKey Key<TKey>(TRecord record) => KeyOf<TKey>.Get(record);

    // Files mostly keep the declared order, so the next field is tried first.
    private static int Find(ref Utf8JsonReader json, int next)
    {
        if (next < Fields.Length && json.ValueTextEquals(Fields[next].JsonNameBytes))
            return next;
        for (var place = 0; place < Fields.Length; place++)
        {
            if (json.ValueTextEquals(Fields[place].JsonNameBytes))
                return place;
        }

        return -1;
    }

    private static class KeyOf<TKey>
    {
        public static readonly Func<TRecord, TKey> Get =
            KeyField.Property.GetMethod!.CreateDelegate<Func<TRecord, TKey>>();
    }
}
