/*
 * Hands out reusable objects and takes them back, with a MemoryCollection for each class. Public
 * calls check the type where the compiler can't, find the collection through CollectionOf and
 * leave the work to it. The lock on Collections guards only the dictionary and is released before
 * an object is acquired or released, so threads busy with different classes hardly meet.
 */
namespace Vexa.Framework;

/// <summary>Free lists of reusable objects, one for each class.</summary>
public static partial class MemoryPool
{
    private static readonly Dictionary<Type, MemoryCollection> Collections = [];

    /// <summary>Checks types, and refuses an object that is released twice.</summary>
    public static bool EnableStrictCheck { get; set; }

    /// <summary>How many classes have a free list.</summary>
    public static int Count
    {
        get { lock (Collections) return Collections.Count; }
    }

    public static MemoryPoolInfo[] GetAllMemoryPoolInfos()
    {
        // Info takes the collection's own lock inside this one, as ClearAll also does through
        // RemoveAll. New code must keep that order, since taking the two the other way round could
        // deadlock.
        lock (Collections)
            return [.. Collections.Values.Select(static collection => collection.Info)];
    }

    /// <summary>Drops all free objects and all counts.</summary>
    public static void ClearAll()
    {
        lock (Collections)
        {
            foreach (var collection in Collections.Values)
                collection.RemoveAll();
            Collections.Clear();
        }
    }

    /// <summary>
    /// The constraints already ensure a class with a public constructor that implements IMemory, so
    /// CheckType is not needed.
    /// </summary>
    public static T Acquire<T>() where T : class, IMemory, new() => (T)CollectionOf(typeof(T)).Acquire();

    public static IMemory Acquire(Type memoryType)
    {
        CheckType(memoryType);
        return CollectionOf(memoryType).Acquire();
    }

    /// <summary>Resets an object and keeps it for the next one who asks for its class.</summary>
    public static void Release(IMemory memory)
    {
        // Checked even without strict checks, since the class is read from the object itself. That
        // is its runtime class, so an object released through a base type or interface still
        // returns to its own list.
        if (memory is null)
            throw new FrameworkException("Memory is invalid.");
        CheckType(memory.GetType());
        CollectionOf(memory.GetType()).Release(memory);
    }

    public static void Add<T>(int count) where T : class, IMemory, new() => CollectionOf(typeof(T)).Add(count);

    public static void Add(Type memoryType, int count)
    {
        CheckType(memoryType);
        CollectionOf(memoryType).Add(count);
    }

    public static void Remove<T>(int count) where T : class, IMemory => CollectionOf(typeof(T)).Remove(count);

    public static void Remove(Type memoryType, int count)
    {
        CheckType(memoryType);
        CollectionOf(memoryType).Remove(count);
    }

    public static void RemoveAll<T>() where T : class, IMemory => CollectionOf(typeof(T)).RemoveAll();

    public static void RemoveAll(Type memoryType)
    {
        CheckType(memoryType);
        CollectionOf(memoryType).RemoveAll();
    }

    private static void CheckType(Type memoryType)
    {
        // Without strict checks only null is refused, later, in CollectionOf. A type that does not
        // fit then fails when an object of it is made.
        if (!EnableStrictCheck)
            return;
        if (memoryType is null)
            throw new FrameworkException("Memory type is invalid.");
        if (!memoryType.IsClass || memoryType.IsAbstract)
            throw new FrameworkException("Memory type is not a non-abstract class type.");
        if (!typeof(IMemory).IsAssignableFrom(memoryType))
            throw new FrameworkException($"Memory type '{memoryType.FullName}' is invalid.");
    }

    private static MemoryCollection CollectionOf(Type memoryType)
    {
        if (memoryType is null)
            throw new FrameworkException("MemoryType is invalid.");
        lock (Collections)
        {
            // Looking up and adding happen under one lock, so two threads that ask first get the
            // same collection. Asking is enough to create it: even Remove for a class that was
            // never pooled raises Count by one.
            if (!Collections.TryGetValue(memoryType, out var collection))
                Collections.Add(memoryType, collection = new MemoryCollection(memoryType));
            return collection;
        }
    }
}
