/*
 * Stores all values in one linked list, where each key owns a run of neighbouring nodes closed by
 * a terminal node of its own; the dictionary maps the key to its first node and that terminal.
 * Adding 1 to a, 2 to b and 3 to a gives 1, 3, terminal, 2, terminal. A key is present only while
 * it has a value, so a range in the dictionary is never empty. Changes must keep list and
 * dictionary in step.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Vexa.Framework;

/// <summary>Several values for each key, in the order in which they came. They share one list, so that no key needs its own.</summary>
public sealed class MultiDictionary<TKey, TValue> : IEnumerable<KeyValuePair<TKey, LinkedListRange<TValue>>> where TKey : notnull
{
    private readonly LinkedList<TValue?> m_LinkedList = [];
    private readonly Dictionary<TKey, LinkedListRange<TValue>> m_Dictionary = [];

    /// <summary>How many keys there are.</summary>
    public int Count => m_Dictionary.Count;

    /// <summary>The key's values; an empty range when it has none.</summary>
    public LinkedListRange<TValue> this[TKey key] => m_Dictionary.GetValueOrDefault(key);

    public bool Contains(TKey key) => m_Dictionary.ContainsKey(key);

    public bool Contains(TKey key, TValue value) => this[key].Contains(value);

    public bool TryGetValue(TKey key, out LinkedListRange<TValue> range) => m_Dictionary.TryGetValue(key, out range);

    public void Add(TKey key, TValue value)
    {
        // Inserting before the terminal leaves both ends of the range as they are, so the
        // dictionary entry needs no update.
        if (m_Dictionary.TryGetValue(key, out var range))
            m_LinkedList.AddBefore(range.Terminal!, value);
        else
            m_Dictionary.Add(key, new LinkedListRange<TValue>(m_LinkedList.AddLast(value), m_LinkedList.AddLast(default(TValue))));
    }

    /// <summary>Removes the first such value of a key; with its last one the key goes.</summary>
    public bool Remove(TKey key, TValue value)
    {
        // A missing key gives a default range whose two ends are null, so the loop ends at once.
        var range = this[key];
        for (var node = range.First; node != range.Terminal; node = node.Next)
        {
            if (!EqualityComparer<TValue?>.Default.Equals(node!.Value, value))
                continue;
            // The last value takes the terminal and the key with it, since a range with equal ends
            // is refused.
            if (node == range.First && node.Next == range.Terminal)
                return RemoveAll(key);
            // The stored range must start at the next node once this one leaves the list; copies
            // taken earlier still start at the removed one.
            if (node == range.First)
                m_Dictionary[key] = new LinkedListRange<TValue>(node.Next!, range.Terminal!);
            m_LinkedList.Remove(node);
            return true;
        }
        return false;
    }

    public bool RemoveAll(TKey key)
    {
        if (!m_Dictionary.Remove(key, out var range))
            return false;
        for (var node = range.First; node != range.Terminal;)
        {
            // Read first, because removing a node clears its Next.
            var next = node!.Next;
            m_LinkedList.Remove(node);
            node = next;
        }
        m_LinkedList.Remove(range.Terminal!);
        return true;
    }

    public void Clear()
    {
        m_Dictionary.Clear();
        m_LinkedList.Clear();
    }

    public IEnumerator<KeyValuePair<TKey, LinkedListRange<TValue>>> GetEnumerator() => m_Dictionary.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>Neighbours in a linked list, up to a node that is no part of them.</summary>
public readonly struct LinkedListRange<T> : IEnumerable<T>
{
    public LinkedListRange(LinkedListNode<T?> first, LinkedListNode<T?> terminal)
    {
        (First, Terminal) = (first, terminal);
        if (!IsValid)
            throw new FrameworkException("Range is invalid.");
    }

    public LinkedListNode<T?>? First { get; }
    public LinkedListNode<T?>? Terminal { get; }

    [MemberNotNullWhen(true, nameof(First), nameof(Terminal))]
    public bool IsValid => First is not null && Terminal is not null && First != Terminal;

    public int Count => IsValid ? Enumerable.Count(this) : 0;

    public bool Contains(T value) => IsValid && Enumerable.Contains(this, value);

    public IEnumerator<T> GetEnumerator()
    {
        // A default range throws here, though its Count is 0 and Contains gives false. The check
        // sits outside Walk because an iterator's body runs only at the first MoveNext.
        if (!IsValid)
            throw new FrameworkException("Range is invalid.");
        return Walk(First, Terminal);
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static IEnumerator<T> Walk(LinkedListNode<T?> first, LinkedListNode<T?> terminal)
    {
        for (var node = first; node != terminal; node = node.Next!)
            yield return node.Value!;
    }
}
