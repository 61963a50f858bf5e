/*
 * Keeps the free objects of one class in a queue and counts how they are used. Acquire takes from
 * the front or makes a new object, Release resets one and puts it at the back, and Add and Remove
 * change the stock without touching the count of objects in use. The queue also serves as the lock
 * for itself, the set and the counts.
 */
using Vexa.Engine;

namespace Vexa.Framework;

public static partial class MemoryPool
{
    /// <summary>The free objects of one class, the longest unused first.</summary>
    private sealed class MemoryCollection(Type memoryType)
    {
        private readonly Queue<IMemory> memories = new();

        /// <summary>The same as the queue holds, for strict checks alone: without them nobody pays for it.</summary>
        private readonly HashSet<IMemory> free = new(ReferenceEqualityComparer.Instance);
        /// <summary>
        /// Acquired minus released. After Add(2) and three calls of Acquire, it is 3, none are free
        /// and addMemoryCount is 3, because the third object had to be made.
        /// </summary>
        private int usingMemoryCount;
        private int acquireMemoryCount;
        private int releaseMemoryCount;
        private int addMemoryCount;
        private int removeMemoryCount;

        public MemoryPoolInfo Info
        {
            get
            {
                // Read under the lock, so that the numbers all belong to the same moment.
                lock (memories)
                    return new MemoryPoolInfo(memoryType, memories.Count, usingMemoryCount, acquireMemoryCount,
                        releaseMemoryCount, addMemoryCount, removeMemoryCount);
            }
        }

        public IMemory Acquire()
        {
            lock (memories)
            {
                usingMemoryCount++;
                acquireMemoryCount++;
                if (memories.TryDequeue(out var memory))
                {
                    free.Remove(memory);
                    // Nobody has touched it for long, and objects are mostly taken in rows.
                    if (memories.TryPeek(out var next))
                        Ahead.Call(next);
                    return memory;
                }
                addMemoryCount++;
            }
            // Made outside the lock, so a slow constructor does not hold up other threads that use
            // this class.
            return Make();
        }

        public void Release(IMemory memory)
        {
            // Must come before Enqueue: once the object is in the queue, another thread may take
            // it and expects it fresh. Outside the lock, Clear may itself release other objects
            // without holding this one's queue.
            memory.Clear();
            lock (memories)
            {
                // Add returns false when this very object is already free. The set compares
                // references, so two objects that count as equal don't trip it.
                if (EnableStrictCheck && !free.Add(memory))
                    throw new FrameworkException("The memory has been released.");
                memories.Enqueue(memory);
                releaseMemoryCount++;
                usingMemoryCount--;
            }
        }

        public void Add(int count)
        {
            lock (memories)
            {
                addMemoryCount += count;
                for (; count > 0; count--)
                {
                    var memory = Make();
                    if (EnableStrictCheck)
                        free.Add(memory);
                    memories.Enqueue(memory);
                }
            }
        }

        public void Remove(int count)
        {
            lock (memories)
            {
                // Asking for more than there is empties the queue, and only what really goes is
                // counted: Remove(10) with 4 free adds 4. RemoveAll relies on this.
                count = Math.Min(count, memories.Count);
                removeMemoryCount += count;
                // Taken out of the set as well, or the set would keep the dropped object alive.
                // For one that was queued without strict checks this does nothing.
                for (; count > 0; count--)
                    free.Remove(memories.Dequeue());
            }
        }

        public void RemoveAll() => Remove(int.MaxValue);

        private IMemory Make() => (IMemory)Activator.CreateInstance(memoryType)!;
    }
}
