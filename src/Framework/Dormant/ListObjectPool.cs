/*
 * Lends objects from one list split by m_topIndex: those up to it are free, those above it are
 * lent. GetObject lowers the index and Store raises it to the end, while the objects stay in the
 * list.
 */
namespace Vexa.Framework;

/// <summary>Hands out objects one by one and takes them all back at once.</summary>
public sealed class ListObjectPool<T> where T : class
{
    private readonly List<T> m_objStack = [];
    private Func<T> m_createFunc = null!;
    private Action<T>? m_resetAction;
    private int m_topIndex;

    public ListObjectPool(int poolSize, Func<T> createFunc, Action<T>? resetAction) => Init(poolSize, createFunc, resetAction);

    /// <summary>How many objects belong to the pool, wherever they are.</summary>
    public int Count => m_objStack.Count;

    public void Init(int poolSize, Func<T> createFunc, Action<T>? resetAction)
    {
        (m_createFunc, m_resetAction) = (createFunc, resetAction);
        m_objStack.Clear();
        for (var i = 0; i < poolSize; i++)
            m_objStack.Add(createFunc());
        m_topIndex = poolSize - 1;
    }

    public T GetObject()
    {
        if (m_topIndex < 0)
        {
            // Nothing is free, so the pool grows; the index stays below 0, which marks the new
            // object as lent, and it is not reset.
            m_objStack.Add(m_createFunc());
            return m_objStack[^1];
        }
        var item = m_objStack[m_topIndex--];
        m_resetAction?.Invoke(item);
        return item;
    }

    public void Store()
    {
        // With a size of 2 and three objects taken, the index is -1, so 0 to 2 are reset and it
        // becomes 2.
        for (var i = m_topIndex + 1; i < m_objStack.Count; i++)
            m_resetAction?.Invoke(m_objStack[i]);
        m_topIndex = m_objStack.Count - 1;
    }

    public void Clear()
    {
        m_objStack.Clear();
        m_topIndex = -1;
    }

    public IEnumerable<T> GetIter() => m_objStack;
}
