namespace Vexa.Framework;

/// <summary>Something that has a list of records.</summary>
public interface IResRawListInterface<T>
{
    List<T> RawList { get; }
}

/// <summary>Records that are read when somebody first asks for them, from a file or from another such table.</summary>
public abstract class ResDataBase<T> : IResRawListInterface<T>
{
    private IResRawListInterface<T>? m_sourceRawList;
    private string m_fileName = "";
    private List<T>? m_rawList;

    public List<T> RawList
    {
        get
        {
            CheckLoad();
            return m_rawList!;
        }
    }

    protected void InitBase(string fileName) => (m_fileName, m_sourceRawList) = (fileName, null);

    protected void InitBase(IResRawListInterface<T> source) => m_sourceRawList = source;

    protected void ClearBase() => m_rawList = null;

    protected void CheckLoad()
    {
        if (m_rawList is not null)
            return;
        // First, so that a file that cannot be read is not tried again and again.
        m_rawList = [];
        m_rawList = m_sourceRawList is { } source ? LoadFromSourceList(source) : LoadFromFile(m_fileName) ?? [];
    }

    protected abstract List<T>? LoadFromFile(string fileName);

    protected abstract List<T> LoadFromSourceList(IResRawListInterface<T> source);
}
