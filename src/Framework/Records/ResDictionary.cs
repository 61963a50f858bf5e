/*
 * Keeps configuration records in dictionaries that are filled from a file or from the list of
 * another table. Init only notes the source and the function that makes a key from a record;
 * reading Data runs CheckLoad before the dictionary is handed out. The two LoadFrom methods supply
 * the loading for the base class and fill the dictionary on the way. ResDictionary holds one
 * record for a key, ResDictionaryList a list of them.
 */
using System.Diagnostics.CodeAnalysis;

namespace Vexa.Framework;

/// <summary>Records by their keys.</summary>
public sealed class ResDictionary<TKey, T> : ResDataBase<T> where TKey : notnull
{
    private readonly Dictionary<TKey, T> m_data = [];
    /// <summary>
    /// Set by Init, which therefore has to come before the first read of Data.
    /// </summary>
    private ConvertDictionaryKey<TKey, T> m_convKey = null!;
    private FilterResBin<T>? m_filter;

    public Dictionary<TKey, T> Data
    {
        // Hands out the dictionary itself, not a copy: a caller's changes change the table, and
        // Clear empties what a caller still holds.
        get
        {
            CheckLoad();
            return m_data;
        }
    }

    public void Init(ConvertDictionaryKey<TKey, T> convKey) => Init("", convKey);

    public void Init(string fileName, ConvertDictionaryKey<TKey, T> convKey)
    {
        // Drops the filter that an earlier Init from another table may have left.
        InitBase(fileName);
        (m_convKey, m_filter) = (convKey, null);
    }

    /// <summary>Takes those records of another table that the filter lets through.</summary>
    public void Init(IResRawListInterface<T> source, ConvertDictionaryKey<TKey, T> convKey, FilterResBin<T>? filter = null)
    {
        InitBase(source);
        (m_convKey, m_filter) = (convKey, filter);
    }

    public void Clear()
    {
        m_data.Clear();
        ClearBase();
    }

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out T record, bool showLog = false)
    {
        // Goes through Data and not m_data, so a look-up can be the first use of the table.
        if (Data.TryGetValue(key, out record))
            return true;
        // A miss is silent unless the caller asks for the log.
        if (showLog)
            Log.Error("get config {0} failed, key: {1}!", typeof(T), key);
        return false;
    }

    protected override List<T>? LoadFromFile(string fileName) => ResConfigUtil.ReadResBinDict(m_data, m_convKey, fileName);

    protected override List<T> LoadFromSourceList(IResRawListInterface<T> source)
    {
        ResConfigUtil.Fill(m_data, source.RawList, m_convKey, m_filter);
        // The source's own list is returned, unfiltered: with five records of which the filter
        // passes two, the dictionary takes up only those two, but the list still has five.
        return source.RawList;
    }
}

/// <summary>All records of each key.</summary>
public sealed class ResDictionaryList<TKey, T> : ResDataBase<T> where TKey : notnull
{
    /// <summary>
    /// Records with the keys 7, 7 and 9 make two entries, one list of two and one of a single
    /// record.
    /// </summary>
    private readonly Dictionary<TKey, List<T>> m_data = [];
    private ConvertDictionaryKey<TKey, T> m_convKey = null!;

    public Dictionary<TKey, List<T>> Data
    {
        get
        {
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
        ClearBase();
    }

    protected override List<T>? LoadFromFile(string fileName) => ResConfigUtil.ReadResBinDict(m_data, m_convKey, fileName);

    protected override List<T> LoadFromSourceList(IResRawListInterface<T> source)
    {
        // No filter is passed here, so the whole source list is taken.
        ResConfigUtil.Fill(m_data, source.RawList, m_convKey);
        return source.RawList;
    }
}
