namespace Vexa.Framework;

/// <summary>A list of records, sorted if somebody says how. Without an order it shares the list of the table it comes from.</summary>
public sealed class ResList<T> : ResDataBase<T>
{
    private Comparison<T>? m_comparer;

    public List<T> Data => RawList;

    public void Init(Comparison<T>? comparer) => Init("", comparer);

    public void Init(string fileName, Comparison<T>? comparer)
    {
        InitBase(fileName);
        m_comparer = comparer;
    }

    public void Init(IResRawListInterface<T> source, Comparison<T>? comparer)
    {
        InitBase(source);
        m_comparer = comparer;
    }

    public void Clear() => ClearBase();

    protected override List<T>? LoadFromFile(string fileName)
    {
        var records = ResConfigUtil.ReadConfigListRes<T>(fileName);
        if (m_comparer is not null)
            records?.Sort(m_comparer);
        return records;
    }

    protected override List<T> LoadFromSourceList(IResRawListInterface<T> source)
    {
        if (m_comparer is null)
            return source.RawList;
        List<T> sorted = [.. source.RawList];
        sorted.Sort(m_comparer);
        return sorted;
    }
}
