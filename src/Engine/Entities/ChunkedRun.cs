/*
 * Over runs a small filter on the calling thread; a larger one it copies into an array, which
 * Share splits into chunks. Caller and queued helpers then draw chunk numbers from one shared
 * counter until none are left, and Share returns once all are done. The fields hold a single run,
 * so calls to Over must not overlap.
 */
using System.Runtime.ExceptionServices;

namespace Vexa.Engine.Entities;

/// <summary>Hands chunks of entities to whoever asks next: the calling thread and helpers from the thread pool.</summary>
internal sealed class ChunkedRun<TJob> : IThreadPoolWorkItem where TJob : struct, IEntityJob
{
    private int[] entities = new int[1024];
    private int count;
    private int chunkSize;
    private TJob job;

    // Number of chunks above, next chunk below: one value, so that a helper that comes late never takes part of a later run.
    private long chunks;
    private int done;
    private Exception? error;

    public void Over(Filter filter, TJob work, int size)
    {
        if (filter.Count <= size)
        {
            foreach (var entity in filter)
                work.Execute(entity);
            return;
        }
        count = 0;
        if (entities.Length < filter.Count)
            entities = new int[Math.Max(filter.Count, entities.Length * 2)];
        foreach (var entity in filter)
            entities[count++] = entity;
        Share(work, size);
    }

    public void Execute()
    {
        while (true)
        {
            var ticket = Interlocked.Increment(ref chunks) - 1;
            var chunk = (int)(ticket & int.MaxValue);
            if (chunk >= (int)(ticket >> 32))
                return;
            Execute(chunk);
        }
    }

    private void Share(TJob work, int size)
    {
        job = work;
        chunkSize = size;
        error = null;
        var total = (count + size - 1) / size;
        Volatile.Write(ref done, 0);
        // Opens the run, so job, chunkSize, count and done must be set before it: a helper left
        // from an earlier run may take a chunk at once.
        Interlocked.Exchange(ref chunks, (long)total << 32);
        for (var helper = Math.Min(total, Environment.ProcessorCount) - 1; helper > 0; helper--)
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
        Execute();
        var wait = new SpinWait();
        while (Volatile.Read(ref done) < total)
            wait.SpinOnce();
        if (error is not null)
            ExceptionDispatchInfo.Throw(error);
    }

    private void Execute(int chunk)
    {
        try
        {
            // The last chunk may be short: 3000 entities in chunks of 1024 make 3, the last from
            // 2048 to 3000.
            var end = Math.Min(count, (chunk + 1) * chunkSize);
            for (var i = chunk * chunkSize; i < end; i++)
                job.Execute(entities[i]);
        }
        catch (Exception failure)
        {
            error = failure;
        }
        // Counts a failed chunk too, or Share would wait forever.
        Interlocked.Increment(ref done);
    }
}
