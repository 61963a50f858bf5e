namespace Vexa.Engine;

/// <summary>
/// A list that outsiders can walk while it changes: they see it as it stood when they began. Inside the engine, where it is walked
/// by its own type, nothing is copied.
/// </summary>
internal sealed class WalkedList<T> : List<T>, IEnumerable<T> where T : class
{
    /// <summary>What goes came last, as a rule, so the search begins there.</summary>
    public new bool Remove(T item)
    {
        var index = Count - 1;
        while (index >= 0 && !ReferenceEquals(this[index], item))
            index--;
        if (index < 0)
            return false;
        RemoveAt(index);
        return true;
    }

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => ((IEnumerable<T>)ToArray()).GetEnumerator();
}
