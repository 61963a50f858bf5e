using System.Reflection;
using GameConfig.Declaring;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vexa.Game.Player;

/// <summary>
/// A save outlives the rows that it names. Where a field marked with a <see cref="RowAttribute"/> names one that this version of
/// the game doesn't have, the entry is left out of the record and goes back into every save: a later version may have it again.
/// </summary>
internal static class LostRows
{
    /// <summary>Takes out what names no row, and returns it in the record's own shape.</summary>
    public static JObject TakeFrom(JObject record, Type type)
    {
        var lost = new JObject();
        foreach (var field in type.GetProperties())
        {
            var row = field.GetCustomAttribute<RowAttribute>();
            if (record[field.Name] is JValue value && !IsKnown((string?)value, row))
                value.Parent!.Remove();
            else if (record[field.Name] is JContainer entries && TakeFrom(entries, field.PropertyType, row) is { HasValues: true } some)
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
            if (record[name] is JObject known && part is JObject more)
                GiveBack(known, more);
            else if (record[name] is JArray list && part is JArray others)
                list.Add(others.Children());
            else
                record.TryAdd(name, part);
        }
    }

    /// <summary>Maps name rows by their keys, lists by their entries, and records by a field of their own.</summary>
    private static JContainer TakeFrom(JContainer entries, Type type, RowAttribute? row)
    {
        if (entries is JObject record && !type.IsGenericType)
            return TakeFrom(record, type);
        var entryType = type.GetElementType() ?? type.GetGenericArguments()[^1];
        JContainer lost = entries is JObject ? new JObject() : new JArray();
        foreach (var entry in entries.Children().ToArray())
        {
            var (name, value) = entry is JProperty field ? (field.Name, field.Value) : (entry.ToString(), entry);
            if (!IsKnown(name, row) || value is JObject one && !IsKnown(one, entryType))
            {
                entry.Remove();
                lost.Add(entry);
            }
            else if (value is JContainer inner && TakeFrom(inner, entryType, null) is { HasValues: true } some && entry is JProperty)
            {
                lost.Add(new JProperty(name, some));
            }
        }
        return lost;
    }

    /// <summary>What an entry is about must be there. What it may do without doesn't count.</summary>
    private static bool IsKnown(JObject entry, Type type) => type.GetProperties().All(field =>
        field.GetCustomAttribute<RowAttribute>() is not { OrNone: false } row || entry[field.Name] is not JValue value || IsKnown((string?)value, row));

    private static bool IsKnown(string? id, RowAttribute? row) => row is null || int.TryParse(id, out var number)
        && (row.OrNone && number < 1 || ((IRows)typeof(Tables).GetProperty(row.Table)!.GetValue(TableManager.Instance.Config)!).Has(number));
}
