using System.Reflection;
using GameConfig.Declaring;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vexa.Game.Player;

/// <summary>
/// A save outlives the version that wrote it. What this one doesn't know is left out of the record and goes back into every save, for
/// a later version may know it again: fields, names of enumerations, and entries whose <see cref="RowAttribute"/> names a row that is gone.
/// </summary>
internal static class LostRows
{
    /// <summary>Takes out what is unknown, and returns it in the record's own shape: what is missing as a whole as raw text, parts of what is still there as containers.</summary>
    public static JObject TakeFrom(JObject record, Type type)
    {
        var lost = new JObject();
        foreach (var field in record.Properties().ToArray())
        {
            var known = type.GetProperty(field.Name);
            var row = known?.GetCustomAttribute<RowAttribute>();
            if (known is null)
                Move(field, lost);
            else if (field.Value is JValue value && !IsKnown((string?)value, row))
                field.Remove();
            else if (field.Value is JContainer entries && TakeFrom(entries, known.PropertyType, row) is { HasValues: true } some)
                lost.Add(field.Name, some);
        }
        return lost;
    }

    /// <summary>The text of a record with all that was taken from it. What the player has in its place by now stays.</summary>
    public static string Write(object record, JObject lost)
    {
        var text = Utility.Json.ToJson(record);
        if (!lost.HasValues)
            return text;
        var whole = Utility.Json.ToTree(text);
        GiveBack(whole, lost);
        return whole.ToString(Formatting.None);
    }

    private static void GiveBack(JObject record, JObject lost)
    {
        foreach (var (name, part) in lost)
        {
            if (part is JRaw)
                record.TryAdd(name, part);
            else if (record[name] is JObject known && part is JObject more)
                GiveBack(known, more);
            else if (record[name] is JArray list && part is JArray others)
                list.Add(others.Children());
        }
    }

    private static void Move(JProperty field, JObject lost)
    {
        field.Remove();
        lost.Add(field.Name, new JRaw(field.Value.ToString(Formatting.None)));
    }

    /// <summary>Maps name rows by their keys, lists by their entries, and records by a field of their own.</summary>
    private static JContainer TakeFrom(JContainer entries, Type type, RowAttribute? row)
    {
        if ((type.GetElementType() ?? type.GetGenericArguments().LastOrDefault()) is not { } entryType)
            return entries is JObject record ? TakeFrom(record, type) : new JArray();
        if (entries is JObject map && type.GetGenericArguments() is [var keyType, _])
            return TakeFromMap(map, keyType, entryType, row);
        var lost = new JArray();
        foreach (var entry in entries.Children().ToArray())
        {
            if (entry is JValue && !IsKnown((string?)entry, row) || entry is JObject one && !IsKnown(one, entryType))
            {
                entry.Remove();
                lost.Add(entry);
            }
            else if (entry is JContainer inner)
            {
                TakeFrom(inner, entryType, null);
            }
        }
        return lost;
    }

    private static JObject TakeFromMap(JObject map, Type keyType, Type entryType, RowAttribute? row)
    {
        var lost = new JObject();
        foreach (var entry in map.Properties().ToArray())
        {
            if (!IsKnown(entry.Name, row) || keyType.IsEnum && !Enum.TryParse(keyType, entry.Name, out _) || entry.Value is JObject one && !IsKnown(one, entryType))
                Move(entry, lost);
            else if (entry.Value is JContainer inner && TakeFrom(inner, entryType, null) is { HasValues: true } some)
                lost.Add(entry.Name, some);
        }
        return lost;
    }

    /// <summary>What an entry is about must be there. What it may do without doesn't count.</summary>
    private static bool IsKnown(JObject entry, Type type) => type.GetProperties().All(field =>
        field.GetCustomAttribute<RowAttribute>() is not { OrNone: false } row || entry[field.Name] is not JValue value || IsKnown((string?)value, row));

    private static bool IsKnown(string? id, RowAttribute? row) => row is null || int.TryParse(id, out var number)
        && (row.OrNone && number < 1 || ((IRows)typeof(Tables).GetProperty(row.Table)!.GetValue(TableManager.Instance.Config)!).Has(number));
}
