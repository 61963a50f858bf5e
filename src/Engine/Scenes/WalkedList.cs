namespace Vexa.Engine;

/// <summary>
/// A list that outsiders can walk while it changes: they see it as it stood when they began. Inside the engine, where it is walked
/// by its own type, nothing is copied.
/// </summary>
internal sealed class WalkedList<T> : List<T>, IEnumerable<T>
{
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => ((IEnumerable<T>)ToArray()).GetEnumerator();
}
