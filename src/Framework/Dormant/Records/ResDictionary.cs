/*
 * Builds keyed tables from record lists on first use. Init only notes the source and the key
 * function; reading Data runs CheckLoad in the base class, which calls LoadFromFile or
 * LoadFromSourceList, and these fill m_data and return the raw list. Init must come before the
 * first read, and a later Init changes nothing in a loaded table until Clear is called.
 */
using System.Diagnostics.CodeAnalysis;

namespace Vexa.Framework;

/// <summary>Records by their keys.</summary>
public abstract class ResKeyedBase<TKey, T, TValue> : ResDataBase<T> where TKey : notnull
{
    private protected readonly Dictionary<TKey, TValue> m_data = [];
    private protected ConvertDictionaryKey<TKey, T> m_convKey = null!;

    public Dictionary<TKey, TValue> Data
    {
        get
        {
            // Loading fills m_data as a side effect, so without this call the first reader would
            // get an empty map.
            CheckLoad();
            return m_data;
        }
    }

    public void Init(ConvertDictionaryKey<TKey, T> convKey) => Init("", convKey);

    public void Init(string fileName, ConvertDictionaryKey<TKey, T> convKey)
    {
        InitBase(fileName);
        m_convKey = convKey;
    }

    public void Init(IResRawListInterface<T> source, ConvertDictionaryKey<TKey, T> convKey)
    {
        InitBase(source);
        m_convKey = convKey;
    }

    public void Clear()
    {
        m_data.Clear();
        // Dropping the raw list is what makes the next read load again. The source, key function
        // and filter stay as Init set them.
        ClearBase();
    }
}

/// <summary>One record of each key.</summary>
public sealed class ResDictionary<TKey, T> : ResKeyedBase<TKey, T, T> where TKey : notnull
{
    private FilterResBin<T>? m_filter;

    /// <summary>Takes those records of another table that the filter lets through.</summary>
    public void Init(IResRawListInterface<T> source, ConvertDictionaryKey<TKey, T> convKey, FilterResBin<T>? filter = null)
    {
        base.Init(source, convKey);
        // A call without a filter also lands here, since C# prefers the derived overload, and so
        // removes an earlier filter.
        m_filter = filter;
    }

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out T record, bool showLog = false)
    {
        if (Data.TryGetValue(key, out record))
            return true;
        if (showLog)
            Log.Error("get config {0} failed, key: {1}!", typeof(T), key);
        return false;
    }

    protected override List<T>? LoadFromFile(string fileName) => ResConfigUtil.ReadResBinDict(m_data, m_convKey, fileName);

    protected override List<T> LoadFromSourceList(IResRawListInterface<T> source)
    {
        // Reading RawList loads the other table first if need be. The filter thins only the map:
        // of 5 records with 2 let through, Data holds 2 and RawList still 5.
        ResConfigUtil.Fill(m_data, source.RawList, m_convKey, m_filter);
        return source.RawList;
    }
}

/// <summary>All records of each key.</summary>
public sealed class ResDictionaryList<TKey, T> : ResKeyedBase<TKey, T, List<T>> where TKey : notnull
{
    protected override List<T>? LoadFromFile(string fileName) => ResConfigUtil.ReadResBinDict(m_data, m_convKey, fileName);

    protected override List<T> LoadFromSourceList(IResRawListInterface<T> source)
    {
        // Here m_data maps to lists, which picks the Fill that groups, so repeated keys are kept
        // and not logged.
        ResConfigUtil.Fill(m_data, source.RawList, m_convKey);
        return source.RawList;
    }
}
