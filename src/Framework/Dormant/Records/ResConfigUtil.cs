using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Finds the key of a record.</summary>
public delegate TKey ConvertDictionaryKey<out TKey, in T>(T record);

/// <summary>Says whether a record is taken.</summary>
public delegate bool FilterResBin<in T>(T record);

/// <summary>Reads lists of records from the folder Config, and makes keys of several parts.</summary>
public static class ResConfigUtil
{
    public const string MSplit = "_";

    public static ulong Make64Key(uint key1, uint key2) => (ulong)key1 << 32 | key2;

    public static string MakeStringKey(uint key1, uint key2, uint key3) => key1 + MSplit + key2 + MSplit + key3;
    public static string MakeStringKey(string key1, uint key2) => key1 + MSplit + key2;
    public static string MakeStringKey(string key1, string key2) => key1 + MSplit + key2;

    /// <summary>The records in a file; without a name, in the one named after their class. None when it is missing.</summary>
    public static List<T>? ReadConfigListRes<T>(string fileName)
    {
        if (fileName.Length == 0)
            fileName = typeof(T).Name;
        if (VexaResourcesLoader.Load<TextAsset>($"Config/{fileName}.json") is { } file)
            return JsonHelper.Instance.Deserialize<List<T>>(file.Text);
        Log.Error("Config {0} Read Json Error", fileName);
        return null;
    }

    /// <summary>Reads a file into a map. A second record with the same key is left out.</summary>
    public static List<T>? ReadResBinDict<TKey, T>(Dictionary<TKey, T> data, ConvertDictionaryKey<TKey, T> convKey, string fileName) where TKey : notnull
    {
        var records = ReadConfigListRes<T>(fileName);
        Fill(data, records ?? [], convKey);
        return records;
    }

    /// <summary>Reads a file into a map that keeps all records of a key.</summary>
    public static List<T>? ReadResBinDict<TKey, T>(Dictionary<TKey, List<T>> data, ConvertDictionaryKey<TKey, T> convKey, string fileName) where TKey : notnull
    {
        var records = ReadConfigListRes<T>(fileName);
        Fill(data, records ?? [], convKey);
        return records;
    }

    internal static void Fill<TKey, T>(Dictionary<TKey, T> data, List<T> records, ConvertDictionaryKey<TKey, T> convKey, FilterResBin<T>? filter = null)
        where TKey : notnull
    {
        data.Clear();
        foreach (var record in records)
        {
            if (filter is null || filter(record))
            {
                if (!data.TryAdd(convKey(record), record))
                    Log.Error("Config {0} Load Error, Repeat config {1}", typeof(T), convKey(record));
            }
        }
    }

    internal static void Fill<TKey, T>(Dictionary<TKey, List<T>> data, List<T> records, ConvertDictionaryKey<TKey, T> convKey) where TKey : notnull
    {
        data.Clear();
        foreach (var group in records.GroupBy(record => convKey(record)))
            data.Add(group.Key, [.. group]);
    }
}
