namespace Vexa.Framework;

/// <summary>Keeps objects of one class for the next who needs one.</summary>
public class ObjectPool<T> where T : class, new()
{
    private readonly Stack<T> m_objStack = new();
    private Action<T>? m_resetAction;
    private Func<T>? m_createFunc;

    public ObjectPool() { }

    public ObjectPool(int poolSize, Func<T>? createFunc, Action<T>? resetAction) => Init(poolSize, createFunc, resetAction);

    /// <summary>How many objects wait.</summary>
    public int Count => m_objStack.Count;

    /// <summary>Starts afresh with some objects. Each is reset when it comes back and when it goes out again.</summary>
    public void Init(int poolSize, Func<T>? createFunc, Action<T>? resetAction)
    {
        (m_createFunc, m_resetAction) = (createFunc, resetAction);
        m_objStack.Clear();
        for (var i = 0; i < poolSize; i++)
            m_objStack.Push(Create());
    }

    public T GetObject()
    {
        if (!m_objStack.TryPop(out var item))
            return Create();
        m_resetAction?.Invoke(item);
        return item;
    }

    public void Store(T? item)
    {
        if (item is null)
            return;
        m_resetAction?.Invoke(item);
        m_objStack.Push(item);
    }

    public void Clear() => m_objStack.Clear();

    /// <summary>The objects that wait, the latest first.</summary>
    public IEnumerable<T> GetIter() => m_objStack;

    private T Create() => m_createFunc?.Invoke() ?? new T();
}

/// <summary>The same for objects that are made by number.</summary>
public sealed class MultiObjPool<T> : ObjectPool<T> where T : class, new()
{
    public void Init(int poolSize, Func<int, T>? createFunc, Action<T>? resetAction, int index) =>
        Init(poolSize, createFunc is null ? null : () => createFunc(index), resetAction);
}
